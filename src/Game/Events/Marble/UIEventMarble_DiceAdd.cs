namespace Game.Events.Marble;

/// <summary>Dice that jump out of a field.</summary>
public sealed class UIEventMarble_DiceAdd : Component
{
    private Action? mAddCallBack;
    private Action? mEndCallBack;

    /// <param name="addDIceCallBack">Called when the dice are the player's.</param>
    public void PlayDiceAddAni(Action addDIceCallBack, Action endCallBack)
    {
        (mAddCallBack, mEndCallBack) = (addDIceCallBack, endCallBack);
        Node.Active = true;
    }

    public void OnAddDiceShow() => Once.Call(ref mAddCallBack);

    public void OnEndAni()
    {
        Node.Active = false;
        Once.Call(ref mEndCallBack);
    }
}
