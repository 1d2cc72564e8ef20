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
        // A hook that hides may show again before all others heard of the hiding. They must hear of both.
        ForEach(subtree, shown: true, HideComponent);
        ForEach(subtree, shown: true, CreateComponent);
        ForEach(subtree, shown: true, ShowComponent);
    }

    private static void HideAll(List<Node> subtree) => ForEach(subtree, shown: false, HideComponent);

    private static void ForEach(List<Node> subtree, bool shown, Action<Component> call)
    {
        for (int i = 0; i < subtree.Count; i++)
        {
            Node node = subtree[i];
            for (int c = 0; c < node.components.Count && node.ActiveInTree == shown; c++)
            {
                Component component = node.components[c];
                call(component);
                // A removal moves the others up. None is called twice, since each knows its own state.
                if (c >= node.components.Count || node.components[c] != component)
                    c = -1;
            }
        }
    }

    /// <summary>Lets a component that was attached catch up with its node.</summary>
    internal void Awaken(Component component)
    {
        if (ActiveInTree)
            CreateComponent(component);
        if (ActiveInTree)
            ShowComponent(component);
    }

    private static void CreateComponent(Component component)
    {
        if (component.Created || component.IsEnding)
            return;
        component.Created = true;
        component.IsNew = true;
        // Routines and holds of the first hook need a component that counts as shown.
        component.Shown = true;
        component.CallCreated();
    }

    private static void ShowComponent(Component component)
    {
        if (!component.Created || component.IsEnding || (component.Shown && !component.IsNew))
            return;
        component.IsNew = false;
        component.Shown = true;
        component.Showing++;
        component.App.Stepper.Add(component);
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
