/*
 * Copies the sources that the stages are read from into a temporary folder, renames one stage on
 * the way, and expects the reader to notice that its name no longer matches the English text.
 */
using Content;
using Content.Stages;

namespace Tests.Content.Stages;

public sealed class StageFilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("stages-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AStageIsCalledAsPlayersReadIt()
    {
        string sources = ContentPlaces.Find().Sources;
        foreach (string name in (string[])["stages/stages.txt", "stages/codes.csv", "stages/names.csv", "tables/block.csv", "texts/text_en.csv"])
        {
            string copy = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // The bars limit the change to the head of the stage, so the text table keeps "Anchor
            // Up". If the real stage gets another name, nothing is replaced here and the test
            // fails for want of an exception.
            File.WriteAllText(copy, File.ReadAllText(Path.Combine(sources, name)).Replace("| Anchor Up |", "| Anchor Down |"));
        }

        var error = Assert.Throws<ContentException>(() => StageFiles.Read(folder));

        // The message begins with a place that depends on the temporary folder, so just its end is
        // compared.
        Assert.EndsWith(": stage 12 is called \"Anchor Down\", but in text_en.csv \"Anchor Up\" (3000012)", error.Message);
    }
}
