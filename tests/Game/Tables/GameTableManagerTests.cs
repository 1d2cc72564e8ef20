/*
 * Exercises the GameTableManager singleton, from loading files to the answers the game asks of it.
 * Tests fill it in one of two ways: Add mounts CSV text for a load method to read, and Set puts
 * rows in directly. Several answers come from lookups built out of the rows, so those tests call
 * the matching wrap method after Set and before asking. Others need only a SystemConf with the
 * settings in question.
 */
namespace Tests.Game.Tables;

public sealed class GameTableManagerTests : AppTest
{
    private readonly AssetTexts files = new();
    private readonly GameTableManager tables;

    public GameTableManagerTests()
    {
        app.Assets.UseNothingPackaged();
        tables = GameTableManager.Instance;
    }

    [Fact]
    public void TheFirstFileOfARowTypeWins()
    {
        // Key 1 is in both files and keeps the text loaded first, while key 3 is added from the
        // second. Key 4 is in neither and gives an empty string, not null.
        Add("text_en.csv", "index,text\n1,first\n2,only here");
        Add("text_server_en.csv", "index,text\n1,second\n3,new");

        tables.LoadTextTables();

        Assert.Equal(["first", "only here", "new", ""], new[] { 1, 2, 3, 4 }.Select(GameTableManager.GetText));
    }

    [Fact]
    public void ANewLoadEmptiesDownloadedTablesOnly()
    {
        Set(new TextTable { index = 1, text = "old" });
        Set(new ResourceTextTable { index = 100000000, text = "packaged" });
        // Taken before the clearing on purpose: the dictionary itself is emptied, so code still
        // holding it sees no old rows.
        var texts = tables.FindTable<TextTable>();

        tables.ClearPatchData();

        Assert.Empty(texts!);
        Assert.False(GameTableManager.IsContainsTable<TextTable>());
        Assert.Equal("packaged", GameTableManager.GetText(100000000));
    }

    [Fact]
    public void KeywordsFillTheSettings()
    {
        // Keywords match setting names in any case, and a later row overrides an earlier one, so
        // regenLimitCount ends as 5. The unknown keyword is passed over, and the empty value
        // leaves maxStageLv at 0.
        Add("config_BE.csv", "index,keyword,value\n1,REGENlimitCount,\"{4,9}\"\n2,awardSpecialBlocks,\"{5,6}\"\n"
            + "3,awardBonusScore,2.5\n4,nobody,1\n5,maxStageLv,\n6,regenLimitCount,5");
        Add("config_FE.csv", "index,keyword,value\n1,heartMax,3\n2,noticeLink,a\n3,translateKey,public");
        // A key stored on the device takes precedence over the one in the configuration file.
        LocalPrefs.SetStringFromKey("TRANSLATE_KEY", "own");

        tables.LoadConfigurationTable();

        Assert.Equal((5, 2.5f, 0), (tables.SystemConf!.regenLimitCount, tables.SystemConf.awardBonusScore, tables.SystemConf.maxStageLv));
        Assert.Equal([5, 6], tables.SystemConf.awardSpecialBlocks!);
        Assert.Equal((3, "a", "own"), (tables.ContentsConf!.heartMax, tables.ContentsConf.noticeLink, tables.ContentsConf.translateKey));
        // The keyword rows serve only to fill the two settings objects and aren't kept as a table.
        Assert.Null(tables.FindTable<ConfigurationData>());
    }

    /// <summary>
    /// The highest threshold passed decides: 6 is beyond 3 and 5 but not 7, so it earns Great.
    /// Beyond the last one there is no upper end.
    /// </summary>
    [Theory]
    [InlineData(2, ComplimentType.None)]
    [InlineData(4, ComplimentType.Good)]
    [InlineData(6, ComplimentType.Great)]
    [InlineData(8, ComplimentType.Excellent)]
    [InlineData(90, ComplimentType.Awesome)]
    public void LongChainsEarnCompliments(int chain, ComplimentType expected)
    {
        tables.SystemConf = new SystemConfiguration { complimentComboCounts = [3, 5, 7, 9] };
        Assert.Equal(expected, tables.GetComplimentTypeByCount(chain));
    }

