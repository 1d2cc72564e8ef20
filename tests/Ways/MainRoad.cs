using Server.Contents;

namespace Ways;

/// <summary>The main road as it is now: whoever draws another stage breaks no test.</summary>
public static class MainRoad
{
    /// <summary>How many stages it has.</summary>
    public static int Length { get; } =
        new WorldTables(ContentFolder.Find(), Console.Error.WriteLine).GetNormalMaxStage() - GameTables.FIRST_STAGE + 1;
}
