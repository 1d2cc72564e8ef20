/*
 * Looks for labels whose text doesn't fit, once for each language. The three tests take their
 * texts from different places: the templates as they are, texts by index written into one label of
 * a template, and toasts. All of them prepare the loaded game, switch it with LoadedGame.Speak,
 * judge labels by Sights.IsTight and gather descriptions, so that a failure lists every tight
 * label together.
 */
using Game.Tools;

namespace Tests.Game.UI;

/// <summary>Every text has room where it stands, in every language.</summary>
public class TextRoomTests : AppTest
{
    /// <summary>
    /// Codes handed to LoadedGame.Speak. A language that is missing here is not checked by any of
    /// these tests.
    /// </summary>
    private static readonly string[] Languages = ["en", "kr", "jp", "es", "pt", "vn", "cn", "tw"];

    [Fact]
    public void WhatTemplatesSay()
    {
        LoadedGame.Prepare();
        // The labels are made once and kept for all languages; Speak has to change their texts in
        // place. Hidden ones are included, since a window may show them later.
        List<Label> labels = [];
        foreach (string path in app.Assets.Below("ui").Where(path => path.EndsWith(".prefab", StringComparison.Ordinal)))
            labels.AddRange(Show(path).GetAll<Label>(Search.BelowWithHidden));

        List<string> tight = [];
        foreach (string language in Languages)
        {
            LoadedGame.Speak(language);
            tight.AddRange(labels.Where(Sights.IsTight).Select(label => Describe(label, language)));
        }
        // If no template were found, the list of tight labels would be empty as well and the test
        // would pass without having looked at anything.
        Assert.NotEmpty(labels);
        Assert.True(tight.Count == 0, string.Join("\n", tight));
    }

    /// <summary>What windows write by themselves. A placeholder gets the longest number that it may meet.</summary>
    [Theory]
    [InlineData("dialog_common", "description", new[]
    {
        100000089, 100000094, 100000130, 100000144, 100000076, 11000255, 11000258, 11000259, 11000260, 11000261, 11000262,
        11000264, 11000265, 11000266, 11000267, 11000268, 11000269, 11000270, 11000271, 11000272, 11000273, 11000274,
        11011007, 1004028, 1008018, 1008019, 1008044, 1009007, 1019036, 1021015, 1021018, 1021115, 1021118, 1021119, 1200011,
        1290016, 1290017, 1290018, 1290031,
    })]
    [InlineData("dialog_common", "confirm", new[] { 100000080, 100000082, 1290019, 1290020, 1290029 })]
    [InlineData("network_error", "description", new[] { 100000094 })]
    [InlineData("loading", "tip", new[] { 100001000, 100001001, 100001002, 100001003, 100001004, 100001005, 100001006 })]
    [InlineData("loading", "status", new[] { 100000125, 100000126 }, "(1234/1234)")]
    [InlineData("loading", "dots", new[] { 100000095 }, "....")]
    [InlineData("indicator", "ani", new[] { 100000095, 100000135 })]
    [InlineData("challenge", "headline", new[] { 4801201, 4801202 })]
    [InlineData("challenge", "since", new[] { 4801210 }, "", 99999)]
    [InlineData("challenge", "me", new[] { 4801201, 4801202 })]
    [InlineData("challenge", "time", new[] { 1001000 }, "", 7)]
    [InlineData("challenge", "step", new[] { 1019010 }, "", 30)]
    [InlineData("challenge_prize", "place", new[] { 1200050 })]
    [InlineData("stage_screen", "number", new[] { 1003011, 1020006, 1290001 })]
    [InlineData("stage_screen", "next_board", new[] { 1290026 }, "", 9)]
    [InlineData("regen_level", "text", new[] { 1200002 })]
    [InlineData("skill_aim", "how", new[] { 1290050, 4801314 })]
    [InlineData("event_booster", "step", new[] { 1019040 })]
    [InlineData("event_warning", "name", new[] { 1019009, 1019017 })]
    [InlineData("help", "stage", new[] { 1011021 }, "", 100)]
    [InlineData("mail_row", "title", new[] { 4500001, 4500012 })]
    [InlineData("event_warning", "description", new[] { 1019011, 1019016 })]
    public void WhatWindowsWrite(string template, string place, int[] texts, string ending = "", int number = 9999)
    {
        LoadedGame.Prepare();
        // The slash makes the whole file name count, so a template whose name merely ends alike
        // doesn't match. Single throws unless exactly one file fits.
        string path = app.Assets.Below("ui").Single(path => path.EndsWith($"/{template}.prefab", StringComparison.Ordinal));
        // The place may be the label's own node or one above it; the search goes below and takes
        // in hidden nodes.
        Label label = Show(path).FindChildRecursively(place)!.Get<Label>(Search.BelowWithHidden)!;

        List<string> tight = [];
        foreach (string language in Languages)
        {
            LoadedGame.Speak(language);
            foreach (int text in texts)
            {
                // The number is given twice, so texts with {0} and {1} both work, and a text
                // without placeholders stays as it is. A text that asks for a third value would
                // throw. The ending stands for what a window adds itself, such as "(1234/1234)".
                label.Text = string.Format(GameTableManager.GetText(text), number, number) + ending;
                if (Sights.IsTight(label))
                    tight.Add(Describe(label, language));
            }
        }
        Assert.True(tight.Count == 0, string.Join("\n", tight));
    }

    [Fact]
    public void WhatToastsSay()
    {
        LoadedGame.Prepare();
        List<string> tight = [];
        foreach (string language in Languages)
        {
            LoadedGame.Speak(language);
            foreach (int text in new[] { 100000094, 1004028, 1019036, 1021111, 1021123, 1200035, 1200040, 1200041 })
            {
                // The toast is opened anew for each text after Speak, so the text is looked up in
                // the language being checked.
                Label label = UIWindowToast.Open(GameTableManager.GetText(text), 1)!.mLabelToastMessage!;
                if (Sights.IsTight(label))
                    tight.Add(Describe(label, language));
            }
        }
        Assert.True(tight.Count == 0, string.Join("\n", tight));
    }

    /// <summary>
    /// Creates a template under its path and shows it, for the tests here and for WideWindowTests.
    /// The node is made inactive first, so that the flag below is set before the window becomes
    /// active. Templates without a UIBaseWindow skip that step.
    /// </summary>
    internal static Node Show(string path)
    {
        Node node = App.Current.Assets.Load<Template>(path)!.Create(active: false);
        // A window stays as its template is, as no opener brings it data.
        node.Get<UIBaseWindow>()?.mDepthSetting = true;
        node.Active = true;
        return node;
    }

    private static string Describe(Label label, string language)
    {
        Node root = label.Node;
        // Climbs until the parent is the top of the tree, which has no parent itself. The node
        // found is the one right below the top, so its name tells which template the label belongs
        // to.
        while (root.Parent is { Parent: not null } parent)
            root = parent;
        return $"{language} {root.Name}/{label.Node.Parent?.Name}/{label.Node.Name}: "
            + $"{label.DrawnFontSize / label.FontSize:P0} of its size, '{label.Text}'";
    }
}
