using Game.Tools;
using Tests.Game.Net;

namespace Tests.Game.Events;

/// <summary>The window of an event, with a server that says what the test wants.</summary>
public abstract class EventWindowTest : ServerTest
{
    protected const long NOW = 1_767_800_000;

    protected EventWindowTest()
    {
        LoadedGame.Prepare();
        UserManager.Instance.SetServerTime(NOW);
    }

    /// <summary>What the last toast says.</summary>
    protected static string? Toast => Open<UIWindowToast>()?.Node.GetAll<Label>().First().Text;

    private protected EventMasterData Plan { get; private set; } = new();

    protected EventData Own => UserManager.Instance.GetEventData(Plan.id)!;

    /// <param name="data">The lists of the player's record between bars. T is a time yet to come.</param>
    private protected T Show<T>(LimitedEvent kind, string data, int param1 = 0, int param2 = 0) where T : UIEventBasePopup
    {
        Plan = new EventMasterData { name = $"{kind}", id = 7, begin = 1, end = NOW + 1000, param1 = param1, param2 = param2 };
        UserManager.Instance.mArrayEventMasterData = [Plan];
        UserManager.Instance.SetEventAllData([new EventData { name = Plan.name, id = Plan.id, data = Read(data) }]);
        T popup = UIManager.Instance.OpenModalWindow<T>()!;
        popup.SetEventData(Plan, Own);
        app.StepFor(1);
        return popup;
    }

    internal static List<List<long>> Read(string data) =>
    [
        .. data.Replace("T", $"{NOW + 100}").Split('|').Select(list => list.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(long.Parse).ToList()),
    ];
}
