namespace Game.Town;

/// <summary>Tells that building goes on by itself, and stops it.</summary>
[Window(30045)]
public sealed class UIWindowMapDecoAuto : UIBaseWindow
{
    private const int TEXT_NEXT = 4800909;

    public Label mNext = null!;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        Own(UIEvent.AddEvent<EventFloorDirectStepFinish>(_ => TellNext()));
        TellNext();
    }

    public void OnClickActionBtn() => LobbyBGManager.Instance.EndAutoBuy();

    /// <summary>Nothing is left by mistake while it builds.</summary>
    public override bool OnKeyEscapeExcute() => true;
    public override bool IsKeyEscapeExcute() => true;

    private void TellNext() => mNext.Text = LobbyBGManager.Instance.GetCurStepTable(out FloorStepTable? next)
        ? UIUtils.StringFormat(TEXT_NEXT, GameTableManager.GetText(next!.Value.name))
        : "";
}
