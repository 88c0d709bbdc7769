namespace Toybox.Examples;

/// <summary>Two thousand bricks, each in a colour of its own. Some are muddy, some are still grey, some carry a picture.</summary>
sealed class BrickWall : Scene
{
    const int Wide = 50, High = 40;

    static readonly Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Leaf, Palette.Lagoon,
        Palette.Sky, Palette.Ocean, Palette.Plum, Palette.Blossom];

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 11.5f, -38), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(3, 0, 0));
        Add<Stage>().Shaded = new(new(-21, -1, -3), new(21, 20, 3));
        this.Pave(8, -2, 3, static (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();

        this.Paint("Board", Model.Of(b => b.Block(new(Wide * Grid.Pitch, High * Grid.Layer, .3f), .1f)), new(0, 0, .45f), Palette.Milk);

        var brick = Model.Of(b => b.Brick(1, 1, Grid.Layer));
        var star = Picture.Svg("<svg viewBox='0 0 10 10'><path d='M5 .6 6.4 3.5 9.5 3.9 7.2 6.1 7.8 9.3 5 7.7 2.2 9.3 2.8 6.1 .5 3.9 3.6 3.5Z' fill='#FFFAEE'/></svg>", 64, 64);
        for (int y = 0; y < High; y++)
            for (int x = 0; x < Wide; x++)
            {
                var look = Add("Brick", Grid.At(x - (Wide - 1) / 2f, y, (y % 2) * .06f)).With<ModelRenderer>();
                (look.Model, look.Colour) = (brick, ColourAt(x, y));
                float mud = 1.2f - new Vector2(x - 6, (y - 3) * .7f).Length() / 11, grey = (x - 34) / 14f;
                if (mud > 0) look.Values.Set(Surface.DirtAmount, MathF.Min(mud, 1));
                if (grey > 0) look.Values.Set(Surface.BlendAmount, MathF.Min(grey, 1));
                if ((x + 3 * y) % 41 == 0) look.Values.Set(Surface.Decal, star);
            }
    }

    // A rainbow over a meadow of greens.
    static Colour ColourAt(int x, int y)
    {
        float ring = new Vector2((x - (Wide - 1) / 2f) * .82f, y * .62f + 1.5f).Length() - 10;
        if (ring is < 0 or >= 9.9f) return (x * 7 + y * 3) % 5 > 1
            ? Palette.Sky.Mix(Palette.Milk, .3f) : Palette.Sky.Mix(Palette.Milk, .42f);
        return colours[9 - (int)ring];
    }
}
