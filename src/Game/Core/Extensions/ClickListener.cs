namespace Game.Core.Extensions;

/// <summary>Holds the one click handler that code gives to an object.</summary>
internal sealed class ClickListener : Component
{
    // A copy shares the area's listeners, and with them this one's handler.
    [NotAuthored]
    public Action? onClick;

    protected override void OnCreated() =>
        Own((Node.Get<TouchArea>() ?? Node.Add<TouchArea>()).Clicked.Add(() => onClick?.Invoke()), forLife: true);
}
