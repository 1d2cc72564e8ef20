/*
 * Sends typed lines through the shared ConsoleManager and looks for an expected fragment in each
 * reply, after preparing the game and registering the lobby and stage commands.
 */
using Game.Tools;
using Workshop.Console;

namespace Tests.Workshop;

public sealed class ConsoleTests : AppTest
{
    /// <summary>
    /// {0} is filled with MainRoad.Length, so 0, 9999 and a non-number must all answer with the
    /// allowed range.
    /// </summary>
    [Theory]
    [InlineData("스테이지레벨 0", "[0 ~ {0}]")]
    [InlineData("스테이지레벨 9999", "[0 ~ {0}]")]
    [InlineData("스테이지레벨 탑", "[0 ~ {0}]")]
    [InlineData("스테이지레벨 100", "[100]로 변경됨")]
    [InlineData("스테이지레벨", "[레벨<필수>]")]
    [InlineData("턴카운트상태 0", "비활성시킵니다")]
    [InlineData("턴카운트상태 on", "상태를 활성시킵니다")]
    [InlineData("도움말 턴카운트상태", "0:비활성 상태")]
    [InlineData("도움말", "콘솔정리")]
    [InlineData("없는명령", "없는명령")]
    [InlineData("help", "도움말 : ")]
    public void EachCommandSaysWhatCameOfIt(string typed, string reply)
    {
        LoadedGame.Prepare();
        LobbySceneConsole.RegisterCommands();
        StageSceneConsole.RegisterCommands();
        Assert.Contains(string.Format(reply, MainRoad.Length), ConsoleManager.Instance.Commands.Run(typed));
    }
}
