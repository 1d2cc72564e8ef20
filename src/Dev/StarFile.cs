using System.Globalization;
using Content;
using Game.Simulation;

namespace Dev;

/// <summary>Keeps the scores that earn stars beside the drawn stages. Stages that weren't played keep theirs.</summary>
public static class StarFile
{
    public static void Update(IEnumerable<StageRecord> records)
    {
        string file = Path.Combine(ContentPlaces.Find().Sources, "stages", "stars.csv");
        SortedDictionary<int, StarScores> stars = new(SourceTable.Read(file).ToDictionary(
            row => (int)row.Number("stage"),
            row => new StarScores((int)row.Number("first"), (int)row.Number("second"), (int)row.Number("third"))));
        foreach (StageRecord record in records)
        {
            if (StarScores.Of(record.Scores) is { } scores)
                stars[record.Stage] = scores.For(record.Stage - GameTables.FIRST_STAGE + 1, record.LowestBrilliant);
        }
        File.WriteAllLines(file, stars
            .Select(row => string.Create(CultureInfo.InvariantCulture, $"{row.Key},{row.Value.First},{row.Value.Second},{row.Value.Third}"))
            .Prepend("stage,first,second,third"));
    }
}
