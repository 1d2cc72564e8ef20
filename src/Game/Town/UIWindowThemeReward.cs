namespace Game.Town;

/// <summary>Tells who wants to move into a whole floor. He is met as all helpers are, once this closes.</summary>
[Window(30038)]
public sealed class UIWindowThemeReward : UIClosableWindow
{
    private const string AGAINST_THE_LIGHT = "_shape";

    /// <summary>The helper, against the light.</summary>
    public Sprite mSpriteReward = null!;
    public Sprite mSkillIcon = null!;
    public Sprite mSkillSlot = null!;
    public Label mLabelRewardName = null!;
    public Label mLabelSkill = null!;

    private Info? mInfo;

    public sealed record Info(int charId) : IUIInfoData;

    public override void SetInfo(IUIInfoData? data)
    {
        mInfo = data as Info;
        if (mInfo != null && GameTableManager.GetNullableData<CharacterTable>(mInfo.charId) is { } helper)
        {
            mSpriteReward.Image = helper.standPath + AGAINST_THE_LIGHT;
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
        if (mInfo != null)
            UIUtils.CreateGachaResult(mInfo.charId, gacha: 0, closeCallback: null);
        base.Close();
    }

    public override bool IsKeyEscapeExcute() => true;
}
