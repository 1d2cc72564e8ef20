namespace Game.UI.Parts;

/// <summary>Shows nothing itself. The effect on its node lies where a widget of its depth would lie, between those below and above.</summary>
public sealed class UIEffectEmitterWidget : Area;
