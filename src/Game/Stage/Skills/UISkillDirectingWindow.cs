/*
 * Plays one effect for each chosen place, with a pause between them. SetSkillTabel makes the
 * effects hidden and puts them in place, and the base class's Play later runs Appear to show them
 * in list order. Until the effects are cleared, their text and positions can still be changed
 * through EffectLabelChange and SetMoveObject.
 */
using Game.Puzzle.Board;

namespace Game.Stage.Skills;

/// <summary>Marks the places that were chosen for a skill, one after the other.</summary>
[Window(40002)]
public sealed class UISkillDirectingWindow : UISkillEventBase
{
    private readonly List<DirectingEffect> mEffecttList = [];

    protected override bool IsEmpty => mEffecttList.Count == 0;

    /// <param name="directing">The row of the show.</param>
    /// <param name="positions">In world space; without any the show plays once, where it was made.</param>
    public void SetSkillTabel(int directing, List<Vector2> positions)
    {
        mTable = GameTableManager.GetNullableData<SkillDirectingTable>(directing);
        if (mTable == null)
            return;
        ClearEffectList();
        CreateBackgroundEffectObject();
        // No positions still give one effect, three give three. With none, the move below has
        // nothing to do and the effect stays where it was made.
        for (int i = 0; i < Math.Max(1, positions.Count); i++)
            CreateEffect();
        SetMoveObject(positions);
    }

    public void EffectLabelChange(string text)
    {
        foreach (DirectingEffect effect in mEffecttList)
            effect.SetLabelChange(text);
    }

    public void SetMoveObject(List<Vector2> positions)
    {
        // The shorter list decides, as a prefab that couldn't be made leaves fewer effects than
        // positions.
        for (int i = 0; i < Math.Min(positions.Count, mEffecttList.Count); i++)
            mEffecttList[i].SetPosition(positions[i]);
    }

    public override void ClearEffectList()
    {
        foreach (DirectingEffect effect in mEffecttList)
            effect.Node.ReturnOrDestroy();
        mEffecttList.Clear();
        base.ClearEffectList();
    }

    protected override IEnumerator<Wait> Appear()
    {
        for (int i = 0; i < mEffecttList.Count; i++)
        {
            mEffecttList[i].Show();
            // No pause after the last one: three effects at 0.5 seconds take 1 second to appear.
            if (mTable is { intervalTime: > 0 and var interval } && i < mEffecttList.Count - 1)
                yield return Wait.Seconds(interval);
        }
    }

    private void CreateEffect()
    {
        if (CreateSkillPrefab() is not { } made)
            return;
        // A prefab without the component can't be placed or shown by this window, so it goes
        // straight back.
        if (made.Get<DirectingEffect>() is { } effect)
            mEffecttList.Add(effect);
        else
            made.ReturnOrDestroy();
    }
}
