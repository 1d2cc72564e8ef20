namespace Game.Core.Controls;

/// <summary>Sets how many pictures a second its scene asks for.</summary>
public sealed class SetFps : Component
{
    public int fps = 60;

    protected override void OnStart() => App.Screen.FrameRate = fps;
}
