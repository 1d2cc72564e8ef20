namespace Game.Stage.Hud;

/// <summary>Shows another picture in a wide window.</summary>
public sealed class UIWidePicture : UIWideLook
{
    [SpriteName] public string mPicture = "";

    private Sprite? sprite;
    private string picture = "";

    protected override void OnCreated()
    {
        sprite = Node.Get<Sprite>();
        picture = sprite?.Image ?? "";
    }

    protected override void Show(bool isWide) => sprite?.Image = isWide ? mPicture : picture;
}
