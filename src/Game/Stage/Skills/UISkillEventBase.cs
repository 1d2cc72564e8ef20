using Game.Puzzle.Board;

namespace Game.Stage.Skills;

/// <summary>A step of a skill's show. After its time the skill goes on, and the window leaves by itself.</summary>
public abstract class UISkillEventBase : UIBaseWindow
{
    /// <summary>What lies behind all else.</summary>
    public Node? mBack;

    private Action? mNextActionCallBack;
    private Node? mBackgoundEffect;

    /// <summary>The row that gives this show its times.</summary>
    protected SkillDirectingTable? mTable { get; set; }

    public void SetNextShowCallBack(Action? callback) => mNextActionCallBack = callback;

    public virtual void NextCallBack() => Once.Call(ref mNextActionCallBack);

    public virtual void CloseCallBack()
    {
        ClearEffectList();
        Close();
    }

    public virtual void ClearEffectList()
    {
        mBackgoundEffect?.ReturnOrDestroy();
        mBackgoundEffect = null;
    }

    /// <summary>Plays what was made ready. Without anything to show it ends at once.</summary>
    public void Play()
    {
        if (IsEmpty)
        {
            NextCallBack();
            CloseCallBack();
            return;
        }
        Run(Show());
    }

    /// <summary>Whether there is nothing to show.</summary>
    protected abstract bool IsEmpty { get; }

    /// <summary>Lets everything appear, and waits between one thing and the next.</summary>
    protected abstract IEnumerator<Wait> Appear();

    protected void CreateBackgroundEffectObject()
    {
        if (mTable is not { backgroundIndex: >= 1 and var index })
            return;
        mBackgoundEffect = EffectManager.Instance.CreateSkillEffectPrefab(index, mBack ?? Node);
        mBackgoundEffect.SetActiveSelf(false);
    }

    protected Node? CreateSkillPrefab()
    {
        Node? made = EffectManager.Instance.CreateSkillEffectPrefab(mTable?.index ?? 0, mBack ?? Node);
        made.SetActiveSelf(false);
        return made;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        ClearEffectList();
    }

    private IEnumerator<Wait> Show()
    {
        mBackgoundEffect.SetActiveSelf(true);
        yield return Wait.For(Run(Appear()));
        if (mTable is { nextActionTime: > 0 and var next })
            yield return Wait.Seconds(next);
        NextCallBack();
        if (mTable is { closeTime: > 0 and var close })
            yield return Wait.Seconds(close);
        CloseCallBack();
    }
}
