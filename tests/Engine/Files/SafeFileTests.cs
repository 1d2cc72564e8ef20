/*
 * Makes a write fail as on a full disk and checks that the old text stays and the half-made file
 * is gone. Without /dev/full the test ends early and checks nothing.
 */
namespace Tests.Engine.Files;

public sealed class SafeFileTests : FolderTest
{
    [Fact]
    public void AFullDiskLeavesTheOldFileAsItWas()
    {
        if (!File.Exists("/dev/full"))
            return;
        string path = Path.Combine(folder, "save.json");
        SafeFile.Write(path, "old");
        // The device takes nothing, as a full disk does.
        File.CreateSymbolicLink(path + ".new", "/dev/full");

        Assert.Throws<DiskFullException>(() => SafeFile.Write(path, "new"));

        Assert.Equal("old", File.ReadAllText(path));
        Assert.Equal([path], Directory.GetFiles(folder));
    }
}
