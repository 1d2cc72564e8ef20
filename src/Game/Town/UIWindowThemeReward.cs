namespace Game.Town;

/// <summary>Tells who wants to move into a whole floor. What it means for him is seen once this closes.</summary>
[Window(30038)]
public sealed class UIWindowThemeReward : UINoticeWindow
{
    [TextId] private const int TEXT_NEWCOMER = 4800912;
    [TextId] private const int TEXT_COME_IN = 4800917;
    [TextId] private const int TEXT_FRIEND = 4800918;
    [TextId] private const int TEXT_HELLO = 4800005;
    private const string AGAINST_THE_LIGHT = "_shape";

    /// <summary>The helper; somebody new stands against the light.</summary>
    public Sprite mSpriteReward = null!;
    public UICustomLabel mLabelTitle = null!;
    public UICustomLabel mLabelHello = null!;
    public Sprite mSkillIcon = null!;
    public Sprite mSkillSlot = null!;
    public Label mLabelRewardName = null!;
    public Label mLabelSkill = null!;

    private Info? mInfo;

    /// <param name="charId">The helper.</param>
    /// <param name="gift">What came with him: himself, as he is now, or something in his place when he can't learn any more.</param>
    public sealed record Info(int charId, RewardItem gift = default) : IUIInfoData
    {
        /// <summary>Whether the player had him before.</summary>
        public bool IsKnown => gift.replaced != 0 || (gift.itemId == charId && (gift.lv > 1 || gift.exp > 0));
    }

    public override void SetInfo(IUIInfoData? data)
    {
        mInfo = data as Info;
        bool isKnown = mInfo is { IsKnown: true };
        mLabelTitle.mStringKey = isKnown ? TEXT_FRIEND : TEXT_NEWCOMER;
        mLabelHello.mStringKey = isKnown ? TEXT_HELLO : TEXT_COME_IN;
        if (mInfo != null && GameTableManager.GetNullableData<CharacterTable>(mInfo.charId) is { } helper)
        {
            mSpriteReward.Image = isKnown ? helper.standPath ?? "" : helper.standPath + AGAINST_THE_LIGHT;
            mLabelRewardName.Text = GameTableManager.GetText(helper.name);
            UIUtils.SetSkillSlotColor(SkillExtensions.GetChargingColor(helper), mSkillSlot);
            if (GameTableManager.GetNullableData<SkillTable>(helper.skill) is { } skill)
            {
                mSkillIcon.Image = skill.icon;
                mLabelSkill.Text = GameTableManager.GetText(skill.name);
            }
        }
        base.SetInfo(data);
    }

    public override void Close()
    {
        if (mIsClose)
            return;
        if (mInfo is { gift: { replaced: not 0 } instead })
            UIUtils.ShowRewardPopup([instead]);
        else if (mInfo != null)
            UIUtils.CreateGachaResult(mInfo.charId, gacha: 0, closeCallback: null);
        base.Close();
    }

    public override bool IsKeyEscapeExcute() => true;
}
