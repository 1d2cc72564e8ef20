namespace Game.Town;

/// <summary>There are too few stars for a repair. Stages bring some.</summary>
[Window(30028)]
public sealed class UIWindowLackStar : UIBaseWindow
{
    private const int TEXT_COUNT = 4800914;
    private const int TEXT_ALL_STARS = 1011042;
    private const int ALL_STARS = 3;

    public Label mCount = null!;

    /// <summary>They light up for the stars that are there.</summary>
    public Node[] mStars = [];

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        LobbyBGManager town = LobbyBGManager.Instance;
        (int have, int need) = (town.mStar, town.GetCurStepStarCost());
        mCount.Text = UIUtils.StringFormat(TEXT_COUNT, have, need);
        for (int i = 0; i < mStars.Length; i++)
            mStars[i].Active = i < have;
    }

    /// <summary>Leads to the next stage, or to those that still have stars to give.</summary>
    public void OnCollectStarClick()
    {
        Close();
        UserManager user = UserManager.Instance;
        user.GetBestStageInfo(out StageModeType road, out _);
        if (road == StageModeType.Normal)
            UIEvent.Invoke<EventStageReady>();
        else
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_ALL_STARS);
    }

    public override bool OnKeyEscapeExcute()
    {
        Close();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;
}
