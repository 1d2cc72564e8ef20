namespace Game.Stage.Popups;

/// <summary>Offers to go on when moves or time have run out. There is nothing to pay with yet, so nothing is offered.</summary>
public static class UIMissionContinuePopup
{
    /// <summary>False when there is no offer; then the stage is lost.</summary>
    /// <param name="continueCount">Continues used in this play.</param>
    public static bool Open(int continueCount) => false;
}
