using Game.Town.Tower;

namespace Game.Town;

/// <summary>A visit to the town of another player. The player's own waits behind it.</summary>
[Window(30092)]
public sealed class UIWindowUserTown : UIClosableWindow
{
    private const float FADE_OUT_TIME = 0.2f;
    private const float DARK_TIME = 0.5f;

    public Label mUserNameLabel = null!;

    /// <summary>The helper who stands for whoever lives there.</summary>
    public Sprite mHostIcon = null!;

    public UIScrollHint mObjScrollArrow = null!;

    private bool isThere;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        if (data is not UIUserInfoPopup.Info visited)
            return;
        isThere = true;
        LobbyBGManager.Instance.GoToOtherTown([.. visited.floors]);
        mUserNameLabel.Text = visited.name;
        mHostIcon.SetSprite(GameTableManager.GetNullableData<ItemTable>(visited.avatar)?.icon);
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
