using System.Xml;
using System.Xml.Linq;

namespace Engine.Templates;

/// <summary>All templates by name. Each is read when first copied.</summary>
public sealed class TemplateLibrary
{
    private readonly Dictionary<string, Template> templates = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, XElement?> sources = new(StringComparer.OrdinalIgnoreCase);
    private int assetsStamp;

    /// <summary>Gives the XML text of a template, or null when there is none of that name.</summary>
    public Func<string, string?> Source { get; set; } = name => App.Current.Assets.TextOrNone(name);

    public bool Has(string name) => ReadXml(name) != null;

    /// <summary>The template, or null when there is none.</summary>
    public Template? Get(string name)
    {
        FollowAssets();
        if (templates.TryGetValue(name, out Template? known))
            return known;
        return Has(name) ? templates[name] = new Template(this, name) : null;
    }

    /// <summary>Everything that is wrong with a template.</summary>
    public IReadOnlyList<ContentProblem> Check(string name)
    {
        if (ReadXml(name) is not { } root)
            return [new ContentProblem(name, 0, "can't be read")];
        TemplateBuilder builder = new(this, checksRules: true);
        builder.Build(name, root);
        return [.. builder.Problems, .. new AnimatorCheck(name, builder.Nodes, App.Current.Service<AnimatorLibrary>()).Problems()];
    }

    /// <summary>Forgets what was read, so that changed files take effect.</summary>
    public void Clear()
    {
        templates.Clear();
        sources.Clear();
    }

    private void FollowAssets()
    {
        if (assetsStamp == App.Current.Assets.Stamp)
            return;
        assetsStamp = App.Current.Assets.Stamp;
        Clear();
    }

    internal List<NodePlan> Build(string name)
    {
        TemplateBuilder builder = new(this);
        builder.Build(name, ReadXml(name)!);
        foreach (ContentProblem problem in builder.Problems)
            Log.Warn($"Template {problem}");
        return builder.Nodes;
    }

    internal XElement? ReadXml(string name)
    {
        FollowAssets();
        if (sources.TryGetValue(name, out XElement? known))
            return known;
        XElement? root = null;
        try
        {
            if (Source(name) is { } text)
                root = XElement.Parse(text, LoadOptions.SetLineInfo);
        }
        catch (XmlException error)
        {
            Log.Error($"Template {name}({error.LineNumber}): {error.Message}");
        }
        return sources[name] = root;
    }
}
