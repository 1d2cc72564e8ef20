namespace Game.Effects;

/// <summary>Lets the opening and closing clips of a window tell it that they have ended.</summary>
public sealed class UIAbleAni : Component
{
    public UIBaseWindow? mParentBaseWindow;

    public void PlaySound(int index) => SoundManager.Instance.PlaySound(index);
    public void EnableAniEnd() => mParentBaseWindow.Live?.OnEndOpenAni();
    public void CloseAction() => mParentBaseWindow.Live?.InActive();
    public void UnLockEvent() { }
}