    /// <summary>
    /// A ratio of 0 still gives a fifth: 6 of 30. Fractions go up, so 0.4 gives 1 and 12.5 gives
    /// 13. With most at 0 the result is held at 7, which is why half of 25 gives 7 there and 13
    /// when most is 20.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 30, 6)]
    [InlineData(0.2f, 0, 2, 1)]
    [InlineData(0.5f, 0, 25, 7)]
    [InlineData(0.5f, 20, 25, 13)]
    public void ARainbowChangesAShare(float ratio, int most, int total, int expected)
    {
        tables.SystemConf = new SystemConfiguration { rainbowSpecialBlocksRatio = ratio, rainbowSpecialBlocksCount = most };
        Assert.Equal(expected, tables.RainbowSpecialBlocksSwapingCount(total));
    }

    /// <summary>
    /// Below the range of 3 there is no bonus. The first probability is the step and the second the
    /// ceiling: 4 defeats give 5, 5 give 10, and 11 stop at 20.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(4, 5)]
    [InlineData(5, 10)]
    [InlineData(11, 20)]
    public void DefeatsInARowHelp(int defeats, int expected)
    {
        tables.SystemConf = new SystemConfiguration
        {
            contsDefeatsCntRange = 3, contsDefeatsCnt = 2, contsDefeatsBonusProb = [5, 20],
        };
        Assert.Equal(expected, tables.GetContsDefeatsBonusProb(defeats));
    }

    [Theory]
    [InlineData(99, 100)]
    [InlineData(100, 20)]
    [InlineData(250, 40)]
    public void StagesOpenWithTime(long now, int expected)
    {
        tables.SystemConf = new SystemConfiguration { mainStageRange = [1, 100] };
        // The later opening is listed first, so the answer can't depend on row order. A stage
        // opens at the very second of openTime, and before the first opening the end of
        // mainStageRange applies.
        Set(new StageScheduleTable { index = 1, openStage = 40, openTime = 200 },
            new StageScheduleTable { index = 2, openStage = 20, openTime = 100 });
        tables.NormalMaxStageSchedualeWrapping();

        Assert.Equal(expected, tables.GetMaxStageIndex(now));
    }

    [Theory]
    [InlineData(BlockMatchType.Horizontal, 3, 0, 11)]
    [InlineData(BlockMatchType.Horizontal, 5, 0, 13)]
    [InlineData(BlockMatchType.Horizontal, 2, 0, 0)]
    [InlineData(BlockMatchType.Square, 2, 2, 15)]
    public void MatchesFollowTheHighestRule(BlockMatchType shape, int across, int down, int expected)
    {
        // Coordinates are minimum lengths, so 5 across satisfies rules 11, 12 and 13. The rules
        // built with 5 beat the one built with 1, and between equals the later row wins, hence 13
        // and 15. Without a match the result is a row with index 0, not null.
        Set(new BlockMatchData(1) { index = 11, type = BlockMatchType.Horizontal, coordinate = [3, 0] },
            new BlockMatchData(5) { index = 12, type = BlockMatchType.Horizontal, coordinate = [4, 0] },
            new BlockMatchData(5) { index = 13, type = BlockMatchType.Horizontal, coordinate = [4, 0] },
            new BlockMatchData(1) { index = 14, type = BlockMatchType.Square, coordinate = [2, 2] },
            new BlockMatchData(1) { index = 15, type = BlockMatchType.Square, coordinate = [2, 2] });
        tables.WrapPuzzleTable();

        Assert.Equal(expected, tables.GetMatchData(shape, [across, down])?.index);
    }

