namespace Game.Friends;

// Why somebody can't become a friend, in words.
public sealed partial class FriendManager
{
    private const int TEXT_OTHERS_LIST_FULL = 1008017;
    private const int TEXT_LIST_FULL = 1008018;
    private const int TEXT_OUT_OF_REACH = 1008019;
    private const int TEXT_FRIENDS_ALREADY = 1008047;
    private const int TEXT_HAS_ASKED = 1008048;

    /// <summary>Whether somebody needn't or can't be asked. The player is told why, unless he did it himself.</summary>
    public bool CheckCantRequestAndPopup(long friendKey)
    {
        if (IsInvited(friendKey))
            Say(TEXT_HAS_ASKED);
        else if (!IsAddableFriend)
        {
            Say(TEXT_LIST_FULL);
            return true;
        }
        else if (IsMyFriend(friendKey))
            Say(TEXT_FRIENDS_ALREADY);
        else if (!IsRequestedFriend(friendKey))
            return false;
        RemoveRecommend(friendKey);
        return true;
    }

    /// <summary>Tells why the server let somebody not be asked, or not be answered.</summary>
    public void CheckRequestErrorAndProcess(int errCode, long friendKey)
    {
        switch ((ResponseError)errCode)
        {
            // He has read that he should try again.
            case (ResponseError)RSCallBackData.NO_REPLY:
                return;
            case ResponseError.FRIEND_FULL_ME:
                Say(TEXT_LIST_FULL);
                return;
            case ResponseError.FRIEND_FULL_OTHER:
                Say(TEXT_OTHERS_LIST_FULL);
                return;
            case ResponseError.USER_NOT_FOUND or ResponseError.USER_WITHDRAW:
                Say(TEXT_OUT_OF_REACH);
                break;
            case ResponseError.ALREADY_FRIEND:
                Say(TEXT_FRIENDS_ALREADY);
                WebManager.Instance.RequestFriendAll(responseCallback: null);
                break;
            default:
                FriendRequests.ShowRefusal(errCode);
                break;
        }
        RemoveRecommend(friendKey);
        SetRemoveInviteFriend(friendKey);
    }

    private static void Say([TextId] int text) => UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.ButtonOne, text);
}
