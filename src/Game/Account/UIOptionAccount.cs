/*
 * Shows the player's profile and sound switches, and passes each change on to the manager that
 * keeps it. UIOptionPopup calls ShowPage when a tab is chosen and OnCloseProcess before it closes.
 * Both save the memo if the page was visible, so it isn't sent at every keystroke. Name changes go
 * through WhenConnected, and the name and face are read again from UserManager once a change has
 * succeeded.
 */
namespace Game.Account;

/// <summary>Who the player is here: his name, his face, a word about him, and what he hears.</summary>
public sealed partial class UIOptionAccount : UIOptionPageBase
{
    private const int TEXT_PLAYER_ID = 1000066;
    private const int TEXT_VERSION = 1000140;
    private const int TEXT_WORD_REFUSED = 1021117;

    public Toggle? mSound;
    public Toggle? mMusic;
    public Toggle? mVibrate;

    /// <summary>The next name is free.</summary>
    public Node? mNickNameBadge;
    public Label? mLabelNickName;

    [Required]
    public TextInput? mInputMemo;
    public Label? mUserID;
    public Label? mVersion;

    /// <summary>The helper whose face the player wears.</summary>
    public Node? mAvatar;
    public Sprite? mAvatarIcon;
    public Sprite? mAvatarSlot;

    /// <summary>
    /// Null until ShowPage first runs, so the other methods check it before use.
    /// </summary>
    private UIOptionPopup? mOption;

    /// <summary>The last text without a filtered word.</summary>
    private string mPrevUserMemo = "";

    private static UserManager User => UserManager.Instance;

    public override void ShowPage(UIOptionPopup option, bool isShow)
    {
        // Must come before Node.Active is set. The popup calls ShowPage on hidden pages too, and
        // only the one being left has a memo to save.
        if (Node.Active && !isShow)
            SaveMemo();
        Node.Active = isShow;
        // Set before UpdateLink_Check, which refreshes the popup's badge through it.
        mOption = option;
        if (!isShow)
            return;
        if (!option.mIsRequestedPlatformInfo)
        {
            // The popup clears this when it goes inactive, so coming back from another tab doesn't
            // ask again.
            option.mIsRequestedPlatformInfo = true;
            UpdateLink_Check(null);
        }
        mLabelNickName.SetText(User.GetUserName());
        mNickNameBadge.SetActiveSelf(User.IsNickNameChangeFree());
        mPrevUserMemo = User.GetUserMemo();
        mInputMemo!.Show(mPrevUserMemo);
        mUserID.SetText(UIUtils.StringFormat(TEXT_PLAYER_ID, User.GetUserLoginID()));
        mVersion.SetText(UIUtils.StringFormat(TEXT_VERSION, GameConfiguration.AppVersion));
        // The managers keep "mute" while the toggles show "on", hence the negation here and in the
        // handlers: a mute of true shows the toggle off.
        mSound?.Show(!SoundManager.Instance.mIsFXSoundMute);
        mMusic?.Show(!SoundManager.Instance.mIsBGMSoundMute);
        mVibrate?.Show(VibrationManager.Instance.IsVibrate);
        ShowAvatar();
    }

    public override void OnCloseProcess()
    {
        if (Node.Active)
            SaveMemo();
    }

    public void OnEffectSound() => SoundManager.Instance.SetEffectSoundMute(!mSound!.On);
    public void OnBGMSound() => SoundManager.Instance.SetBGMMute(!mMusic!.On);
    public void OnVibration() => VibrationManager.Instance.SetVibrate(mVibrate!.On);

    public void OnChangeNickName() => WhenConnected(() =>
        UIManager.Instance.OpenModalWindow<UINicknamePopup>()?.SetChangeNickNameCallBack(() =>
        {
            // A badge that is already hidden is left alone. A visible one goes when no free change
            // remains, and the popup's own badge follows.
            if (mNickNameBadge is { Active: true } badge)
            {
                badge.Active = User.IsNickNameChangeFree();
                mOption?.BadgetRefresh();
            }
            mLabelNickName.SetText(User.GetUserName());
        }));

    public void OnChanageMemo()
    {
        // A filtered word puts the whole field back, not just that word. If "hello" was accepted
        // and the next text holds such a word, "hello" returns.
        if (GameTableManager.Instance.ContainsFilter(mInputMemo!.Text, out string word))
        {
            mInputMemo.Show(mPrevUserMemo);
            UIWindowToast.Open($"{GameTableManager.GetText(TEXT_WORD_REFUSED)}({word})", 1);
        }
        else
        {
            mPrevUserMemo = mInputMemo.Text;
        }
    }

    public void OnChangeUserAvatar() =>
        UIManager.Instance.OpenModalWindow<UIWindowCharacterList>()?.SetInfo(OnUserAvatarCallback, closeCallBack: null, IsShowSortButton: false);

    /// <summary>
    /// The id is sent as a short and must fit its range. The face changes only after the server
    /// accepts it; on another code the old one stays.
    /// </summary>
    public void OnUserAvatarCallback(int charId) => WebManager.Instance.RequestUserAvatar((short)charId, reply =>
    {
        if (reply.code == 0)
            ShowAvatar();
    });

    private void SaveMemo()
    {
        // Nothing is sent in local mode or when the memo equals the stored one. The reply isn't
        // looked at.
        if (!LocalModeManager.IsLocal && mInputMemo!.Text != User.GetUserMemo())
            WebManager.Instance.RequestUserMemo(mInputMemo.Text, null);
    }

    private void ShowAvatar()
    {
        short index = User.GetAvatar();
        // A helper that isn't in the inventory hides the whole avatar, and no icon is set.
        bool isKnown = User.GetInventoryItem(ItemType.Character, index) != null;
        mAvatar.SetActiveSelf(isKnown);
        if (isKnown)
            UIUtils.SetAvatarIcon(index, mAvatarIcon, mAvatarSlot);
    }
}
