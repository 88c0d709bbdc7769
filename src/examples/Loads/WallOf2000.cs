namespace Toybox.Examples;

/// <summary>
/// Stress test for draw call batching: a wall of 2,000 bricks, each a separate scene object. The bricks vary in colour, and some are dirty,
/// grey or printed.
/// </summary>
sealed class WallOf2000 : SubScene
{
    const int Width = 50;
    const int Height = 40;

    static readonly Colour[] rainbow = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Leaf, Palette.Lagoon,
        Palette.Sky, Palette.Ocean, Palette.Plum, Palette.Blossom];

    static readonly Model brick = Model.Create(mesh => mesh.AddBrick(width: 1, depth: 1, Grid.LayerHeight));
    static readonly Model board =
        Model.Create(mesh => mesh.AddStandingBox(new(Width * Grid.PegSpacing, Height * Grid.LayerHeight, .3f), edgeRadius: .1f));

    protected override void Build()
    {
        LookFrom(new(0, 11.5f, -38), new(0, 9.5f, 0));
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()) { FrontZ = -30 });
        this.AddBackdropPart("Board", board, new(0, 0, .45f), Palette.Milk);
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++) AddBrick(x, y);
    }

    void AddBrick(int x, int y)
    {
        var renderer = Add("Brick", Grid.GetPosition(x - (Width - 1) / 2f, y, y % 2 * .06f)).Add<ModelRenderer>();
        renderer.Model = brick;
        renderer.Colour = GetColour(x, y);
        float dirtAmount = GetDirtAmount(x, y);
        float greyAmount = GetGreyAmount(x);
        if (dirtAmount > 0) renderer.Properties.Set(Surface.DirtAmount, dirtAmount);
        // The default blend colour is grey.
        if (greyAmount > 0) renderer.Properties.Set(Surface.BlendAmount, greyAmount);
        if (HasStar(x, y)) renderer.Properties.Set(Surface.Decal, UiTextures.Star);
    }

    // Returns the amount of dirt on a brick, which decreases with the distance from the lower left corner.
    static float GetDirtAmount(int x, int y)
    {
        const float DirtRadius = 11;
        Vector2 dirtCentre = new(6, 3);
        var offset = new Vector2(x, y) - dirtCentre;
        return Math.Clamp(1.2f - new Vector2(offset.X, offset.Y * .7f).Length() / DirtRadius, 0, 1);
    }

    // Returns the blend amount of grey, which increases towards the right edge of the wall.
    static float GetGreyAmount(int x)
    {
        const int FirstGreyColumn = 34;
        const float GreyColumnCount = 14;
        return Math.Clamp((x - FirstGreyColumn) / GreyColumnCount, 0, 1);
    }

    static bool HasStar(int x, int y) => (x + 3 * y) % 41 == 0;

    // Returns the colour of a brick in the picture of a rainbow in front of a chequered sky.
    static Colour GetColour(int x, int y)
    {
        const float InnerRadius = 10, RainbowWidth = 9.9f;
        // Width and height of a brick in the picture, and the height at which the picture begins.
        const float ColumnWidth = .82f, RowHeight = .62f, StartHeight = 1.5f;
        var offset = new Vector2((x - (Width - 1) / 2f) * ColumnWidth, y * RowHeight + StartHeight);
        float distance = offset.Length() - InnerRadius;
        bool isInRainbow = distance is >= 0 and < RainbowWidth;
        return isInRainbow ? rainbow[rainbow.Length - 1 - (int)distance] : GetSkyColour(x, y);
    }

    static Colour GetSkyColour(int x, int y)
    {
        bool isDark = (x * 7 + y * 3) % 5 > 1;
        return Palette.Sky.Mix(Palette.Milk, isDark ? .3f : .42f);
    }
}
