using System.Buffers;
using System.Reflection;
using System.Text.Json;

namespace Server.Store;

/// <summary>A player, as the town knows him. Each feature keeps a section of its own.</summary>
public sealed class Citizen
{
    /// <summary>The stage before the first one: none is won.</summary>
    public const short NO_STAGE = GameTables.FIRST_STAGE - 1;

    /// <summary>The texts of his sections. Few of them are ever read of somebody who is only named in a list.</summary>
    private readonly List<(string Name, ReadOnlyMemory<byte> Text)> stored = [];
    private readonly Dictionary<string, object> sections = [];

    internal Citizen(ReadOnlyMemory<byte> state)
    {
        Utf8JsonReader reader = new(state.Span);
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string name = reader.GetString()!;
            reader.Read();
            int start = (int)reader.TokenStartIndex;
            reader.Skip();
            stored.Add((name, state[start..(int)reader.BytesConsumed]));
        }
    }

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
        if (!sections.TryGetValue(NameOf<T>.Value, out object? section))
            sections[NameOf<T>.Value] = section = Read<T>();
        return (T)section;
    }

    internal byte[] Write()
    {
        ArrayBufferWriter<byte> state = new();
        using Utf8JsonWriter writer = new(state);
        writer.WriteStartObject();
        foreach (var (name, text) in stored)
            Write(writer, name, sections.TryGetValue(name, out object? section) ? SectionText.Write(section) : text.Span);
        foreach (var (name, section) in sections)
        {
            if (stored.Exists(it => it.Name == name))
                continue;
            byte[] text = SectionText.Write(section);
            // Who only looks at a section that was never used leaves no trace.
            if (!text.AsSpan().SequenceEqual(SectionText.Write(Activator.CreateInstance(section.GetType())!)))
                Write(writer, name, text);
        }
        writer.WriteEndObject();
        writer.Flush();
        return state.WrittenSpan.ToArray();
    }

    private T Read<T>() where T : new()
    {
        int place = stored.FindIndex(it => it.Name == NameOf<T>.Value);
        if (place < 0)
            return new T();
        using var text = JsonDocument.Parse(stored[place].Text);
        return (T)SectionText.Read(text.RootElement, typeof(T))!;
    }

    private static void Write(Utf8JsonWriter writer, string name, ReadOnlySpan<byte> section)
    {
        writer.WritePropertyName(name);
        writer.WriteRawValue(section, skipInputValidation: true);
    }

    private static class NameOf<T>
    {
        public static readonly string Value = typeof(T).GetCustomAttribute<SectionAttribute>()?.Name
            ?? throw new InvalidOperationException($"{typeof(T).Name} needs a {nameof(SectionAttribute)}.");
    }
}
