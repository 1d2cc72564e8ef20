namespace Game.UI.Windows;

/// <summary>A window whose gifts fly to the bar of goods when it closes. Only then does the bar count them.</summary>
public interface IGiftWindow;
