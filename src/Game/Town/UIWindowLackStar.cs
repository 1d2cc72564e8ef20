namespace Game.Town;

/// <summary>There are too few stars for a repair. Stages bring some.</summary>
[Window(30028)]
public sealed class UIWindowLackStar : UIClosableWindow
{
    private const int TEXT_COUNT = 4800914;
    private const int TEXT_ALL_STARS = 1011042;

    /// <summary>The tab of the star map.</summary>
    private const int MISSING_STARS = 1;

    // The row of stars is bent, and so many have room in their full size.
    private const float GAP = 166;
    private const float DROP = 30;
    private const float TILT = 8;
    private const float ROOM = 3;

    public Label mCount = null!;

    /// <summary>Holds as many places as the repair costs, and the stars that are there.</summary>
    public Node mRow = null!;
    public Node[] mPlaces = [];
    public Node[] mStars = [];

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        LobbyBGManager town = LobbyBGManager.Instance;
        (int have, int need) = (town.mStar, town.GetCurStepStarCost());
        mCount.Text = UIUtils.StringFormat(TEXT_COUNT, have, need);
        mRow.Scale = new Vector2(Math.Min(1, ROOM / need));
        for (int i = 0; i < mStars.Length; i++)
        {
            (mPlaces[i].Active, mStars[i].Active) = (i < need, i < have);
            float aside = i - (need - 1) / 2f;
            mPlaces[i].Position = new Vector2(GAP * aside, -DROP * aside * aside);
            mPlaces[i].Rotation = -TILT * aside;
        }
    }

    /// <summary>Leads to the next stage, or to those that still have stars to give.</summary>
    public void OnCollectStarClick()
    {
        Close();
        UserManager user = UserManager.Instance;
        user.GetBestStageInfo(out StageModeType road, out _);
        bool areStarsLeft = user.GetClearStageList().Values.Any(stage => stage.mGrade < StagePay.ALL_STARS);
        if (road != StageModeType.Normal && !areStarsLeft)
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_ALL_STARS);
        else if (road == StageModeType.Normal)
            UIEvent.Invoke<EventStageReady>();
        else
            UIWindowLobby.mInst?.OpenStarMap(MISSING_STARS);
    }

    public override bool IsKeyEscapeExcute() => true;
}
