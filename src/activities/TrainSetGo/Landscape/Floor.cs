namespace Mobbi.TrainSetGo;

/// <summary>The ground in large tiles, each in a shade of its own. At a border some change sooner than their neighbours.</summary>
static class Floor
{
    const float Tile = 4, Front = -13, Back = 27;

    // A hair's breadth more, or the sky glints between two parts far out on the line.
    const float Size = Tile + .004f;

    /// <summary>The part around a place, so wide.</summary>
    public static void Draw(MeshBuilder builder, float middle, float wide)
    {
        var dice = new Random((int)middle);
        for (float x = (Tile - wide) / 2; x < wide / 2; x += Tile)
            for (float z = Front + Tile / 2; z < Back; z += Tile)
            {
                builder.Paint = ColourAt(middle + x, dice.NextSingle()).Shine(.45f);
                using (builder.At(x, 0, z)) builder.Lid(Size, Size, .08f);
            }
    }

    static Colour ColourAt(float x, float shade)
    {
        var (from, to, share) = Atlas.Around(x);
        share = Math.Clamp(share + (shade - .5f) * 4 * share * (1 - share), 0, 1);
        return from.Ground.Light.Mix(from.Ground.Dark, shade).Mix(to.Ground.Light.Mix(to.Ground.Dark, shade), share);
    }
}
