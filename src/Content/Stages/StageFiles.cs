using System.Globalization;
using System.Text;
using Game.Puzzle.Levels;
using Game.Shell.Bundles;
using Game.Stage.Ready;

namespace Content.Stages;

/// <summary>Makes the levels and the tables of the main road from the drawn stages.</summary>
public sealed class StageFiles
{
    private const int FIRST_NAME = 3000001;
    private const int STORM_EVERY = 20;
    private const int SHOW_PIECE_EVERY = 10;

    /// <summary>Stages take turns between the two.</summary>
    private const string MUSIC = "20,25";
    private const string MUSIC_SHOW_PIECE = "21";
    private const string MUSIC_BOSS = "22";

    /// <summary>What the clock gives a player for one move.</summary>
    private const float SECONDS_PER_MOVE = 3.2f;

    /// <summary>Points for each move that earn the first, second and third star, as long as no plays tell better.</summary>
    private static readonly int[] StarPoints = [400, 800, 1200];

    private readonly string sources;
    private readonly StageSheet sheet;
    private readonly StagePieces pieces;

    /// <summary>What simulated plays found a win to be worth.</summary>
    private readonly Dictionary<int, string> stars;

    /// <summary>What players read in English.</summary>
    private readonly IReadOnlyDictionary<int, TextTable> texts;

    /// <summary>The tours that play as a stage starts, and those that play after it.</summary>
    private readonly Dictionary<int, int> toursBefore, toursAfter;

    private StageFiles(string sources)
    {
        this.sources = sources;
        sheet = new StageSheet(Drawings);
        pieces = new StagePieces(sources);
        stars = SourceTable.ReadBy(Path.Combine(sources, "stages", "stars.csv"), "stage").Values
            .ToDictionary(row => (int)row.Number("stage"), row => $"{row.Number("first")},{row.Number("second")},{row.Number("third")}");
        string english = Path.Combine(sources, "texts", "text_en.csv");
        using StreamReader text = File.OpenText(english);
        texts = CsvTable.ReadTable<TextTable>(text, english, Log.Error);
        toursBefore = ReadTours("tutorialStart");
        toursAfter = ReadTours("tutorialEnd");
    }

    private string Drawings => Path.Combine(sources, "stages", "stages.txt");

    public static List<ContentItem> Read(string sources) =>
        Directory.Exists(Path.Combine(sources, "stages")) ? [.. new StageFiles(sources).Make()] : [];

    private IEnumerable<ContentItem> Make()
    {
        StringBuilder maps = new("index,name,phaseWay,bossStage,backdrop,recommendSkill,mapId\n");
        StringBuilder stages = new("index,stage,limitType,limitValue,gold,heart,tutorialStart,tutorialEnd,bgmSound,starScore,starGold\n");
        List<StageDrawing> drawings = sheet.Read();
        foreach (StageDrawing stage in drawings)
        {
            int index = GameTables.FIRST_STAGE + stage.Number - 1;
            List<int> levels = [];
            bool boss = stage.Number % STORM_EVERY == 0, isBreakable = false;
            foreach (PhaseDrawing phase in stage.Phases)
            {
                Level level = new LevelMaker(sheet, pieces, phase).Make();
                levels.Add(level.id = index * 10 + levels.Count + 1);
                boss |= level.GetTileLayer(TileLayer.Upper)?.Exists(tile => tile != null && pieces.Blocks[tile.index].IsBoss) == true;
                isBreakable |= IsBreakable(level);
                yield return Item("levels", $"levels/{level.id}.json", LevelFile.Write(level), stage.Line);
            }
            int name = FIRST_NAME + stage.Number - 1;
            if (texts.TryGetValue(name, out TextTable shown) && Plain(shown.text) != Plain(stage.Name))
                throw sheet.Wrong(stage.Line, $"stage {stage.Number} is called \"{stage.Name}\", but in text_en.csv \"{shown.text}\" ({name})");
            maps.Append(CultureInfo.InvariantCulture,
                $"{index},{name},{PhaseWayType.Right},{(boss ? 1 : 0)},stage_{stage.Backdrop},{Recommend(stage, isBreakable)},\"{{{string.Join(',', levels)}}}\"\n");
            stages.Append(Row(stage, index, boss));
        }
        int[] rows = [.. drawings.Select(stage => stage.Line)];
        yield return Item("tables", "tables/stage.csv", maps.ToString()) with { Rows = rows };
        yield return Item("tables", "tables/stage_normal.csv", stages.ToString()) with { Rows = rows };
    }

    /// <summary>The kind of skill that helps with most of what a stage asks for; against the clock time does as well.</summary>
    /// <param name="isBreakable">Whether there are obstacles in reach. A blast also hits what lies on the floor.</param>
    private string Recommend(StageDrawing stage, bool isBreakable)
    {
        // Colours alone come quickest from rockets and bombs.
        string skill = stage.Phases.SelectMany(phase => phase.Goals).Select(goal => pieces.FindSkill(goal[..goal.LastIndexOf(' ')]))
            .Where(skill => skill != "").GroupBy(skill => skill).MaxBy(goals => goals.Count())?.Key ?? nameof(SkillActionType.Replace);
        if (skill == nameof(SkillActionType.Destroy) && !isBreakable)
            skill = nameof(SkillActionType.Bomb);
        return IsTimed(stage) ? $"\"{{{skill},{nameof(SkillActionType.AddTurn)}}}\"" : $"{{{skill}}}";
    }

    /// <summary>Drawings are typed with plain apostrophes.</summary>
    private static string Plain(string name) => name.Replace('’', '\'');

    private bool IsBreakable(Level level) => level.tileLayers.Values.SelectMany(tiles => tiles).OfType<LevelTile>().Select(tile => tile.index)
        .Concat(level.spawners.SelectMany(StageBlocks.BlocksOf))
        .Any(block => pieces.Blocks.TryGetValue(block, out BlockData piece) && piece.IsInReach);

    private static bool IsTimed(StageDrawing stage) => stage.Limit.StartsWith("seconds ", StringComparison.Ordinal);

    private string Row(StageDrawing stage, int index, bool boss)
    {
        int amount = int.Parse(stage.Limit.Split(' ')[1]);
        bool timed = IsTimed(stage);
        string starScores = stars.GetValueOrDefault(index) ?? GuessStars(timed ? amount / SECONDS_PER_MOVE : amount);
        string music = boss ? MUSIC_BOSS : stage.Number % SHOW_PIECE_EVERY == 0 ? MUSIC_SHOW_PIECE : MUSIC;
        LimitType kind = timed ? LimitType.Time : LimitType.Moves;
        string tours = $"{toursBefore.GetValueOrDefault(index)},{toursAfter.GetValueOrDefault(index)}";
        return $"{index},{index},{kind},{amount},50,1,{tours},\"{{{music}}}\",\"{{{starScores}}}\",\"{{10,20,30}}\"\n";
    }

    /// <summary>Only the table of tours says which stage has one.</summary>
    private Dictionary<int, int> ReadTours(string column) => SourceTable.Read(Path.Combine(sources, "tables", "tutorial.csv"))
        .Where(row => row.Number(column) > 0)
        .GroupBy(row => (int)row.Number(column), row => (int)row.Number("index"))
        .ToDictionary(tours => tours.Key, tours => tours.First());

    private static string GuessStars(float moves) =>
        string.Join(',', StarPoints.Select(points => (int)MathF.Round(points * moves / 100) * 100));

    private ContentItem Item(string bundle, string name, string text, int line = 0) =>
        new(bundle, AssetBundleManager.ASSET_ROOT + name, Encoding.UTF8.GetBytes(text), Drawings, line);
}
