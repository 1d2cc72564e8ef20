using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Engine.Animation;

/// <summary>Reads a state machine's XML; what is wrong in it is reported with its line and left out.</summary>
internal sealed class AnimatorReader(string name)
{
    private readonly Dictionary<string, Clip> clips = [];

    public List<ContentProblem> Problems { get; } = [];

    public AnimatorPlan Read(XElement root)
    {
        AnimatorPlan plan = new();
        foreach (XElement element in root.Elements())
        {
            if (Enum.TryParse(element.Name.LocalName, ignoreCase: true, out ParameterKind kind))
                plan.Parameters.Add(new Parameter(Text(element, "name"), kind, ReadDefault(element)));
            else if (element.Name.LocalName == "clip")
                clips[Text(element, "name")] = ReadClip(element);
        }
        foreach (XElement element in root.Elements("state"))
            plan.States.Add(ReadState(element));
        if (plan.States.Count == 0)
        {
            Report(root, "there is no state");
            plan.States.Add(new State("", Clip.Still, 1, []));
        }
        foreach (XElement element in root.Elements("state"))
        {
            State from = plan.States[plan.Find(Text(element, "name"))];
            foreach (XElement way in element.Elements("to"))
                AddWay(plan, way, from.Ways);
        }
        foreach (XElement way in root.Elements("any").Elements("to"))
            AddWay(plan, way, plan.FromAny);
        string entry = Text(root, "entry");
        plan.Entry = entry.Length == 0 ? 0 : plan.Find(entry);
        if (plan.Entry < 0)
        {
            Report(root, $"there is no state '{entry}'");
            plan.Entry = 0;
        }
        return plan;
    }

    private State ReadState(XElement element)
    {
        string clip = Text(element, "clip");
        if (clip.Length > 0 && !clips.ContainsKey(clip))
            Report(element, $"there is no clip '{clip}'");
        return new State(
            Text(element, "name"), clips.GetValueOrDefault(clip, Clip.Still), Number(element, "speed", 1), []);
    }

    private Clip ReadClip(XElement element)
    {
        List<Track> tracks = [];
        List<ClipEvent> events = [];
        foreach (XElement part in element.Elements())
        {
            if (part.Name.LocalName == "event")
                events.Add(new ClipEvent(Clocks.Micros(Number(part, "at", 0)), Text(part, "call"), ReadValue(part)));
            else if (ReadTrack(part) is { } track)
                tracks.Add(track);
        }
        events.Sort((a, b) => a.At.CompareTo(b.At));
        return new Clip(
            Text(element, "name"), Clocks.Micros(Number(element, "length", 0)), Text(element, "loop") == "true",
            [.. tracks], [.. events]);
    }

    private Track? ReadTrack(XElement element)
    {
        string field = Text(element, "field");
        string component = Text(element, "on");
        Type owner = component.Length == 0 ? typeof(Node) : ComponentTypes.Find(component) ?? typeof(Node);
        if (Member.Find(owner, field) is not { } member)
        {
            Report(element, component.Length == 0
                ? $"a node has no '{field}': name the component with on=\"...\""
                : $"there is no {component} with a member '{field}'");
            return null;
        }
        try
        {
            string keys = Text(element, "keys");
            if (member.Type == typeof(string))
                CheckNames(element, member, keys);
            return Track.Read(Text(element, "path"), field, member.Type, keys);
        }
        catch (FormatException error)
        {
            Report(element, error.Message);
            return null;
        }
    }

    private void CheckNames(XElement element, Member member, string keys)
    {
        foreach (string key in keys.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            foreach (string problem in ContentRuleAttribute.Problems(member.Info, key[(key.IndexOf(':') + 1)..]))
                Report(element, problem);
        }
    }

    private void AddWay(AnimatorPlan plan, XElement element, List<Transition> ways)
    {
        int to = plan.Find(Text(element, "state"));
        if (to < 0)
        {
            Report(element, $"there is no state '{Text(element, "state")}'");
            return;
        }
        List<Requirement> when = [];
        bool hasTrigger = false;
        foreach (string condition in Text(element, "when").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (ReadRequirement(plan, condition) is not { } requirement)
            {
                Report(element, $"there is no parameter for '{condition}'");
                return;
            }
            hasTrigger |= plan.Parameters[requirement.Parameter].Kind == ParameterKind.Trigger;
            when.Add(requirement);
        }
        float? after = element.Attribute("after") != null ? Number(element, "after", 1) : when.Count == 0 ? 1 : null;
        ways.Add(new Transition(to, [.. when], after) { HasTrigger = hasTrigger });
    }

    /// <summary>"open", "!open", "Direction=2", "Count&gt;1" or "Count&lt;1".</summary>
    private static Requirement? ReadRequirement(AnimatorPlan plan, string text)
    {
        int sign = text.IndexOfAny(['=', '>', '<']);
        string parameter = (sign < 0 ? text : text[..sign]).TrimStart('!').TrimEnd('!');
        int at = plan.FindParameter(parameter);
        if (at < 0)
            return null;
        if (sign < 0)
            return new Requirement(at, text[0] == '!' ? Comparison.Equal : Comparison.NotEqual, 0);
        if (!int.TryParse(text[(sign + 1)..], out int value))
            return null;
        Comparison how = text[sign] switch
        {
            '>' => Comparison.Greater,
            '<' => Comparison.Less,
            _ => text[sign - 1] == '!' ? Comparison.NotEqual : Comparison.Equal,
        };
        return new Requirement(at, how, value);
    }

    private int ReadDefault(XElement element) => Text(element, "value") switch
    {
        "" or "false" => 0,
        "true" => 1,
        _ => (int)Number(element, "value", 0),
    };

    private static int? ReadValue(XElement element) =>
        int.TryParse(Text(element, "value"), CultureInfo.InvariantCulture, out int value) ? value : null;

    private float Number(XElement element, string attribute, float otherwise)
    {
        if (element.Attribute(attribute) is not { } found)
            return otherwise;
        if (Values.TryNumber(found.Value, out float number))
            return number;
        Report(element, $"{attribute}: '{found.Value}' should be a number");
        return otherwise;
    }

    private static string Text(XElement element, string attribute) => element.Attribute(attribute)?.Value ?? "";

    private void Report(XElement element, string what) =>
        Problems.Add(new ContentProblem(name, ((IXmlLineInfo)element).LineNumber, what));
}
