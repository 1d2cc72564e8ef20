using Game.Town.Tower;

namespace Game.Town;

/// <summary>Whose town is visited, and what its floors are furnished with, the lowest first.</summary>
public sealed record UserTownData(string name, int[]? floors) : IUIInfoData;

/// <summary>A visit to the town of another player. The player's own waits behind it.</summary>
[Window(30092)]
public sealed class UIWindowUserTown : UIClosableWindow
{
    private const float FADE_IN_TIME = 0.4f;
    private const float FADE_OUT_TIME = 0.2f;
    private const float DARK_TIME = 0.5f;

    public Label mUserNameLabel = null!;

    public UIScrollHint mObjScrollArrow = null!;

    private bool isThere;

    /// <summary>Goes to a town from the lobby, by way of the dark.</summary>
    public static void Visit(UserTownData town)
    {
        if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene)
            UIFade.FadeInOut(() => UIManager.Instance.HistorySaveAndOpenWindow<UIWindowUserTown>(town), FADE_IN_TIME, 0, DARK_TIME);
    }

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        if (data is not UserTownData visited)
            return;
        isThere = true;
        LobbyBGManager.Instance.GoToOtherTown([.. visited.floors ?? []]);
        mUserNameLabel.Text = visited.name;
        mObjScrollArrow.Invite();
    }

    public override void OnClose() => UIFade.FadeInOut(Close, FADE_OUT_TIME, 0, DARK_TIME);

    /// <summary>Brings the player home, to the windows that he had left.</summary>
    public override void Close()
    {
        base.Close();
        if (!isThere)
            return;
        isThere = false;
        LobbyBGManager.Instance.ReturnFromOtherTown();
        UIManager.Instance.LoadHistoryWithoutFadeInOut();
    }

    public override bool IsKeyEscapeExcute() => true;
}
