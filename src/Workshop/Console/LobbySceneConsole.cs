/*
 * Adds a command to the shared console and takes it away again, so that it can be typed only
 * between RegisterCommands and UnRegisterCommands. The command checks a stage number against the
 * configured last stage and then starts that stage in normal mode.
 */
namespace Workshop.Console;

/// <summary>What can be typed in the lobby.</summary>
public static class LobbySceneConsole
{
    public const string CHANGE_STAGE_LEVEL = "스테이지레벨";
    private static readonly Color Refused = Color.Parse("#ff0000");
    private static readonly Color Done = Color.Parse("#00ff00");

    private static ConsoleManager Console => ConsoleManager.Instance;

    public static void RegisterCommands()
    {
        Console.Initialize();
        Console.Commands.Register(new ConsoleCommand(
            CHANGE_STAGE_LEVEL, "현재 진행중인 스테이지 레벨을 변경한다.", "스테이지레벨 [레벨<필수>]", ChangeStageLevel));
    }

    public static void UnRegisterCommands() => Console.Commands.Unregister(CHANGE_STAGE_LEVEL);

    /// <summary>Opens the stage of a number.</summary>
    public static string ChangeStageLevel(string[] args)
    {
        if (args.Length == 0)
            return Console.Commands.Help(CHANGE_STAGE_LEVEL);
        int level = args[0].ToInt();
        // Without a configuration, 0 goes into the conversion in place of maxStageLv.
        int last = UserManager.Instance.ConvertStageNum((short)(GameTableManager.Instance.SystemConf?.maxStageLv ?? 0));
        if (level < 1 || level > last)
            return string.Format("입력 오류 : [{0} ~ {1}] 레벨 유효범위 오류\r\n", 0, last).ToColorTag(Refused)
                + Console.Commands.Help(CHANGE_STAGE_LEVEL);
        // Typed numbers count from 1, stages from FIRST_STAGE: 1 opens FIRST_STAGE itself, and 5
        // the stage four further on.
        UIWindowLobby.mInst?.GameStartCallBack(StageModeType.Normal, (short)(GameTables.FIRST_STAGE + level - 1));
        return string.Format("현재 진행중인 스테이지 레벨이 [{0}]로 변경됨.", level).ToColorTag(Done);
    }
}
