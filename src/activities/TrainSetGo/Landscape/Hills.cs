namespace Mobbi.TrainSetGo;

/// <summary>One of the three sawn ridges behind the floor. It runs along the whole line without a joint, and comes round with it.</summary>
/// <param name="Bumps">How many it has on the whole line.</param>
sealed record Hills(float Z, int Bumps, Func<Country, Country.Hill> In)
{
    public static readonly Hills
        Near = new(27.5f, 112, static country => country.Near),
        Middle = new(35, 83, static country => country.Middle),
        Far = new(47, 61, static country => country.Far);

    public static readonly Hills[] All = [Near, Middle, Far];

    // The round edge, from the front over the top: degrees.
    static readonly float[] edge = [0, 45, 90, 135];

    public float HeightAt(float x)
    {
        var (from, to, share) = Atlas.Around(x);
        float turn = x / Railway.Period * MathF.Tau,
            wave = .8f * MathF.Sin(turn * Bumps + Z) + .35f * MathF.Sin(turn * (Bumps * 8 / 5) + 1.3f);
        return float.Lerp(In(from).Height + In(from).Wave * wave, In(to).Height + In(to).Wave * wave, share);
    }

    /// <summary>The part around a place, so wide. It has no ends, so that the next part joins it unseen.</summary>
    public void Draw(MeshBuilder builder, float middle, int wide)
    {
        const float Round = .35f;
        uint[]? before = null;
        for (int step = 0; step <= wide; step++)
        {
            float x = step - wide / 2f, top = HeightAt(middle + x), slope = HeightAt(middle + x + .5f) - HeightAt(middle + x - .5f);
            var (from, to, share) = Atlas.Around(middle + x);
            builder.Paint = In(from).Colour.Mix(In(to).Colour, share).Shine(.15f);
            uint[] column = [builder.Add(new(x, MathF.Min(top - 1, -3), -Round), -Vector3.UnitZ), .. edge.Select(Angle.Way).Select(way =>
                builder.Add(new(x, top + Round * (way.Y - 1), -Round * way.X), new(-slope * way.Y, way.Y, -way.X)))];
            for (int i = 1; before is not null && i < column.Length; i++) builder.Quad(before[i - 1], before[i], column[i], column[i - 1]);
            before = column;
        }
    }
}
