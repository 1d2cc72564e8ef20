using System.Reflection;
using System.Text.Json;

namespace Server.Store;

/// <summary>A player, as the town knows him. Each feature keeps a section of its own.</summary>
public sealed class Citizen
{
    /// <summary>The stage before the first one: none is won.</summary>
    public const short NO_STAGE = GameTables.FIRST_STAGE - 1;

    private static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    private readonly Dictionary<string, JsonElement> stored;
    private readonly Dictionary<string, (object Section, Func<object> MakeFirst)> sections = [];

    internal Citizen(ReadOnlyMemory<byte> state) => stored = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(state.Span, Json)!;

    public required long Key { get; init; }

    /// <summary>Unique in the town, whatever the letter case; empty until he chooses one.</summary>
    public required string Name { get; set; }

    /// <summary>The last stage won on the main road, <see cref="NO_STAGE"/> for none.</summary>
    public required short FinalStage { get; set; }

    /// <summary>The last stage won on the hard road, <see cref="NO_STAGE"/> for none.</summary>
    public required short HardStage { get; set; }

    /// <summary>When he was here last, before this request. Not more exact than a minute.</summary>
    public required long Visit { get; init; }

    /// <summary>How many of his requests have changed something.</summary>
    public required long Changes { get; init; }

    /// <summary>A section to read and to change. What is changed in it is stored with the request.</summary>
    public T Get<T>() where T : class, new()
    {
        if (sections.TryGetValue(NameOf<T>.Value, out var read))
            return (T)read.Section;
        T section = stored.TryGetValue(NameOf<T>.Value, out JsonElement known) ? known.Deserialize<T>(Json)! : new T();
        sections[NameOf<T>.Value] = (section, () => new T());
        return section;
    }

    internal byte[] Write()
    {
        Dictionary<string, JsonElement> all = new(stored);
        foreach (var (name, (section, makeFirst)) in sections)
        {
            JsonElement now = JsonSerializer.SerializeToElement(section, Json);
            // Who only looks at a section that was never used leaves no trace.
            if (stored.ContainsKey(name) || !JsonElement.DeepEquals(now, JsonSerializer.SerializeToElement(makeFirst(), Json)))
                all[name] = now;
        }
        return JsonSerializer.SerializeToUtf8Bytes(all, Json);
    }

    private static class NameOf<T>
    {
        public static readonly string Value = typeof(T).GetCustomAttribute<SectionAttribute>()?.Name
            ?? throw new InvalidOperationException($"{typeof(T).Name} needs a {nameof(SectionAttribute)}.");
    }
}
