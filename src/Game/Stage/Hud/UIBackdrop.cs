namespace Game.Stage.Hud;

/// <summary>A picture that fills the window, with mills that turn in it, balloons that drift, and snow that falls.</summary>
public sealed class UIBackdrop : Component
{
    /// <summary>What moves, each named as its picture.</summary>
    public Node[] mScenes = [];

    /// <summary>Shown until another is asked for.</summary>
    [SpriteName] public string mFirst = "";

    public void Show(string picture)
    {
        Sprite? ground = Node.Get<Sprite>();
        ground?.Image = picture;
        // A picture may be asked for by several names.
        string? page = ground?.Info?.Page;
        foreach (Node scene in mScenes)
            scene.Active = page != null && App.Assets.Sprite(scene.Name)?.Page == page;
    }

    protected override void OnCreated()
    {
        if (mFirst != "")
            Show(mFirst);
    }
}
