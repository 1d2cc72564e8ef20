namespace Game.Town;

// Repairs: what the next one costs, how it is bought, and what a whole floor brings.
public sealed partial class LobbyBGManager
{
    private const int REWARDS_FROM = 1000;
    private const short STARS_OF_LESSON = 3;

    /// <summary>The floor whose furniture has just brought its gift; -1 for none.</summary>
    private int mNewRewardThemeIDX = -1;

    /// <summary>What furniture brought last.</summary>
    public RewardItem ThemeGift { get; private set; }

    /// <summary>Stars as the player sees them.</summary>
    public short mStar { get; private set; }

    /// <summary>The player's stars while a lesson shows others.</summary>
    private short? ownStars;

    /// <summary>Stars that are left once the repair on show is paid.</summary>
    public short mStar_Reserved { get; private set; }

    /// <summary>The floor and the repair that are being shown; -1 for none.</summary>
    public int mFloorIDX_Reserved { get; private set; } = -1;
    public int mClearedStep { get; private set; } = -1;

    public bool IsDirectingBuyStep => mFloorIDX_Reserved >= 0;
    public bool IsExpandableFloor => mListThemeId.Count < MaxFloor && mStep == mMaxStep;
    public bool IsExpandingFloor => SelectedFloorIDX_ToChange == mCurMaxFloor && IsExpandableFloor;
    public bool IsAbleBuyStep => !IsExpandableFloor && mStep < mMaxStep;

    public void SetStar(short star, bool isReserve)
    {
        if (isReserve)
        {
            mStar_Reserved = star;
            return;
        }
        mStar = star;
        // Stars that come while a repair is shown mustn't be lost with its end.
        if (IsDirectingBuyStep)
            mStar_Reserved = star;
        UIEvent.Invoke<EventGoodsChange>();
    }

    /// <summary>A star of the price has left the bar of goods.</summary>
    public void ShowPaidStar()
    {
        // Whoever skips the flight has seen all of them go.
        if (mStar <= mStar_Reserved)
            return;
        mStar--;
        UIEvent.Invoke<EventGoodsChange>();
    }

    public bool GetCurStepTable(out FloorStepTable? row) =>
        GameTableManager.Instance.GetFloorStepTable(mCurMaxFloorThemeID, mStep + 1, out row);

    public bool GetCurStepStarCostTable(out StarCostTable? row) =>
        GameTableManager.Instance.GetStarCostTable(mCurMaxFloor, mStep + 1, out row);

    public short GetCurStepStarCost() => GetCurStepStarCostTable(out StarCostTable? row) ? row!.Value.starCost : (short)0;

    /// <summary>The picture of the next repair.</summary>
    public Node? GetCurStepImgObj() => View?.GetCurStepImgObj();

    /// <summary>Whether the next repair can be paid, by what is shown or by what will be left.</summary>
    public bool IsEnoughToUseStar(bool isCheckNext) =>
        GetCurStepStarCostTable(out StarCostTable? row) && (isCheckNext ? mStar_Reserved : mStar) >= row!.Value.starCost;

    public void OnClickCurFloor() => View?.OnClickCurStep();
    public void OnClickBuyStep() => View?.OnClickBuyStep();

    /// <param name="floor">From 1. The one above the top begins with step 0.</param>
    public void RequestFloorBuyStep(short floor, int theme, short step, Action<RSCallBackData> callback)
    {
        if (!IsTest)
        {
            WebManager.Instance.RequestFloorBuyStep(floor, theme, step, callback);
            return;
        }
        int[] rewards = [.. mListReceivedThemeReward.Union([theme])];
        short price = step > 0 ? GetCurStepStarCost() : (short)0;
        if (price > mStar)
        {
            UIManager.Instance.OpenModalWindow<UIWindowLackStar>();
            callback(new RSCallBackData((int)ResponseError.STAR_NOTENOUGH, success: false));
            return;
        }
        CheckNewRewardsOnStep(rewards);
        callback(new RSCallBackData(0, success: true, new RSFloorBuyStepPacketBody { star = (short)(mStar - price), rewards = rewards }));
    }

    /// <summary>A repair is paid. The town shows it, and only then the stars are gone.</summary>
    public void SetStep(int step, short star, bool isSetLocalData)
    {
        if (step == ownStep)
            return;
        // Whoever buys faster than the town can show has seen enough of the one before.
        Settle();
        (mStar_Reserved, ownStep) = (star, (short)step);
        if (step == mMaxStep)
        {
            if (ownFloors.Count >= MaxFloor)
                UIEvent.Invoke<EventFloorBtn>();
            SetSubMissionToday();
        }
        (mClearedStep, mFloorIDX_Reserved) = (step, mCurMaxFloorIndex);
        if (isSetLocalData)
            UpdateLocalFloor();
        if (View is { } view)
            view.DirectBuyStep(mFloorIDX_Reserved, step);
        else
            OnFinishedDirectBuyStep();
    }

    /// <summary>Settles the repair on show. It may be called from several ends; only the first counts.</summary>
    public void OnFinishedDirectBuyStep()
    {
        if (Settle())
            CheckAutoBuyContinue();
    }

    /// <summary>Takes note of the gifts for furniture when a repair makes the floor whole.</summary>
    public void CheckNewRewardsOnStep(int[] rewards)
    {
        if (mStep + 1 == mMaxStep)
            UpdateRewardThemes(rewards);
    }

