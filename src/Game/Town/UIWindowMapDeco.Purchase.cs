namespace Game.Town;

// Paying for a repair. The town shows what was paid; with the window or without it.
public sealed partial class UIWindowMapDeco
{
    /// <summary>Buys the next repair of the top floor and lets the town show it.</summary>
    /// <param name="callback">Told whether it was paid.</param>
    public static void BuyStep(Action<bool>? callback)
    {
        int step = Town.mStep + 1;
        short price = Town.GetCurStepStarCost();
        Town.RequestFloorBuyStep((short)Town.mCurMaxFloor, Town.mCurMaxFloorThemeID, (short)step, reply =>
        {
            if (reply.success)
            {
                LogStars(price, step);
                Inst?.Close();
                Town.SetStep(step, (reply.body as RSFloorBuyStepPacketBody)?.star ?? 0, isSetLocalData: true);
            }
            else if (reply.code == (int)ResponseError.STAR_NOTENOUGH)
            {
                Inst?.Close();
                Town.EndAutoBuy();
            }
            else
            {
                UIUtils.WebErrPopup(reply.code);
                Town.EndAutoBuy();
                // Somebody whose last answer was lost may be further than he knows.
                if (reply.code == (int)ResponseError.NOT_ALLOWED_ACCESS)
                    Town.AskForTown();
            }
            callback?.Invoke(reply.success);
        });
    }

    /// <summary>Makes the next repair in a lesson, of which the server knows nothing.</summary>
    public static void TutorialBuyStep(short remainStar, Action? callback)
    {
        Town.SetStep(Town.mStep + 1, remainStar, isSetLocalData: false);
        callback?.Invoke();
        Inst?.Close();
    }

    private static void LogStars(short price, int step)
    {
        if (Town.IsTest || Town.GetFloorTable(Town.mCurMaxFloorIndex) is not { } furniture
            || !GameTableManager.Instance.GetFloorStepTable(furniture.index, step, out _))
            return;
        LogManager.Send("StarUse", new Dictionary<string, LogData>
        {
            ["Floor"] = (long)price,
            ["FloorID"] = $"{furniture.index}{GameTableManager.GetText(furniture.name)}",
            ["Step"] = $"{step}",
        });
    }
}
