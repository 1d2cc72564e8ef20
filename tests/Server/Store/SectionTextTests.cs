/*
 * Holds SectionText against System.Text.Json, using one section class whose fields cover numbers,
 * texts, enums, lists, sets, dictionaries, structs and nested sections. What one side writes, the
 * other must read to the same content, and types that SectionText can't keep must be refused.
 */
using System.Text.Json;
using Server.Store;

namespace Tests.Server.Store;

/// <summary>Players were stored by the library's own hand before, so both must write and read the same.</summary>
public class SectionTextTests
{
    /// <summary>
    /// Sections consist of public fields, which the library skips unless it is told to include
    /// them.
    /// </summary>
    private static readonly JsonSerializerOptions Library = new() { IncludeFields = true };

    [Fact]
    public void SectionsAreWrittenAsTheyAlwaysWere()
    {
        Everything section = new()
        {
            number = long.MinValue, small = -7, truth = true, text = "\"Bär\" <곰> \n", kind = QuestSubType.StageClear, list = [3, 1], words = ["b", "a"],
            byNumber = { [-5] = new Everything { small = 2 } }, byKind = { [QuestSubType.StageClear] = [[1, 2], []] }, limit = new ShopLimit { count = 3 }, none = null, choice = 4, steps = [5, 6],
        };
        string written = JsonSerializer.Serialize(section, Library);

        // The text is parsed and written again by the library, so spacing and the way of escaping
        // don't matter, while names, order and values do.
        Assert.Equal(written, JsonSerializer.Serialize(JsonSerializer.Deserialize<JsonElement>(SectionText.Write(section))));
        Assert.Equal(written, JsonSerializer.Serialize(Read(written), Library));
    }

    [Fact]
    public void FieldsComeAndGo()
    {
        Everything section = Read("""{"text":null,"gone":{"a":[1]},"NUMBER":5,"small":4}""");
        // An explicit null replaces the default "", an unknown field is skipped with all it
        // contains, and names are matched by case: "NUMBER" leaves number at its default 1.
        Assert.Equal((null, 1, 4), (section.text, section.number, section.small));
    }

    [Fact]
    public void WhatCannotBeKeptIsRefused()
    {
        // An exception is demanded because silently leaving out the value would lose it at the
        // next save.
        Assert.Throws<NotSupportedException>(() => SectionText.Write(new Fraction()));
        Assert.Throws<NotSupportedException>(() => SectionText.Write(new Property()));
    }

    private static Everything Read(string text) => (Everything)SectionText.Read(JsonElement.Parse(text), typeof(Everything))!;

    private sealed class Everything
    {
        /// <summary>
        /// Belongs to the type and not to an instance, so it must not turn up in the text.
        /// </summary>
        public const int LIMIT = 5;

        public long number = 1;
        public short small;
        public bool truth;
        public string? text = "";
        public QuestSubType kind;
        public List<int> list = [];
        public HashSet<string> words = [];
        public Dictionary<short, Everything> byNumber = [];
        public Dictionary<QuestSubType, List<List<long>>> byKind = [];
        public ShopLimit limit;
        public Everything? none;
        public int? choice;
        public long[] steps = [];
    }

    private sealed class Fraction
    {
        public double half = 0.5;
    }

    /// <summary>
    /// Has no public field, only a property, which the library would have written.
    /// </summary>
    private sealed class Property
    {
        public int Count { get; set; }
    }
}
