using System.Numerics;

namespace Engine.Drawing;

/// <summary>Cuts sprites into quads: whole, in nine slices, as tiles or filled up to a share.</summary>
internal static class SpriteShapes
{
    /// <summary>The page that a sprite is drawn from, which learns from it how fine its pixels are.</summary>
    public static Page? Page(App app, SpriteInfo sprite, bool grey)
    {
        if (app.Pages.Find(sprite.Page) is not { } page)
            return null;
        page.Density = sprite.Rect.Width / sprite.Size.X;
        if (!grey)
            return page;
        page.Grey.Density = page.Density;
        return page.Grey;
    }

    public static Rect Uv(Page page, PixelRect pixels) => new(
        (float)pixels.X / page.Width, (float)pixels.Y / page.Height,
        (float)pixels.Width / page.Width, (float)pixels.Height / page.Height);

    public static void Add(Mesh mesh, Page page, SpriteInfo sprite, Rect where, bool sliced, float borderScale = 1, bool middle = true)
    {
        if (sprite.IsWide)
        {
            AddThirds(mesh, page, sprite, where);
            return;
        }
        Rect uv = Uv(page, sprite.Rect);
        if (!sliced)
        {
            mesh.Quad(page, where, uv, Color.White);
            return;
        }
        SpriteBorder border = sprite.Border;
        Vector2 shrink = new(
            Fitting(where.Width, (border.Left + border.Right) * borderScale) * borderScale,
            Fitting(where.Height, (border.Top + border.Bottom) * borderScale) * borderScale);
        Span<float> x = [where.Left, where.Left + border.Left * shrink.X, where.Right - border.Right * shrink.X, where.Right];
        Span<float> y = [where.Top, where.Top - border.Top * shrink.Y, where.Bottom + border.Bottom * shrink.Y, where.Bottom];
        Vector2 unit = uv.Size / sprite.Size;
        Span<float> u = [uv.Left, uv.Left + border.Left * unit.X, uv.Right - border.Right * unit.X, uv.Right];
        Span<float> v = [uv.Y, uv.Y + border.Top * unit.Y, uv.Top - border.Bottom * unit.Y, uv.Top];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                if (x[column + 1] <= x[column] || y[row] <= y[row + 1] || (!middle && row == 1 && column == 1))
                    continue;
                mesh.Quad(
                    page, Rect.Between(new Vector2(x[column], y[row + 1]), new Vector2(x[column + 1], y[row])),
                    Rect.Between(new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1])), Color.White);
            }
        }
    }

    private static void AddThirds(Mesh mesh, Page middle, SpriteInfo sprite, Rect where)
    {
        Pages pages = App.Current.Pages;
        bool isGrey = pages.Find(sprite.Page) != middle;
        int width = sprite.Rect.Width;
        for (int third = 0; third < 3; third++)
        {
            if (Page(App.Current, sprite with { Page = sprite.PageOfThird(third) }, isGrey) is not { } page)
                continue;
            (float left, float right) = (width * third / 3f, width * (third + 1) / 3f);
            int first = SpriteInfo.PixelsOfThird(width, third).From;
            Span<Vertex> quad = mesh.Quad(page);
            quad[0] = Corner(left, where.Top, 0);
            quad[1] = Corner(right, where.Top, 0);
            quad[2] = Corner(right, where.Bottom, 1);
            quad[3] = Corner(left, where.Bottom, 1);

            // Neighbours share the very same edge; a rounding error would let the ground shine through.
            Vertex Corner(float x, float y, float v) => new(
                new Vector2(where.X + where.Width * x / width, y), Color.White, new Vector2((x - first) / page.Width, v));
        }
    }

    /// <summary>Repeats the sprite from the bottom left corner. Rows and columns that don't fit are cut.</summary>
    /// <param name="begin">Where in the sprite that corner lies, as a share of it.</param>
    public static void AddTiles(Mesh mesh, Page page, SpriteInfo sprite, Rect where, float scale, Vector2 begin = default)
    {
        Rect uv = Uv(page, sprite.Rect);
        Vector2 tile = sprite.Size * scale;
        if (tile.X <= 0 || tile.Y <= 0)
            return;
        Vector2 corner = where.Min - (begin - new Vector2(MathF.Floor(begin.X), MathF.Floor(begin.Y))) * tile;
        for (float y = corner.Y; y < where.Top - 0.01f; y += tile.Y)
        {
            for (float x = corner.X; x < where.Right - 0.01f; x += tile.X)
            {
                Vector2 from = Vector2.Max(new Vector2(x, y), where.Min), to = Vector2.Min(new Vector2(x, y) + tile, where.Max);
                Vector2 first = (from - new Vector2(x, y)) / tile, share = (to - from) / tile;
                mesh.Quad(
                    page, Rect.Between(from, to),
                    new Rect(uv.X + uv.Width * first.X, uv.Y + uv.Height * (1 - first.Y - share.Y), uv.Width * share.X, uv.Height * share.Y), Color.White);
            }
        }
    }

    /// <summary>Shows the sprite up to a share of its length, as if the rest were covered.</summary>
    public static void AddFilled(
        Mesh mesh, Page page, SpriteInfo sprite, Rect where, FillFrom from, float share, float borderScale)
    {
        if (share <= 0)
            return;
        if (from is FillFrom.Clockwise or FillFrom.Counterclockwise)
        {
            AddSector(mesh, page, Uv(page, sprite.Rect), where, share, from == FillFrom.Clockwise);
            return;
        }
        Rect seen = from switch
        {
            FillFrom.Right => new Rect(where.Right - where.Width * share, where.Y, where.Width * share, where.Height),
            FillFrom.Bottom => where with { Height = where.Height * share },
            FillFrom.Top => new Rect(where.X, where.Top - where.Height * share, where.Width, where.Height * share),
            _ => where with { Width = where.Width * share },
        };
        int before = mesh.Count;
        Add(mesh, page, sprite, where, sprite.IsSliced, borderScale);
        for (int i = before; i < mesh.Count; i += 4)
            Cover(mesh.Vertices.AsSpan(i, 4), seen);
    }

    /// <summary>Moves the corners of an upright quad into a rectangle, and their places in the picture with them.</summary>
    private static void Cover(Span<Vertex> quad, Rect seen)
    {
        Vertex topLeft = quad[0];
        Vertex bottomRight = quad[2];
        Vector2 span = bottomRight.Position - topLeft.Position;
        foreach (ref Vertex vertex in quad)
        {
            Vector2 position = Vector2.Clamp(vertex.Position, seen.Min, seen.Max);
            vertex.Uv = topLeft.Uv + (bottomRight.Uv - topLeft.Uv) * (position - topLeft.Position) / span;
            vertex.Position = position;
        }
    }

    // Runs along the rim from the top, corner by corner; each piece is a quad with two corners in the middle.
    private static void AddSector(Mesh mesh, Page page, Rect uv, Rect where, float share, bool clockwise)
    {
        float end = share * 8;
        for (float at = 0; at < end; at = MathF.Floor(at) + 1)
        {
            float to = Math.Min(MathF.Floor(at) + 1, end);
            Span<Vertex> quad = mesh.Quad(page);
            quad[0] = quad[3] = Corner(new Vector2(0.5f, 0.5f));
            quad[1] = Corner(OnRim(at));
            quad[2] = Corner(OnRim(to));
        }

        // Eighths of a turn: an angle for each, so that the edge sweeps evenly.
        Vector2 OnRim(float eighths)
        {
            (float sin, float cos) = MathF.SinCos(eighths * MathF.PI / 4);
            Vector2 direction = new(clockwise ? sin : -sin, cos);
            return new Vector2(0.5f, 0.5f) + direction / (2 * Math.Max(MathF.Abs(sin), MathF.Abs(cos)));
        }

        Vertex Corner(Vector2 at) =>
            new(where.Min + at * where.Size, Color.White, new Vector2(uv.X + at.X * uv.Width, uv.Top - at.Y * uv.Height));
    }

    // Borders that don't fit into a small rectangle shrink together.
    private static float Fitting(float room, float borders) => borders > room ? room / borders : 1;
}
