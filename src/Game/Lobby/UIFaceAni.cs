namespace Game.Lobby;

/// <summary>A helper who looks over the play button. His clips may lead into the next stage, if the lobby lets him.</summary>
public sealed class UIFaceAni : UISpriteAniEvent
{
    public UIWindowLobby mLobby = null!;

    /// <summary>Whether he starts stages by himself.</summary>
    public bool mIsShow;

    /// <summary>The player has turned a stage down.</summary>
    public static void OnStageSelectDisable()
    {
        if (App.Current.ServiceOrNone<UIFaceAni>().Live is { mIsShow: true, Node.ActiveInTree: true } face)
            face.OnStageClickAniStart();
    }

    public void OnStageClickAniStart() => mLobby.OnBestStage();

    public void OnStageShow()
    {
        UIUtils.SetClickLock(false);
        if (mIsShow)
            mLobby.OnBestStage();
    }

    protected override void OnCreated() => App.Provide(this);
}