    [Theory]
    [InlineData("7 5 9 5", 1)]
    [InlineData("5 7 9", 2)]
    [InlineData("8", null)]
    public void ARecipeNeedsEachOfItsPieces(string matched, int? expected)
    {
        // Pieces may come in any order and with extras, but repeats count: 5 7 9 has one 5, so it
        // fails the first recipe and falls to the second. 7 5 9 5 satisfies both, and the first is
        // chosen.
        Set(new BlockData { index = 1, type = BlockType.Special, matching = 3, recipe = [5, 5, 7] },
            new BlockData { index = 2, type = BlockType.Special, matching = 3, recipe = [5] });
        tables.WrapPuzzleTable();

        Assert.Equal(expected, tables.GetMatchBlockData(3, [.. matched.Split(' ').Select(int.Parse)])?.index);
    }

    [Fact]
    public void FilteredWordsAreFoundInAnyCaseButMaskedInTheirOwn()
    {
        // Every string contains the empty word, so that row must be ignored or it would match all
        // input.
        Set(new FilterTable { index = 1, text = "" }, new FilterTable { index = 2, text = "drat" });

        Assert.True(tables.ContainsFilter("  Oh DRAT! ", out string word));
        // The word returned is spelled as in the table, not as typed.
        Assert.Equal("drat", word);
        Assert.Equal("DRAT ****ed", tables.ChangeFilter("DRAT drated", '*'));
        Assert.True(GameTableManager.CheckingEmoji("hi 🐻"));
        Assert.False(GameTableManager.CheckingEmoji("안녕 你好"));
    }

    [Fact]
    public void TargetsOfSkillsAreNamesOrNumbers()
    {
        // Names are trimmed and turned into their enum numbers. An entry that doesn't fit the sub
        // type becomes 0 and keeps its place: the digits 12 among block names, or x among ids.
        Set(new SkillTable { index = 1, targetSubType = SkillTargetSubType.BlockSubType, targetValue = ["Red", " Vertical ", "12"] },
            new SkillTable { index = 2, targetSubType = SkillTargetSubType.BaseId, targetValue = ["1001", "x"] });
        tables.WrapperSkillTable();

        Assert.Equal([5, 12, 0], tables.GetSkillWappingTable(1)?.targetId!);
        Assert.Equal([1001, 0], tables.GetSkillWappingTable(2)?.targetId!);
    }

    [Fact]
    public void BrokenContentIsToldAndTheRestIsLoaded()
    {
        List<string> errors = app.KeepErrors();
        // Four kinds of damage, each reported once: a row with too few cells, a header without
        // index, a loading step that fails, and a text that is no valid format. The badge table
        // must still load after them.
        Add("text_en.csv", "index,text\n1,{0} of {\n2\n3,fine");
        Add("stage_schedule.csv", "indx,openStage\n1,10001");
        Add("widget_switch.csv", "index,prefabNaem\n1,lobby");
        Add("badge.csv", "index,resources\n4,crest");

        Run(tables.LoadBundleTables());

        Assert.Equal("{0} of {", UIUtils.StringFormat(1, 5));
        // The second call returns the raw text again but adds no error, as the list below allows
        // just one for text 1.
        Assert.Equal("{0} of {", UIUtils.StringFormat(1, 6));
        Assert.Equal("fine", GameTableManager.GetText(3));
        Assert.Equal("crest", GameTableManager.GetNullableData<GuildBadgeTable>(4)?.resources);
        Assert.Collection(errors,
            row => Assert.Contains("text_en.csv(3): row skipped", row),
            table => Assert.Contains("stage_schedule.csv(1): table skipped", table),
            step => Assert.Contains("LoadWidgetSwitchTable", step),
            text => Assert.Contains("Text 1 can't be filled", text));
    }

    /// <summary>
    /// Drives the loader to its end at once, ignoring the waits it yields.
    /// </summary>
    private static void Run(IEnumerator<Wait> steps)
    {
        while (steps.MoveNext())
        {
        }
    }

    /// <summary>
    /// Earlier files stay in the set, so a test can add several before loading.
    /// </summary>
    private void Add(string file, string text)
    {
        files[$"tables/{file}"] = text;
        app.Assets.Mount(files);
    }

    private void Set<T>(params T[] rows) where T : struct => tables.SetTable(rows);
}
