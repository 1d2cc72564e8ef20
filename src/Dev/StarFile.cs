using System.Globalization;
using Content;
using Game.Simulation;
using Game.Tables;

namespace Dev;

/// <summary>
/// Keeps the scores that earn stars: those of the main road beside the drawn stages, those of another in its table. Stages
/// that weren't played keep theirs.
/// </summary>
public static class StarFile
{
    public static void Update(StageModeType mode, IEnumerable<StageRecord> records)
    {
        if (mode == StageModeType.Normal)
            UpdateRoad(records);
        else
            UpdateTable(mode, records);
    }

    private static void UpdateRoad(IEnumerable<StageRecord> records)
    {
        string file = Path.Combine(ContentPlaces.Find().Sources, "stages", "stars.csv");
        SortedDictionary<int, StarScores> stars = new(SourceTable.Read(file).ToDictionary(
            row => (int)row.Number("stage"),
            row => new StarScores((int)row.Number("first"), (int)row.Number("second"), (int)row.Number("third"))));
        foreach (StageRecord record in records)
        {
            if (ScoresOf(record, StageModeType.Normal) is { } scores)
                stars[record.Stage] = scores.For(record.Stage - GameTables.FIRST_STAGE + 1, record.LowestBrilliant);
        }
        File.WriteAllLines(file, stars
            .Select(row => string.Create(CultureInfo.InvariantCulture, $"{row.Key},{row.Value.First},{row.Value.Second},{row.Value.Third}"))
            .Prepend("stage,first,second,third"));
    }

    private static void UpdateTable(StageModeType mode, IEnumerable<StageRecord> records)
    {
        string file = Path.Combine(ContentPlaces.Find().Sources, "tables", $"stage_{mode}.csv".ToLowerInvariant());
        Dictionary<string, StarScores?> stars = records.ToDictionary(record => $"{record.Stage}", record => ScoresOf(record, mode));
        List<string> lines = [];
        using (CsvFileReader table = new(file))
        {
            CsvRow row = [];
            table.ReadRow(row);
            int column = row.IndexOf(nameof(StageTableBase.starScore));
            do
            {
                lines.Add(stars.GetValueOrDefault(row[0]) is { } scores
                    ? row.LineText.Replace(row[column], $"{{{scores.First},{scores.Second},{scores.Third}}}")
                    : row.LineText);
            }
            while (table.ReadRow(row));
        }
        File.WriteAllText(file, string.Concat(lines.Select(line => line + "\n")));
    }

    private static StarScores? ScoresOf(StageRecord record, StageModeType mode) =>
        record.IsTimed || mode is StageModeType.Hard or StageModeType.Challenge
            ? StarScores.Kindly(record.Scores, record.LowestBrilliant)
            : StarScores.Of(record.Scores, record.LowestBrilliant);
}
