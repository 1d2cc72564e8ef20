namespace Game.Simulation;

// The settings of the simulator, kept from one run of the tool to the next.
public sealed partial class PuzzleSimulator
{
    private const string FOLDER = "Editor/Resources/Simulator";
    private const string NAME = "simulator";

    public string SettingsFolder { get; set; } = ResourceUtils.ToRootPath(FOLDER);

    private string TaskPath => $"{SettingsFolder}/{NAME}_task.json";
    private string ConfigPath => $"{SettingsFolder}/{NAME}_conf.json";

    public void OnSerialize()
    {
        FileUtils.SaveJsonFile(TaskPath, mPSimulateTasks);
        FileUtils.SaveJsonFile(ConfigPath, CurrentConfig);
    }

    /// <summary>A file that is missing or broken leaves everything as it is.</summary>
    public void OnDeserialize()
    {
        mPSimulateTasks = Load(TaskPath, mPSimulateTasks);
        CurrentConfig = Load(ConfigPath, CurrentConfig);
    }

    private static T Load<T>(string path, T otherwise)
    {
        if (!File.Exists(path))
            return otherwise;
        try
        {
            return FileUtils.LoadJsonFile<T>(path, bundle: false);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error("The settings of the simulator can't be read", error);
            return otherwise;
        }
    }
}
