namespace Mobbi.TrainSetGo;

/// <summary>The tiles of one stretch: the ground of its region, with fields, roads and waters laid into it.</summary>
sealed class Floor(int stretch)
{
    /// <summary>Its edges lie at multiples of this from the middle of a stretch, and from <see cref="Front"/>.</summary>
    public const float Tile = 4;

    public const float Front = -13, Back = 27;

    /// <summary>The height that boats and ducks swim at.</summary>
    public const float WaterLevel = -.3f;

    // A hair's breadth more, or the sky glints between two parts far out on the line.
    const float Size = Tile + .004f;

    static readonly Colour water = Palette.Sky.Mix(Palette.Ocean, .16f).Mix(Palette.Lagoon, .1f);

    readonly List<(float Left, float Right, float Near, float Far, Colour? Colour)> patches = [];

    /// <summary>Colours the tiles whose middles lie within; later patches lie on earlier ones.</summary>
    public void Lay(Colour colour, (float Left, float Right) x, (float Near, float Far) z) =>
        patches.Add((x.Left, x.Right, z.Near, z.Far, colour));

    public void Flood((float Left, float Right) x, (float Near, float Far) z) => patches.Add((x.Left, x.Right, z.Near, z.Far, null));

    public bool IsWater(float x, float z) => PatchAt(x, z) is >= 0 and var patch && patches[patch].Colour is null;

    /// <summary>Nothing has been laid there.</summary>
    public bool IsBare(float x, float z) => PatchAt(x, z) < 0;

    /// <summary>The part around a place of the stretch, so wide.</summary>
    public void Draw(MeshBuilder builder, float middle, float wide)
    {
        var dice = new Random(stretch * 100 + (int)middle);
        for (float x = middle - (wide - Tile) / 2; x < middle + wide / 2; x += Tile)
            for (float z = Front + Tile / 2; z < Back; z += Tile)
            {
                builder.Paint = ColourAt(x, z, dice.NextSingle()).Shine(.45f);
                using var tile = builder.At(x - middle, 0, z);
                if (IsWater(x, z)) DrawWater(builder, dice);
                else if (!IsShore(x, z)) builder.Lid(Size, Size, .08f);
                else using (builder.At(0, -.4f, 0)) builder.Box(new(Size, .8f, Size), .1f);
            }
    }

    // Without joints, and with a ripple here and there.
    static void DrawWater(MeshBuilder builder, Random dice)
    {
        builder.Paint = water.Shine(1);
        uint Corner(float x, float z) => builder.Add(new(x * Size / 2, WaterLevel, z * Size / 2), Vector3.UnitY);
        builder.Quad(Corner(-1, -1), Corner(1, -1), Corner(1, 1), Corner(-1, 1));
        builder.Paint = water.Mix(Palette.Milk, .65f);
        using (builder.At(dice.NextSingle() * 2 - 1, WaterLevel, dice.NextSingle() * 3 - 1.5f))
            builder.Tube(.07f, 5, new(-.7f, 0, .1f), new(-.35f, 0, -.15f), new(0, 0, .1f), new(.35f, 0, -.15f), new(.7f, 0, .1f));
    }

    bool IsShore(float x, float z) => IsWater(x - Tile, z) || IsWater(x + Tile, z) || IsWater(x, z - Tile) || IsWater(x, z + Tile);

    int PatchAt(float x, float z)
    {
        static float MiddleOfTile(float at, float edge) => edge + (MathF.Floor((at - edge) / Tile) + .5f) * Tile;
        Vector2 tile = new(MiddleOfTile(x, 0), MiddleOfTile(z, Front));
        return patches.FindLastIndex(patch => tile.X >= patch.Left && tile.X <= patch.Right && tile.Y >= patch.Near && tile.Y <= patch.Far);
    }

    Colour ColourAt(float x, float z, float shade)
    {
        if (PatchAt(x, z) is >= 0 and var patch && patches[patch].Colour is { } laid) return laid.Mix(Palette.Milk, shade * .12f);
        var (from, to, share) = Atlas.Around(Railway.MiddleOf(stretch) + x);
        // A ragged border: some tiles change sooner than their neighbours.
        share = Math.Clamp(share + (shade - .5f) * 4 * share * (1 - share), 0, 1);
        return from.Ground.Light.Mix(from.Ground.Dark, shade).Mix(to.Ground.Light.Mix(to.Ground.Dark, shade), share);
    }
}
