namespace Game.UI;

// What the player reads when the server refuses something.
public static partial class UIUtils
{
    private const int TEXT_STAGE_ERROR = 100000144;
    private const int NO_REPLY = -1;

    [TextId]
    private static readonly Dictionary<ResponseError, int> ErrorTexts = new()
    {
        [ResponseError.ALREADY_DELETE] = 100000130,
        [ResponseError.YOU_ALREADY_ATTEND] = 11000261,
        [ResponseError.YOU_DONT_HAVE_CHARACTER] = 11000262,
        [ResponseError.USER_NOT_FOUND] = 1008019,
        [ResponseError.FRIEND_FULL_OTHER] = 1008019,
        [ResponseError.USER_WITHDRAW] = 1008019,
        [ResponseError.GUILD_INVITE_FAIL] = 1008019,
        [ResponseError.ALREADY_FRIEND] = 11000264,
        [ResponseError.NO_FRIEND_REQUEST] = 11000265,
        [ResponseError.FRIEND_FULL_ME] = 1008018,
        [ResponseError.NO_FRIEND_HEART] = 11000266,
        [ResponseError.UNAVAILABLE_NICKNAME] = 11000267,
        [ResponseError.FRIEND_HEART_FULL] = 1004028,
        [ResponseError.FRIEND_CANT_ADD_ME] = 11000268,
        [ResponseError.HEART_FULL] = 11000269,
        [ResponseError.NO_MORE_HEART_SEND] = 1008044,
        [ResponseError.CANT_CONTINUE_PLAY] = 11000270,
        [ResponseError.STAGE_DONE] = 1200011,
        [ResponseError.MISSION_TIME_OVER] = 1019036,
        [ResponseError.PURCHASED_LIMIT] = 11000260,
        [ResponseError.NO_PRODUCT] = 11000271,
        [ResponseError.UNFINISHED_QUEST] = 11000272,
        [ResponseError.ALREADY_RECEIVED_MISSION_REWARD] = 11000273,
        [ResponseError.ALL_CHARACTER_MAX_LEVEL] = 1009007,
        [ResponseError.LACK_OF_ITEM_QUANTITY] = 11000274,
        [ResponseError.ALREADY_EXIST_GUILD_NAME] = 1021018,
        [ResponseError.NOT_EXIST_GUILD] = 1021119,
        [ResponseError.GUILD_JOINLEVEL_NOT_ENOUGH] = 11011007,
        [ResponseError.GUILDMEMBER_FULL] = 1021015,
        [ResponseError.GUILD_HEARTHELP_ERROR] = 1021118,
        [ResponseError.GUILDLEADER_WITHDRAW] = 1021115,
    };

    /// <summary>Answers that need nothing but to be read.</summary>
    private static readonly HashSet<ResponseError> ErrorsWithOneButton =
        [ResponseError.ALREADY_FRIEND, ResponseError.FRIEND_FULL_ME, ResponseError.NO_FRIEND_HEART];

    /// <summary>
    /// Says why a request was refused, if the code is one that players understand; else only the callback is
    /// called, as if they had confirmed. True when a dialog was shown.
    /// </summary>
    public static bool WebErrPopup(int errCode, Action<DialogButtonClickType>? callback = null, bool isSystemMsg = false)
    {
        var error = (ResponseError)errCode;
        if (!ErrorTexts.TryGetValue(error, out int textId))
        {
            Log.Info($"The server answered with {errCode}, which has no text");
            callback?.Invoke(DialogButtonClickType.Confirm);
            return false;
        }
        if (error == ResponseError.NO_PRODUCT)
            WebManager.Instance.RequestShopLimit();
        DialogButtonOptionType buttons = ErrorsWithOneButton.Contains(error)
            ? DialogButtonOptionType.ButtonOne
            : DialogButtonOptionType.EdgeAndButtonOne;
        string text = WithCode(textId, errCode);
        if (isSystemMsg)
            UIWindowDialogCommon.SystemMessageOpen(buttons, text, callback);
        else
            UIWindowDialogCommon.Open(buttons, text, callback);
        return true;
    }

    /// <summary>A text with the number by which whoever helps players knows its cause.</summary>
    public static string WithCode([TextId] int text, int code) => GoOn(text, $"[{code}]");

    /// <summary>A stage could not be started, ended or left.</summary>
    public static void StageErrorPopup(int code, Action<DialogButtonClickType>? callback = null)
    {
        // The web client renews a session by itself, and says why when it can't.
        if (LackErrorCheck(code) || code == (int)ResponseError.SESSION_WRONG || WebManager.EndsSession(code))
            return;
        if (code is (int)ResponseError.MISSION_TIME_OVER or (int)ResponseError.STAGE_DONE)
            WebErrPopup(code, callback);
        else
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, WithCode(TEXT_STAGE_ERROR, code), callback);
    }

    /// <summary>A stage could not be started, of whatever kind.</summary>
    /// <param name="again">Asks for it once more.</param>
    public static void SpecialStageStartErrorPopup(int code, Action? again = null)
    {
        if (code == NO_REPLY)
            UINetworkErrorPopup.OpenModal(again: again);
        else
            StageErrorPopup(code);
    }
}
