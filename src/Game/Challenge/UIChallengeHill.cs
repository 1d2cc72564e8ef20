namespace Game.Challenge;

/// <summary>The way up the season's hill: the steps just won, the player's helper on the next one, and what lies ahead.</summary>
public sealed class UIChallengeHill : Component
{
    /// <summary>The last step won, and the one before it.</summary>
    public Node[] mWon = [];

    /// <summary>The step after the next, as long as there is one.</summary>
    public Node? mAhead;
    public Node mHelperPlace = null!;

    private Node? helper;
    private int who;

    /// <param name="won">How many steps the player has won.</param>
    /// <param name="most">How many there are.</param>
    public void Show(int won, int most)
    {
        // On the last step he stays when it is won.
        int behind = Math.Min(won, most - 1);
        for (int i = 0; i < mWon.Length; i++)
            mWon[i].Active = behind > i;
        mAhead.SetActiveSelf(behind + 1 < most);
        int buddy = UserManager.Instance.GetBuddy();
        if (who == buddy && helper.Live != null)
            return;
        who = buddy;
        helper.Live?.Destroy();
        helper = UIUtils.GetStandingCharacter(buddy);
        helper?.SetParent(mHelperPlace);
    }
}
