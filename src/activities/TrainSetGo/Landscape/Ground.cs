namespace Mobbi.TrainSetGo;

/// <summary>
/// What all stands on: large tiles, each in a shade of its own, three sawn ridges behind them, and at the coast the sea. It runs along the
/// whole line without a joint, and comes round with it.
/// </summary>
static class Ground
{
    const float Tile = 4, Front = -13, Back = 27;

    // A hair's breadth more, or the sky glints between two parts far out on the line.
    const float Size = Tile + .004f;

    static readonly (float Z, float Height, float Wave, int Bumps)[] ridges =
        [(27.5f, 2.5f, .7f, 112), (35, 3.9f, 1, 83), (47, 5.8f, 1.3f, 61)];

    // Each lies behind a ridge, which hides where it ends.
    static readonly (float Z, float Y)[] waves = [(28.5f, -2.2f), (36, -.9f), (41, -.1f), (48, .9f)];

    /// <summary>How deep in the picture the last ridge lies.</summary>
    public static float Depth => ridges[^1].Z;

    /// <summary>The top of a ridge.</summary>
    public static Vector3 Top(int ridge, float x)
    {
        var (z, height, wave, bumps) = ridges[ridge];
        var (from, to, share) = Atlas.Around(x);
        float turn = x / Railway.Period * MathF.Tau, rise = float.Lerp(from.Rise, to.Rise, share);
        wave *= .8f * MathF.Sin(turn * bumps + z) + .35f * MathF.Sin(turn * (bumps * 8 / 5) + 1.3f);
        return new(x, rise * (height + wave), z);
    }

    /// <summary>The part around a place, so wide.</summary>
    public static void Draw(MeshBuilder b, float middle, int wide)
    {
        var dice = new Random((int)middle);
        for (float x = (Tile - wide) / 2; x < wide / 2; x += Tile)
            for (float z = Front + Tile / 2; z < Back; z += Tile)
                using (b.At(x, 0, z)) b.In(TileAt(middle + x, dice.NextSingle()).Shine(.45f)).Lid(Size, Size, .08f);
        for (int ridge = 0; ridge < ridges.Length; ridge++) DrawRidge(b, ridge, middle, wide);
        if (Atlas.CountryOf((int)(middle / Railway.Stretch)).Rise > 0) return;
        for (int row = 0; row < waves.Length; row++)
            using (b.At(0, waves[row].Y, waves[row].Z))
                b.Wave(wide + .2f, 2.5f, 6 + row, Palette.Sky.Mix(Palette.Lagoon, .2f).Mix(Palette.Ocean, .15f + row * .2f),
                    Palette.Milk.Mix(Palette.Sky, .2f + row * .25f));
    }

    // At a border some tiles change sooner than their neighbours.
    static Colour TileAt(float x, float shade)
    {
        var (from, to, share) = Atlas.Around(x);
        share = Math.Clamp(share + (shade - .5f) * 4 * share * (1 - share), 0, 1);
        return from.Ground.Light.Mix(from.Ground.Dark, shade).Mix(to.Ground.Light.Mix(to.Ground.Dark, shade), share);
    }

    // A sheet with a round edge on top. It has no ends, so that the next part joins it unseen.
    static void DrawRidge(MeshBuilder b, int ridge, float middle, int wide)
    {
        const float Round = .35f;
        uint[]? before = null;
        for (float x = -wide / 2; x <= wide / 2; x++)
        {
            var top = Top(ridge, middle + x) with { X = x };
            float slope = Top(ridge, middle + x + .5f).Y - Top(ridge, middle + x - .5f).Y;
            var (from, to, share) = Atlas.Around(middle + x);
            b.Paint = from.Hills[ridge].Mix(to.Hills[ridge], share).Shine(.15f);
            uint[] column =
            [
                b.Add(new(x, MathF.Min(top.Y - 1, -3), top.Z - Round), -Vector3.UnitZ),
                .. Angle.Fan(0, 135, 3).Select(way =>
                    b.Add(top + new Vector3(0, way.Y - 1, -way.X) * Round, new(-slope * way.Y, way.Y, -way.X))),
            ];
            for (int i = 1; before is not null && i < column.Length; i++) b.Quad(before[i - 1], before[i], column[i], column[i - 1]);
            before = column;
        }
    }
}
