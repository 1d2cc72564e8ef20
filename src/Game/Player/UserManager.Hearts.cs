namespace Game.Player;

// Hearts are what a stage costs. The server will count them; until then stages cost nothing.
public sealed partial class UserManager
{
    public int mTotalHeart;

    public int GetTotalHeart() => mTotalHeart;

    /// <summary>Adds the hearts that have come back with time.</summary>
    public void UpdateHeartTime() { }

    public bool IsStageStartAble() => true;
}
