/*
 * Shows the helper's skill with its icon, keyword and a burst of effects. CreateCastingSkill fills
 * the labels and makes the effects hidden; the base class's Play then wakes the background, calls
 * Appear for the main effect, and runs the timed callbacks. The focus effect is the exception,
 * visible from the moment it is made. CreateCastingSkill therefore has to come before Play.
 */
using Game.Puzzle.Board;

namespace Game.Stage.Skills;

/// <summary>Announces a skill: the helper does his one great thing.</summary>
[Window(40001)]
public sealed class UISkillCastingWindow : UISkillEventBase
{
    public Sprite? mSkillIcon;
    public Sprite? mSkillSlotIcon;
    public Label? mKeyworadLabel;
    public int mEffectIndex = 119773;
    public float mBaseScale = 200;
    public float mBaseY = 4.66f;

    private Node? mCastEffectObject;
    private Node? mFocusEffectObject;

    /// <summary>
    /// The focus effect doesn't count: with that alone, Play ends at once and its closing returns
    /// the effect.
    /// </summary>
    protected override bool IsEmpty => mCastEffectObject == null;

    /// <param name="directing">The row of the show.</param>
    public void CreateCastingSkill(in SkillTable skill, int directing)
    {
        // A row from an earlier call means its effects may still be out, so they go back before
        // the fields are overwritten.
        if (mTable != null)
            ClearEffectList();
        mSkillIcon.SetSprite(skill.icon);
        mKeyworadLabel.SetText(GameTableManager.GetText(skill.keyword));
        // The slot takes the colour of the block that charges the skill, or the colourless look
        // when no block does.
        if (skill.GetChargingBlockData() is { } block)
            UIUtils.SetSkillSlotColor(block.color, mSkillSlotIcon);
        else
            UIUtils.SetCharcterSlotColor(BlockColor.None, mSkillSlotIcon);
        CreateFocus();
        mTable = GameTableManager.GetNullableData<SkillDirectingTable>(directing);
        if (mTable == null)
            return;
        CreateBackgroundEffectObject();
        mCastEffectObject = CreateSkillPrefab();
    }

    public override void ClearEffectList()
    {
        mFocusEffectObject?.ReturnOrDestroy();
        mCastEffectObject?.ReturnOrDestroy();
        mFocusEffectObject = mCastEffectObject = null;
        base.ClearEffectList();
    }

    protected override IEnumerator<Wait> Appear()
    {
        mCastEffectObject.SetActiveSelf(true);
        yield break;
    }

    /// <summary>Draws the eye to the middle, whatever the height of the screen.</summary>
    private void CreateFocus()
    {
        mFocusEffectObject = EffectManager.Instance.GetPoolOrInstanceObject(mEffectIndex, Node);
        if (mFocusEffectObject == null)
            return;
        mFocusEffectObject.SetParent(Node);
        mFocusEffectObject.Position = Vector2.Zero;
        mFocusEffectObject.Scale = Vector2.One * mBaseScale;
        mFocusEffectObject.SetActiveSelf(true);
        // Only a screen stretched beyond 1 moves the two halves apart; otherwise they stay where
        // the prefab has them. With a stretch of 1.2 and the base of 4.66 they go to 5.592 and
        // -5.592.
        float stretch = UIUtils.GetScreenSizeStretchRatio().Y;
        if (stretch <= 1)
            return;
        Move("vertical_Set_Up", stretch * mBaseY);
        Move("vertical_Set_Down", -stretch * mBaseY);
    }

    private void Move(string part, float y)
    {
        // A part the effect doesn't have is passed over, and x is left as it was.
        if (mFocusEffectObject?.FindChildRecursively(part) is { } node)
            node.Position = new Vector2(node.Position.X, y);
    }
}
