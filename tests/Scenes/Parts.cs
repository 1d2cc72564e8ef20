/*
 * Builds small node trees for the scenes: a plain background, a sprite, a text and a button. Each
 * method creates a node below the given parent and returns the component on it, except Ground,
 * which returns nothing. Button is put together from Sprite and Text.
 */
namespace Scenes;

/// <summary>The pieces that most scenes are put together from.</summary>
internal static class Parts
{
    public static void Ground(Node root, string color)
    {
        var ground = new Node("ground", root).Add<Picture>();
        ground.Plain = true;
        ground.Size = new Vector2(1440, 2520);
        ground.Tint = Color.Parse(color);
        ground.Depth = -1;
    }

    public static Sprite Sprite(Node parent, string image, float x, float y, float width = 0, float height = 0)
    {
        // The node is named after its image, so scenes can find it by that name, as with
        // "button_green".
        var sprite = new Node(image, parent) { Position = new Vector2(x, y) }.Add<Sprite>();
        sprite.Image = image;
        // Without a width the sprite's own size is left alone, and a height given by itself has no
        // effect.
        if (width > 0)
            sprite.Size = new Vector2(width, height);
        return sprite;
    }

    public static Label Text(Node parent, string text, float x, float y, float size, string color)
    {
        var label = new Node("text", parent) { Position = new Vector2(x, y) }.Add<Label>();
        label.Text = text;
        label.FontSize = size;
        label.Tint = Color.Parse(color);
        return label;
    }

    public static Button Button(Node parent, string color, string text, float x, float y, float width, float height)
    {
        var face = Sprite(parent, $"button_{color}", x, y, width, height);
        // The label is a child of the face and moves with it. Its size follows the height: a
        // button 150 high gets letters of 60.
        var label = Text(face.Node, text, 0, 6, height * 0.4f, "#ffffff");
        // Any colour but blue gets the dark green outline, plum included.
        label.Outline = Color.Parse(color == "blue" ? "#173a7a" : "#1c5a34");
        var button = face.Node.Add<Button>();
        button.Content = label.Node;
        return button;
    }
}
