namespace Game.Shell;

/// <summary>What is said of a scene when the game changes to it. The scene itself reads only which template it has.</summary>
public class StageData
{
    /// <summary>The stage that is to be played, which <see cref="PuzzleStageManager"/> knows by then; 1 for other scenes.</summary>
    public short index = 1;
    public StageModeType mode;
    public string sceneBgm = "";

    /// <summary>The scene template to load; "none" keeps what is there.</summary>
    public string sceneName = "none";
}
