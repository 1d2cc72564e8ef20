/*
 * Reports animators in a template that can't work there, without creating any nodes. Problems goes
 * through the planned nodes, looks up the controller of each Animator and hands its plan to Check,
 * which resolves track paths with Locate and members with Has. Nodes are known by their index in
 * the list, and a parent is such an index too.
 */
namespace Engine.Templates;

/// <summary>Compares the animators named in a template with the nodes and methods that they move and call there.</summary>
internal sealed class AnimatorCheck(string file, List<NodePlan> nodes, AnimatorLibrary animators)
{
    public IEnumerable<ContentProblem> Problems()
    {
        for (int i = 0; i < nodes.Count; i++)
        {
            foreach (ComponentPlan component in nodes[i].Components)
            {
                if (component.Type != typeof(Animator))
                    continue;
                // A controller that isn't written ends up empty and is passed over, not reported.
                string controller = component.Values.Find(entry => entry.Member.Name == nameof(Animator.Controller)).Value as string ?? "";
                if (controller.Length == 0)
                    continue;
                if (animators.Get(controller) is not { } plan)
                    yield return new ContentProblem(file, 0, $"'{nodes[i].Name}': there is no animator '{controller}'");
                else
                    foreach (string what in Check(plan, i).Distinct())
                        yield return new ContentProblem(file, 0, $"'{nodes[i].Name}', animator {controller}: {what}");
            }
        }
    }

    private IEnumerable<string> Check(AnimatorPlan plan, int node)
    {
        foreach (Clip clip in plan.States.Select(state => state.Clip).Distinct())
        {
            foreach (Track track in clip.Tracks)
            {
                if (!Has(Locate(node, track.Path), track.MemberName))
                    yield return $"clip '{clip.Name}' finds no '{track.Path}' with '{track.MemberName}'";
            }
            foreach (ClipEvent call in clip.Events)
            {
                // Events are looked up on the animator's own node, not along a track's path or on
                // parents.
                if (!nodes[node].Components.Exists(component => Handlers.FindMethod(component.Type, call.Method) != null))
                    yield return $"clip '{clip.Name}' calls {call.Method}, which no component there has";
            }
        }
    }

    /// <summary>
    /// The index test comes first, as Locate gives -1 for a path that leads nowhere. A member may
    /// belong to the node itself or to one of its components.
    /// </summary>
    private bool Has(int node, string member) => node >= 0
        && (Member.Find(typeof(Node), member) != null
            || nodes[node].Components.Exists(component => Member.Find(component.Type, member) != null));

    private int Locate(int node, string path)
    {
        // An empty path or "." stays at the starting node. With Root at 0, Panel at 1 under it and
        // Icon at 2 under Panel, "Panel/Icon" from 0 goes to 1, then 2.
        foreach (string step in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            int from = node;
            node = step is "." ? from : nodes.FindIndex(plan => plan.Parent == from && plan.Name == step);
            if (node < 0)
                return -1;
        }
        return node;
    }
}
