/*
 * Shows the chosen pieces and turns them into a helper. OnSynth sends the request, GachaCallBack
 * opens a window for what came, and closing that window leads to SynthEndRefresh; a watched advert
 * ends there as well. SynthEndRefresh reads the stock again, writes it into the entry, tells the
 * list through mSynthCallBack and draws this view anew.
 */
namespace Game.Characters;

/// <summary>The chosen pieces, which make a helper once there are enough.</summary>
public sealed class UIInvenInfoPiece : UIInvenInfoBase
{
    private const int TEXT_TOO_FEW = 11000274;
    private const int TEXT_NO_ADVERT = 1019044;

    /// <summary>Pieces that nothing can be made of.</summary>
    private const short OF_NOTHING = 3;

    public Sprite mCharIcon = null!;

    /// <summary>Lie over the buttons while there are too few.</summary>
    public Node[] mDisable = [];

    /// <summary>Tells the chances, which some countries want to be told here, too.</summary>
    public Node mSpriteButton = null!;

    /// <summary>The button as long as it stands by itself.</summary>
    public Node mAlone = null!;

    /// <summary>The same beside one for an advert, which brings more of the pieces that can become anybody.</summary>
    public Node mAdViewButton = null!;

    private Action? mSynthCallBack;
    /// <summary>
    /// The caller's own object and not a copy: what SynthEndRefresh writes into it is also seen by
    /// whoever handed it over.
    /// </summary>
    private UIWindowInven.PiecesUI mPieces = new();

    private bool IsMystery => mPieces.mIndex == (int)GoodsType.MysteryPiece;

    /// <summary>
    /// Needs ContentsConf to be loaded; there is no fallback here.
    /// </summary>
    private static int Required => GameTableManager.Instance.ContentsConf!.charSynthRequire;

    public override void Setinfo(Inventory? entry, Action? actionCallBack)
    {
        // Without an entry of pieces a blank one is shown. Its index 0 leaves the name empty.
        mPieces = entry as UIWindowInven.PiecesUI ?? new UIWindowInven.PiecesUI();
        mSynthCallBack = actionCallBack;
        SetProgress(mPieces.mQuantity, Required);
        mCharName.Text = mPieces.mIndex == 0 ? "" : GameTableManager.GetText(mPieces.mTable.name);
        mCharIcon.SetSprite(GameTableManager.GetNullableData<PieceTable>(mPieces.mIndex)?.imgTop);
        mCharIcon.Tint = mPieces.mIsHave ? Color.White : UIUtils.mFaceNotHereYet;
        // If 50 are required, 49 keep the covers on and 50 take them off. OnSynth draws the line
        // at the same place.
        Array.ForEach(mDisable, cover => cover.Active = mPieces.mQuantity < Required);
        mSpriteButton.Active = UITermsOfServicePopup.IsKor();
        mAdViewButton.Active = IsMystery && AdManager.Instance.GetRewardAdRemainCount(AdApiType.CHAR_PIECE) > 0;
        // Exactly one of the two buttons is shown, so this has to follow the choice above.
        mAlone.Active = !mAdViewButton.Active;
    }

    public void OnSynth()
    {
        // Tested again on the click, so too few pieces bring a message and no request.
        if (mPieces.mQuantity < Required)
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, GameTableManager.GetText(TEXT_TOO_FEW), null);
        else if (GameTableManager.GetNullableData<PieceTable>(mPieces.mIndex) is { targetType: not OF_NOTHING } row)
            WebManager.Instance.RequestCharSummonsSend(row, GachaCallBack);
    }

    public void OnGachaProbability() => UIManager.Instance.OpenModalWindow<UIGachaProbabilityPopup>();

    public void OnShowAd()
    {
        if (IsMystery)
            AdManager.Instance.ShowRewardedAd(AdApiType.CHAR_PIECE, OnRewardedAdCallBack);
    }

    private void OnRewardedAdCallBack()
    {
        if (AdManager.Instance.GetAdRecord(AdApiType.CHAR_PIECE) is not { } record)
            return;
        // Sends the number of this viewing, counted from 1: after two used ones it is 3.
        WebManager.Instance.RequestAdPieceDone((short)(record.mUsedCount + 1), reply =>
        {
            // Success refreshes the stock and a refusal shows a toast, but NO_REPLY passes without
            // a word from here.
            if (reply.success)
            {
                AttributionManager.Instance.SendEvent("ad_unknown_1");
                SynthEndRefresh();
            }
            else if (reply.code != RSCallBackData.NO_REPLY)
            {
                UIWindowToast.Open(GameTableManager.GetText(TEXT_NO_ADVERT), 1);
            }
        });
    }

    private void GachaCallBack(RSCallBackData reply)
    {
        // Nothing is refreshed after a failure, so the shown count stays.
        if (!reply.success)
        {
            UIUtils.WebErrPopup(reply.code);
            return;
        }
        // A missing body counts as empty. Each window gets SynthEndRefresh for its closing, so
        // several things can refresh several times, which does no harm as the stock is read anew
        // each time. For a helper who isn't in the bag, CreateGachaResult opens nothing and
        // refreshes at once.
        foreach (RewardItem item in (reply.body as RSCharSummonsPacketBody)?.received ?? [])
        {
            if (UIUtils.GetItemType(item.itemId) == ItemType.Character)
                UIUtils.CreateGachaResult(item.itemId, gacha: 0, SynthEndRefresh);
            else if (UIUtils.GetItemType(item.itemId) != ItemType.CharacterPieces)
                UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(new UIRewardPopUpData { mRewards = [item], mCloseCallback = SynthEndRefresh });
        }
    }

    private void SynthEndRefresh()
    {
        // Pieces that are no longer in the bag count as 0 and lose their badge.
        Pieces? left = InventoryManager.Instance.GetInventoryInfo<Pieces>(ItemType.CharacterPieces, mPieces.mIndex);
        (mPieces.mBadge, mPieces.mQuantity) = (left?.mBadge ?? false, left?.mCount ?? 0);
        // Only ever turns true: pieces once owned keep their bright picture after the last is used
        // up.
        mPieces.mIsHave |= mPieces.mQuantity > 0;
        // The list hears of it first, then this view redraws from the same entry.
        mSynthCallBack?.Invoke();
        Setinfo(mPieces, mSynthCallBack);
    }
}
