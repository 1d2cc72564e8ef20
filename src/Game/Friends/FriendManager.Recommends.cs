namespace Game.Friends;

// Players whom the server proposes once a day. The game shows a few of them at a time.
public sealed partial class FriendManager
{
    private const int SHOWN = 20;

    private List<FriendData> mListRecommendAll = [];

    /// <summary>Those on show.</summary>
    public List<FriendData> mListRecommend { get; private set; } = [];
    public bool HasRecommends => mListRecommendAll.Count > 0;

    /// <summary>Takes those of a reply, and keeps them for when the game is next opened.</summary>
    public void SetRecommendsAll(IReadOnlyCollection<FriendData> recommends)
    {
        mListRecommendAll = [.. recommends];
        if (recommends.Count > 0)
            LocalModeManager.Instance.ListRecommendAll = mListRecommendAll;
        RandomRecommends();
    }

    /// <summary>Shows others.</summary>
    public void RandomRecommends()
    {
        mListRecommend = mListRecommendAll.FindAll(IsStranger);
        App.Current.Rng.Shuffle(mListRecommend);
        mListRecommend = [.. mListRecommend.Take(SHOWN)];
        TellChange();
    }

    private void CheckRecommends() => mListRecommend.RemoveAll(who => !IsStranger(who));

    /// <summary>Stops proposing somebody who can't become a friend.</summary>
    private void RemoveRecommend(long friendKey)
    {
        mListRecommendAll.RemoveAll(who => who.friendKey == friendKey);
        mListRecommend.RemoveAll(who => who.friendKey == friendKey);
        TellChange();
    }

    private bool IsStranger(FriendData who) => !IsMyFriend(who.friendKey) && !IsRequestedFriend(who.friendKey);
}
