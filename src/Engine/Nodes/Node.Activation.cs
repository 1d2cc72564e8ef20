namespace Engine.Nodes;

public sealed partial class Node
{
    /// <summary>Brings the subtree in line with its flags, running the hooks inside this call.</summary>
    private void Refresh()
    {
        bool shown = active && Exists && Parent is { ActiveInTree: true };
        if (shown == ActiveInTree)
            return;
        List<Node> subtree = App.BorrowList();
        Mark(shown, subtree);
        if (shown)
            ShowAll(subtree);
        else
            HideAll(subtree);
        App.ReturnList(subtree);
    }

    private void Mark(bool shown, List<Node> subtree)
    {
        ActiveInTree = shown;
        subtree.Add(this);
        foreach (Node child in children)
        {
            if (child.active && child.ActiveInTree != shown)
                child.Mark(shown, subtree);
        }
    }

    // Hooks may hide, destroy or move any of the nodes, so each is asked again when its turn comes.
    private static void ShowAll(List<Node> subtree)
    {
        for (int i = 0; i < subtree.Count; i++)
        {
            Node node = subtree[i];
            for (int c = 0; c < node.components.Count && node.ActiveInTree; c++)
                node.CreateComponent(node.components[c]);
        }
        for (int i = 0; i < subtree.Count; i++)
        {
            Node node = subtree[i];
            for (int c = 0; c < node.components.Count && node.ActiveInTree; c++)
                node.ShowComponent(node.components[c]);
        }
    }

    private static void HideAll(List<Node> subtree)
    {
        for (int i = 0; i < subtree.Count; i++)
        {
            Node node = subtree[i];
            for (int c = 0; c < node.components.Count && !node.ActiveInTree; c++)
                HideComponent(node.components[c]);
        }
    }

    private void Awaken(Component component)
    {
        CreateComponent(component);
        if (ActiveInTree)
            ShowComponent(component);
    }

    private void CreateComponent(Component component)
    {
        if (component.Created || !component.Exists)
            return;
        component.Created = true;
        component.IsNew = true;
        // Routines and holds of the first hook need a component that counts as shown.
        component.Shown = true;
        component.CallCreated();
    }

    private void ShowComponent(Component component)
    {
        if (!component.Created || !component.Exists || (component.Shown && !component.IsNew))
            return;
        component.IsNew = false;
        component.Shown = true;
        component.Showing++;
        App.Stepper.Add(component);
        component.CallShown();
    }

    private static void HideComponent(Component component)
    {
        if (!component.Shown)
            return;
        bool wasShown = !component.IsNew;
        component.IsNew = false;
        component.Shown = false;
        component.Showing++;
        component.StopRoutines();
        component.LetGo(all: false);
        if (wasShown)
            component.CallHidden();
    }
}
