using System.Reflection;
using System.Text.RegularExpressions;

namespace Tests.House;

/// <summary>The pages that explain the house name only what is there.</summary>
public partial class PageTests
{
    private const BindingFlags ANY = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly string Root = FindRoot(AppContext.BaseDirectory);

    /// <summary>All folders and files, one a line.</summary>
    private static readonly Lazy<string> Places = new(() => string.Join('\n', new[] { "src", "content", "tests", "bench", "docs", ".ci" }
        .SelectMany(folder => Directory.EnumerateFileSystemEntries(Path.Combine(Root, folder), "*", SearchOption.AllDirectories).Append(folder))
        .Concat(Directory.EnumerateFiles(Root))
        .Select(path => Path.GetRelativePath(Root, Path.Combine(Root, path)).Replace('\\', '/'))));

    private static readonly Lazy<ILookup<string, Type>> Types = new(() => Directory.EnumerateFiles(AppContext.BaseDirectory, "*.dll")
        .Select(Path.GetFileNameWithoutExtension).Where(name => name != "Pundlewick" && Directory.Exists(Path.Combine(Root, "src", name!)))
        .Concat(["Pundlewick", "Ways", "Scenes", "Bench", "Tests"])
        .SelectMany(name => Assembly.Load(name!).GetTypes()).ToLookup(type => type.Name.Split('`')[0]));

    private static readonly Lazy<HashSet<string>> Members = new(() =>
        [.. Types.Value.SelectMany(same => same).SelectMany(type => type.GetMembers(ANY)).Select(member => member.Name)]);

    [Theory]
    [InlineData("README.md")]
    [InlineData("docs/house.md")]
    [InlineData("content/README.md")]
    [InlineData("src/Engine/README.md")]
    public void NamesOnlyWhatIsThere(string page)
    {
        string text = File.ReadAllText(Path.Combine(Root, page));
        string[] lost =
        [
            .. Span().Matches(text).Select(found => found.Groups[1].Value).Where(name => IsName().IsMatch(name) && !IsThere(name)),
            .. Tool().Matches(text).Where(tool => !HasTool(tool.Groups[1].Value, tool.Groups[2].Value)).Select(tool => tool.Value),
        ];
        Assert.True(lost.Length == 0, $"{page} names what isn't there:\n{string.Join('\n', lost)}");
    }

    [Fact]
    public void FoldersAndNamespacesAgree()
    {
        string[] strays = [.. new[] { "src", "tests", "bench" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Root, folder), "*.cs", SearchOption.AllDirectories))
            .Where(file => Namespace().Match(File.ReadAllText(file)) is { Success: true } found && found.Groups[1].Value != NamespaceOf(Path.GetDirectoryName(file)!))];
        Assert.True(strays.Length == 0, string.Join('\n', strays));
    }

    /// <summary>The name of the project, and the folders below it.</summary>
    private static string NamespaceOf(string folder) => Directory.EnumerateFiles(folder, "*.csproj").FirstOrDefault() is { } project
        ? Path.GetFileNameWithoutExtension(project)
        : $"{NamespaceOf(Path.GetDirectoryName(folder)!)}.{Path.GetFileName(folder)}";

    private static bool IsThere(string name)
    {
        // Words in capitals stand for any name.
        string path = Capitals().Replace(Regex.Escape(name), @"[^/\n]+").Replace(@"\*", @"[^/\n]*");
        if (Regex.IsMatch(Places.Value, $@"(^|/){path}(\.\w+)?$", RegexOptions.Multiline))
            return true;
        if (name.Contains('/'))
            return false;
        string[] words = [.. Word().Matches(name).Select(word => word.Value)];
        return words is [var owner, var member] && Types.Value.Contains(owner)
            ? Types.Value[owner].Any(type => type.GetMember(member, ANY | BindingFlags.FlattenHierarchy).Length > 0)
            : words.Where(word => char.IsUpper(word[0])).All(word =>
                Types.Value.Contains(word) || Types.Value.Contains(word + "Attribute") || Members.Value.Contains(word));
    }

    private static bool HasTool(string tool, string subject) =>
        File.Exists(Path.Combine(Root, "src", "Dev", $"{char.ToUpperInvariant(tool[0])}{tool[1..]}Command.cs"))
        && (subject == "" || tool is not ("scene" or "bench")
            || Types.Value.Any(same => same.Key.Equals(subject + tool, StringComparison.OrdinalIgnoreCase)));

    private static string FindRoot(string folder) =>
        File.Exists(Path.Combine(folder, "Pundlewick.slnx")) ? folder : FindRoot(Path.GetDirectoryName(folder)!);

    [GeneratedRegex("`([^`\n]+)`")]
    private static partial Regex Span();

    /// <summary>A path, or a piece of code that names something; no attribute, option or text.</summary>
    [GeneratedRegex(@"^(?!\./|~|https?:|artifacts/)(\[?[\w.]*[A-Z][a-z]\w*[\w.<>()]*\]?|[\w.*-]+(/[\w.*-]+)+|[\w*-]+\.(csv|xml|md|txt|json))$")]
    private static partial Regex IsName();

    [GeneratedRegex(@"^namespace ([\w.]+)", RegexOptions.Multiline)]
    private static partial Regex Namespace();

    [GeneratedRegex("[A-Z]{3,}")]
    private static partial Regex Capitals();

    [GeneratedRegex(@"[A-Za-z]\w+")]
    private static partial Regex Word();

    [GeneratedRegex(@"\./dev ([a-z]+)(?: ([a-z]+)\b)?")]
    private static partial Regex Tool();
}
