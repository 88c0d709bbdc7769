namespace Mobbi.TrainSetGo;

/// <summary>
/// What all stands on: large tiles, each in a shade of its own, three sawn ridges behind them, and at the coast the sea. It runs along the
/// whole line without a joint, and comes round with it.
/// </summary>
static class Ground
{
    const float TileSize = 4;
    const float FrontZ = -13;
    const float Back = 27;

    // A hair's breadth more, or the sky glints between two parts far out on the line.
    const float Size = TileSize + .004f;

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
        var (from, to, progress) = CountryMap.CountriesAt(x);
        float angle = x / Railway.Period * MathF.Tau;
        float rise = float.Lerp(from.HillHeight, to.HillHeight, progress);
        wave *= .8f * MathF.Sin(angle * bumps + z) + .35f * MathF.Sin(angle * (bumps * 8 / 5) + 1.3f);
        return new(x, rise * (height + wave), z);
    }

    /// <summary>The part around a place, so wide.</summary>
    public static void Draw(MeshBuilder mesh, float middle, int width)
    {
        var random = new Random((int)middle);
        for (float x = (TileSize - width) / 2; x < width / 2; x += TileSize)
            for (float z = FrontZ + TileSize / 2; z < Back; z += TileSize)
                using (mesh.At(x, 0, z)) mesh.In(TileAt(middle + x, random.NextSingle()).Shine(.45f)).AddBoxTop(Size, Size, .08f);
        for (int ridge = 0; ridge < ridges.Length; ridge++) DrawRidge(mesh, ridge, middle, width);
        if (CountryMap.CountryOf((int)(middle / Railway.StretchLength)).HillHeight > 0) return;
        for (int row = 0; row < waves.Length; row++)
            using (mesh.At(0, waves[row].Y, waves[row].Z))
                mesh.Wave(width + .2f, 2.5f, 6 + row, Palette.Sky.Mix(Palette.Lagoon, .2f).Mix(Palette.Ocean, .15f + row * .2f),
                    Palette.Milk.Mix(Palette.Sky, .2f + row * .25f));
    }

    // At a border some tiles change sooner than their neighbours.
    static Colour TileAt(float x, float shade)
    {
        var (from, to, progress) = CountryMap.CountriesAt(x);
        progress = Math.Clamp(progress + (shade - .5f) * 4 * progress * (1 - progress), 0, 1);
        return from.Ground.Light.Mix(from.Ground.Dark, shade).Mix(to.Ground.Light.Mix(to.Ground.Dark, shade), progress);
    }

    // A sheet with a round edge on top. It has no ends, so that the next part joins it unseen.
    static void DrawRidge(MeshBuilder mesh, int ridge, float middle, int width)
    {
        const float Round = .35f;
        uint[]? before = null;
        for (float x = -width / 2; x <= width / 2; x++)
        {
            var top = Top(ridge, middle + x) with { X = x };
            float slope = Top(ridge, middle + x + .5f).Y - Top(ridge, middle + x - .5f).Y;
            var (from, to, progress) = CountryMap.CountriesAt(middle + x);
            mesh.Paint = from.Hills[ridge].Mix(to.Hills[ridge], progress).Shine(.15f);
            uint[] column =
            [
                mesh.Add(new(x, MathF.Min(top.Y - 1, -3), top.Z - Round), -Vector3.UnitZ),
                .. Angle.DirectionsBetween(0, 135, 3).Select(direction =>
                    mesh.Add(top + new Vector3(0, direction.Y - 1, -direction.X) * Round,
                    new(-slope * direction.Y, direction.Y, -direction.X))),
            ];
            for (int i = 1; before is not null && i < column.Length; i++) mesh.AddQuad(before[i - 1], before[i], column[i], column[i - 1]);
            before = column;
        }
    }
}
