namespace Game.Shell;

/// <summary>What a change of scene carries into the new one.</summary>
public class StageData
{
    /// <summary>The stage, for the stage scene.</summary>
    public short index = 1;
    public StageModeType mode;
    public string sceneBgm = "";

    /// <summary>The scene template to load; "none" keeps what is there.</summary>
    public string sceneName = "none";
}
