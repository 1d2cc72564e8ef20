namespace Game.Account;

// Hearts are what a stage costs. The server will count them; until then stages cost nothing.
public sealed partial class UserManager
{
    public int mTotalHeart;

    public int GetTotalHeart() => mTotalHeart;
}
