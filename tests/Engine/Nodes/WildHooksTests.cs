/*
 * Plays random deeds on a tree of nodes in 2000 seeded worlds. Each Wild writes a letter per
 * lifecycle hook into its life and may call World.Act from within that hook, so deeds nest inside
 * the changes that caused them. Live checks each letter against the one before and gathers
 * violations in World.Fault. After the last steps the test reads Fault and asks every Wild whether
 * its routine and last letter fit its visibility.
 */
namespace Tests.Engine.Nodes;

/// <summary>
/// Hooks that hide, show, move, destroy, pool and fill whatever they like. However wild it gets, every component hears
/// of its life in the right order, and in the end it is shown just when its node is.
/// </summary>
public class WildHooksTests
{
    private const int WORLDS = 2000;
    private const int DEEDS = 60;

    [Fact]
    public void EveryLifeStaysInOrder()
    {
        // Worlds differ by their seed alone, so the number in a failure message is enough to
        // replay one.
        for (ulong seed = 0; seed < WORLDS; seed++)
        {
            using App app = App.Headless(seed);
            World world = app.Service<World>();
            for (int i = 0; i < 6; i++)
                world.Grow();
            for (int i = 0; i < DEEDS; i++)
            {
                // The direct Act takes one of the five, which leaves four for hooks, including
                // those that fire in a following Step. While the first nodes grow Deeds is 0, so
                // hooks do nothing yet.
                world.Deeds = 5;
                world.Act();
                if (i % 5 == 0)
                    app.Step();
            }
            // Deeds 56 to 59 had no step after them; what is still pending gets its frames before
            // the final check.
            app.Step(2);
            Assert.True(world.Fault == "", $"World {seed}: {world.Fault}");
            foreach (Wild wild in world.All)
                Assert.True(wild.IsRight, $"World {seed}: {wild}");
        }
    }

    private sealed class World
    {
        private readonly App app = App.Current;
        private readonly List<Node> nodes = [];

        public List<Wild> All { get; } = [];
        public string Fault { get; set; } = "";

        /// <summary>How many things hooks may still do, so that they come to an end.</summary>
        public int Deeds { get; set; }

        public void Grow()
        {
            Node node = new($"{nodes.Count}", nodes.Count == 0 ? app.Root : Any());
            nodes.Add(node);
            // A hook of the first Wild may destroy the node, so existence is asked again before
            // the second.
            for (int i = 0; i < 2 && node.Exists; i++)
                node.Add<Wild>();
        }

        public void Act()
        {
            if (Deeds-- <= 0)
                return;
            Node node = Any();
            switch (app.Rng.Int(12))
            {
                case 0 or 1 or 2:
                    node.Active = false;
                    break;
                case 3 or 4 or 5:
                    node.Active = true;
                    break;
                case 6:
                    Node above = Any();
                    // Without this test a node could be put under its own descendant and close a
                    // ring.
                    if (!above.IsBelow(node))
                        node.SetParent(above);
                    break;
                case 7:
                    if (node.Exists)
                        node.Add<Wild>();
                    break;
                case 8:
                    if (node.Get<Wild>() is { } first)
                        node.Remove(first);
                    break;
                case 9:
                    node.Recycle();
                    break;
                case 10:
                    // Together with the draw of 12 this destroys in 1 of 48 deeds, so that the
                    // tree doesn't die out quickly.
                    if (app.Rng.Int(4) == 0)
                        node.Destroy();
                    break;
                default:
                    Grow();
                    break;
            }
        }

        /// <summary>
        /// Destroyed nodes stay in the list, so a draw may hit one. Then the first child of the
        /// root stands in, or a new one if the root is empty.
        /// </summary>
        private Node Any() => nodes[app.Rng.Int(nodes.Count)] is { Exists: true } node
            ? node
            : app.Root.Children.FirstOrDefault() ?? MakeRoot();

        private Node MakeRoot()
        {
            Node root = new("root again", app.Root);
            nodes.Add(root);
            return root;
        }
    }

    private sealed class Wild : Component
    {
        private string life = "";
        private int routines;

        /// <summary>
        /// After "csS" the component must be seen and have one routine; after "csSh" it must be
        /// unseen and have none. A 'd' at the end has to go with a component that no longer exists.
        /// </summary>
        public bool IsRight => routines == (IsSeen ? 1 : 0) && "sS".Contains(life[^1]) == IsSeen && life.EndsWith('d') == !Exists;

        private bool IsSeen => Exists && Node.ActiveInTree;

        public override string ToString() => $"{Node.Name}, {life}, {routines} routines, exists {Exists}, active {Node.ActiveInTree}";

        protected override void OnCreated() => Live('c', "");
        protected override void OnShown() => Live('s', "ch");
        protected override void OnStart() => Live('S', "s");
        protected override void OnHidden() => Live('h', "sS");
        protected override void OnDestroyed() => Live('d', "ch");

        private IEnumerator<Wait> Breathe()
        {
            routines++;
            try
            {
                while (true)
                    yield return Wait.Frame;
            }
            finally
            {
                // Runs also when the routine is ended from outside, which is how the count returns
                // to 0 on hiding.
                routines--;
            }
        }

        /// <summary>
        /// The string after lists the letters that may precede now; an empty one demands that
        /// nothing came before. So 'd' is right after "csSh" but a fault after "cs", because a
        /// shown component has to be hidden first.
        /// </summary>
        private void Live(char now, string after)
        {
            World world = App.Service<World>();
            if (life == "")
                world.All.Add(this);
            if (after == "" ? life != "" : life == "" || !after.Contains(life[^1]))
                world.Fault += $"{now} after '{life}' on {Node.Name}; ";
            // Written before Act, since a deed may call further hooks on this same component and
            // they check against the last letter.
            life += now;
            if (now == 's')
                Run(Breathe());
            if (App.Rng.Int(3) == 0)
                world.Act();
        }
    }
}
