namespace Tests;

/// <summary>A test with a folder of its own, which goes with it.</summary>
public abstract class FolderTest : AppTest
{
    protected readonly string folder = Directory.CreateTempSubdirectory("test-").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
