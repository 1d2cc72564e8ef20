namespace Game.Town.Tower;

/// <summary>Invites to scroll another town. It goes once the player has come near.</summary>
public sealed class UIScrollHint : Component
{
    /// <summary>Weak machines have buttons instead.</summary>
    public void Invite() => Node.Active = LobbyBGManager.Instance.GetGameSpecificationType() != GameSpecification_Type.Low;

    protected override void OnShown() => Own(UIEvent.AddEvent<EventFloorZoom>(zoom =>
    {
        if (zoom is BoolEventData { mValue: true })
            Node.Active = false;
    }));
}
