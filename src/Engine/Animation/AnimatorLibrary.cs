using System.Xml;
using System.Xml.Linq;

namespace Engine.Animation;

/// <summary>The state machines by name, and the list of those that play.</summary>
public sealed class AnimatorLibrary
{
    /// <summary>Deeper than anybody builds: animators that build on each other would never end.</summary>
    private const int DEEPEST_BASE = 8;
    private const string FOLDER = "animators/";

    private readonly Dictionary<string, AnimatorPlan?> plans = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<Animator> playing = [];
    private bool hooked;

    public AnimatorLibrary() => App.Current.Assets.Changed += Follow;

    /// <summary>Gives the XML text of an animator, or null when there is none of that name.</summary>
    public Func<string, string?> Source { get; set; } = name => App.Current.Assets.TextOrNone(FOLDER + name);

    public IReadOnlyList<ContentProblem> Check(string name)
    {
        List<ContentProblem> problems = [];
        Read(name, problems);
        return problems;
    }

    public void Clear() => plans.Clear();

    internal AnimatorPlan? Get(string name)
    {
        if (plans.TryGetValue(name, out AnimatorPlan? known))
            return known;
        List<ContentProblem> problems = [];
        AnimatorPlan? plan = Read(name, problems);
        foreach (ContentProblem problem in problems)
            Log.Warn($"Animator {problem}");
        return plans[name] = plan;
    }

    internal void Add(Animator animator)
    {
        if (!hooked)
        {
            hooked = true;
            animator.App.On(Timing.Phase.Animators, Update);
            animator.App.OnNextDue(TellDue);
        }
        playing.Add(animator);
    }

    internal void Remove(Animator animator)
    {
        int at = playing.IndexOf(animator);
        if (at >= 0)
            playing[at] = null!;
    }

    // Animators build on others, and so all are read anew.
    private void Follow(AssetMount changed)
    {
        if (plans.Keys.Any(name => changed.Find(FOLDER + name) != null))
            Clear();
    }

    private AnimatorPlan? Read(string name, List<ContentProblem> problems)
    {
        try
        {
            if (Source(name) is { } text)
            {
                AnimatorReader reader = new(name);
                AnimatorPlan plan = reader.Read(WithBase(XElement.Parse(text, LoadOptions.SetLineInfo), name, problems));
                problems.AddRange(reader.Problems);
                return plan;
            }
            problems.Add(new ContentProblem(name, 0, "there is no such animator"));
        }
        catch (XmlException error)
        {
            problems.Add(new ContentProblem(name, error.LineNumber, error.Message));
        }
        return null;
    }

    /// <summary>
    /// An animator may build on another by base="name". What it names again replaces the other's, or adds to it with more="true",
    /// and its own ways go first.
    /// </summary>
    private XElement WithBase(XElement root, string name, List<ContentProblem> problems, int depth = 0)
    {
        if (root.Attribute("base")?.Value is not { } baseName)
            return root;
        if (depth > DEEPEST_BASE || Source(baseName) is not { } text)
        {
            problems.Add(new ContentProblem(name, ((IXmlLineInfo)root).LineNumber, $"there is no animator '{baseName}' to build on"));
            return root;
        }
        XElement known = WithBase(XElement.Parse(text, LoadOptions.SetLineInfo), baseName, problems, depth + 1);
        foreach (XElement own in root.Elements().ToList())
        {
            XElement? other = known.Elements(own.Name)
                .FirstOrDefault(other => own.Attribute("name") is { } named && other.Attribute("name")?.Value == named.Value);
            if (own.Attribute("more") == null)
            {
                other?.Remove();
                continue;
            }
            if (other == null)
                problems.Add(new ContentProblem(name, ((IXmlLineInfo)own).LineNumber, $"the animator '{baseName}' has none of that name to add to"));
            other?.Add(own.Elements());
            own.Remove();
        }
        known.AddFirst(root.Elements());
        known.SetAttributeValue("entry", root.Attribute("entry")?.Value ?? known.Attribute("entry")?.Value);
        return known;
    }

    private void Update()
    {
        int count = playing.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            Animator? animator = playing[i];
            if (animator == null)
                continue;
            try
            {
                animator.Advance();
            }
            catch (Exception error)
            {
                Log.Error($"The animator of '{animator.Node.Name}' failed", error);
            }
            // What it called may have hidden it.
            if (playing[i] != null)
                playing[kept++] = animator;
        }
        playing.RemoveRange(kept, count - kept);
    }

    private void TellDue()
    {
        foreach (Animator? animator in playing)
        {
            if (animator?.NextDue is { } moment)
                animator.App.SetDue(animator.Node.NearestClock, moment);
        }
    }
}
