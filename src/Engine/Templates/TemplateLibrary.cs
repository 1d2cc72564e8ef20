using System.Xml;
using System.Xml.Linq;

namespace Engine.Templates;

/// <summary>All templates by name. Each is read when first copied.</summary>
public sealed class TemplateLibrary
{
    private readonly Dictionary<string, Template> templates = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, XElement?> sources = new(StringComparer.OrdinalIgnoreCase);

    public TemplateLibrary() => App.Current.Assets.Changed += Follow;

    /// <summary>Gives the XML text of a template, or null when there is none of that name.</summary>
    public Func<string, string?> Source { get; set; } = name => App.Current.Assets.TextOrNone(name);

    public bool Has(string name) => ReadXml(name) != null;

    /// <summary>The template, or null when there is none.</summary>
    public Template? Get(string name)
    {
        if (!Has(name))
            return null;
        if (!templates.TryGetValue(name, out Template? known))
            templates[name] = known = new Template(this, name);
        return known;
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

    /// <summary>Forgets what was read, so that changed files take effect, also for who holds a template already.</summary>
    public void Clear()
    {
        sources.Clear();
        foreach (Template template in templates.Values)
            template.Forget();
    }

    // Templates are parts of others, and so all are read anew.
    private void Follow(AssetMount changed)
    {
        if (sources.Keys.Any(name => changed.Find(name) != null))
            Clear();
    }

    internal List<NodePlan> Build(string name)
    {
        TemplateBuilder builder = new(this);
        // One that went with its source leaves an empty node to whoever still holds it.
        builder.Build(name, ReadXml(name) ?? new XElement("template"));
        foreach (ContentProblem problem in builder.Problems)
            Log.Warn($"Template {problem}");
        return builder.Nodes;
    }

    internal XElement? ReadXml(string name)
    {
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
