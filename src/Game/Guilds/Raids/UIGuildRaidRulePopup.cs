namespace Game.Guilds.Raids;

/// <summary>Tells in four pictures how raids work.</summary>
[Window(30087)]
public sealed class UIGuildRaidRulePopup : UINoticeWindow
{
    public override bool IsKeyEscapeExcute() => true;
}