    public void UpdateRewardThemes(int[] rewards)
    {
        mNewRewardThemeIDX = rewards.Except(mListReceivedThemeReward).Any() ? mCurFloorIDX : -1;
        Fill(mListReceivedThemeReward, rewards);
    }

    public void NoteThemeGift(RewardItem[] received)
    {
        if (received is [var gift, ..])
            ThemeGift = gift;
    }

    public bool IsReceivedThemeReward(int themeID) => mListReceivedThemeReward.Contains(themeID);

    public void CheckThemeComplete(bool isComplete)
    {
        bool isReward = mNewRewardThemeIDX >= 0;
        if (isReward)
            AttributionManager.Instance.SendEvent("floor_complete");
        ShowThemeComplete(isComplete || isReward, isReward);
    }

    /// <summary>Whether the open floor is whole and still has a gift to take.</summary>
    public bool IsShowRewardFloor()
    {
        int floor = mCurFloorIDX + 1;
        return IsWhole(mCurFloorIDX) && !mListReceivedFloor.Contains(floor)
            && GameTableManager.GetNullableData<FloorRewardTable>(REWARDS_FROM + floor) is not { rewardId: 0 };
    }

    /// <summary>The floor, from 1, whose gift will be this; 0 for none.</summary>
    public int FindFloorThatGives(int item) => GameTableManager.Instance.Rows<FloorRewardTable>()
        .Where(gift => gift.rewardId == item)
        .Select(gift => gift.index - REWARDS_FROM)
        .FirstOrDefault(floor => !mListReceivedFloor.Contains(floor));

    /// <param name="floor">From 1.</param>
    public void SetReceivedFloorReward(int floor)
    {
        if (mListReceivedFloor.Contains(floor))
            return;
        mListReceivedFloor.Add(floor);
        UpdateLocalFloor();
    }

    /// <summary>Whether the town still has its first lesson to give.</summary>
    public bool CanLobbyBgTutorialStep() => UserManager.Instance.GetBestStageNormalNum() == 1;

    /// <summary>For the first lesson: one floor that lacks a single repair, and the stars for it once the player has won some.</summary>
    public void SetTutorialData()
    {
        if (!CanLobbyBgTutorialStep())
        {
            ownStars ??= mStar;
            SetStar(STARS_OF_LESSON, isReserve: false);
        }
        ShowLesson(mMaxStep - 1);
    }

    /// <summary>The same floor when it is whole.</summary>
    public void SetTutorial4Data() => ShowLesson(mMaxStep);

    /// <summary>Puts the player's own town back after a lesson.</summary>
    public void ReturnFormTutorialLobbyBG()
    {
        short stars = ownStars ?? mStar;
        AllDataWrapping();
        SetStar(stars, isReserve: false);
        if (GetGameSpecificationType() == GameSpecification_Type.Low)
            mLastShowLobbyFloor = mCurMaxFloorIndex;
        View?.RefreshAll(focusMaxTheme: false, bOtherTheme: true);
        // Whoever began with this lesson hasn't seen a price yet.
        View?.ShowBuyObject(isShown: true);
        View?.UpdateCurUI();
    }

    public void SetAddHaveTheme()
    {
        foreach (int theme in ownFloors.Skip(1).ToArray())
            AddHaveTheme(theme);
    }

    private bool Settle()
    {
        if (!IsDirectingBuyStep)
            return false;
        // No floor follows the last one, but it is no less of a feast.
        bool isWhole = mClearedStep == mMaxStep;
        int floor = mFloorIDX_Reserved;
        (mFloorIDX_Reserved, mClearedStep) = (-1, -1);
        SetStar(mStar_Reserved, isReserve: false);
        if (View is { Node.ActiveInTree: true } view)
        {
            view.UpdateFloor(floor);
            if (isWhole)
            {
                UIEvent.Invoke<EventFloorBtn>();
                CheckThemeComplete(isComplete: true);
            }
        }
        UIEvent.Invoke<EventFloorDirectStepFinish>();
        return true;
    }

    private void ShowLesson(int step)
    {
        ownStep = (short)step;
        ownFloors.RemoveRange(Math.Min(1, ownFloors.Count), Math.Max(0, ownFloors.Count - 1));
        SetCurMaxFloor(1);
        SetCurFloorIDX(0);
        View?.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
        UIEvent.Invoke<EventGoodsChange>();
    }

    private void ShowThemeComplete(bool isComplete, bool isReward)
    {
        View?.ZoomMinScale();
        ShowThemeDirecting(mCurFloorIDX, isComplete, isReward);
        mNewRewardThemeIDX = -1;
    }

    /// <summary>A floor is whole, or newly furnished: that is a feast.</summary>
    private static void ShowThemeDirecting(int themeIDX, bool isComplete, bool isReward) =>
        UIManager.Instance.OpenModalWindow<UIWindowThemeComplete>(new UIWindowThemeComplete.Info(isComplete, isReward, themeIDX));

    /// <summary>Takes the town as the server knows it.</summary>
    public void AskForTown() => WebManager.Instance.RequestFloorAll(reply =>
    {
        if (reply.body is RSFloorAllPacketBody town)
            WebManager.SetFloorAllData(town);
    });
}
