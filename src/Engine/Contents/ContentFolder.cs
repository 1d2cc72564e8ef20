namespace Engine.Contents;

/// <summary>Finds what the content build made.</summary>
public static class ContentFolder
{
    /// <summary>Beside the program when it was shipped, else in the build output of the house around it.</summary>
    public static string Find()
    {
        string beside = Path.Combine(AppContext.BaseDirectory, "content");
        for (string? folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
        {
            string built = Path.Combine(folder, "artifacts", "content");
            if (File.Exists(Path.Combine(built, Assets.MOUNTS)))
                return built;
        }
        return beside;
    }
}
