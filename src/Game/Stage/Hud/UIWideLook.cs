namespace Game.Stage.Hud;

/// <summary>Changes something about its node while the stage lies in a wide window. Elsewhere all is as the template has it.</summary>
public abstract class UIWideLook : Component
{
    protected abstract void Show(bool isWide);

    protected void Refresh() => Show(WideStage.Fits(App.Screen));

    protected override void OnShown()
    {
        Own(App.Screen.Resized.Add(Refresh));
        Refresh();
    }
}
