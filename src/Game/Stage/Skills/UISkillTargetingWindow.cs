/*
 * Puts a mark on each place a skill will hit and shows the marks in turn, with one sound at the
 * start. SetSkillTabel makes them hidden at their positions, and the base class's Play then drives
 * Appear and the closing. Without marks Play skips the show but still calls the callbacks.
 */
using Game.Puzzle.Board;

namespace Game.Stage.Skills;

/// <summary>Marks every piece that a skill is about to hit.</summary>
[Window(40012)]
public sealed class UISkillTargetingWindow : UISkillEventBase
{
    private readonly List<Node> mEffecttList = [];
    private int mSound;

    protected override bool IsEmpty => mEffecttList.Count == 0;

    /// <param name="directing">The row of the show.</param>
    /// <param name="positions">In world space.</param>
    public void SetSkillTabel(int directing, int sound, List<Vector2> positions)
    {
        mSound = sound;
        mTable = GameTableManager.GetNullableData<SkillDirectingTable>(directing);
        if (mTable == null || positions.Count == 0)
            return;
        ClearEffectList();
        CreateBackgroundEffectObject();
        foreach (Vector2 position in positions)
        {
            // A mark that can't be made is left out, and the others still appear.
            if (CreateSkillPrefab() is not { } effect)
                continue;
            effect.WorldPosition = position;
            mEffecttList.Add(effect);
        }
    }

    public override void CloseCallBack()
    {
        // Music goes to full volume at the end of a show, an empty one too, as Play closes through
        // here in both cases.
        SoundManager.Instance.SetBGMVolume(1);
        base.CloseCallBack();
    }

    public override void ClearEffectList()
    {
        foreach (Node effect in mEffecttList)
            effect.ReturnOrDestroy();
        mEffecttList.Clear();
        base.ClearEffectList();
    }

    protected override IEnumerator<Wait> Appear()
    {
        // Heard once for the whole group, not once per mark; 0 or less means silence.
        if (mSound > 0)
            SoundManager.Instance.PlaySound(mSound);
        for (int i = 0; i < mEffecttList.Count; i++)
        {
            mEffecttList[i].SetActiveSelf(true);
            // Three marks at 0.2 seconds take 0.4 seconds; with an interval of 0 they all appear
            // together.
            if (mTable is { intervalTime: > 0 and var interval } && i < mEffecttList.Count - 1)
                yield return Wait.Seconds(interval);
        }
    }
}
