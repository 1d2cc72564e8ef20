namespace Game.Events.Marble;

/// <summary>A dice that tumbles, and shows what was thrown.</summary>
public sealed class UIEventMarble_Dice : Component
{
    private const string ROLLING = "roll";
    private const string FACE = "marble_dice_";

    /// <summary>Has a parameter "roll".</summary>
    public Animator mAni = null!;
    public UISpritePivot mFinalDice = null!;

    private Action? mCallBack;

    /// <param name="callBack">Called when the dice lies still.</param>
    public void PlayRoll(int count, Action callBack)
    {
        mCallBack = callBack;
        mFinalDice.SetSprite($"{FACE}{count}");
        mAni.Set(ROLLING, true);
    }

    protected override void OnCreated()
    {
        mAni.Entered.Add(state =>
        {
            if (state == ROLLING)
                mAni.Set(ROLLING, false);
        });
        mAni.Left.Add(state =>
        {
            if (state == ROLLING)
                Once.Call(ref mCallBack);
        });
    }
}
