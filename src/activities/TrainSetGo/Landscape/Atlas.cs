namespace Mobbi.TrainSetGo;

/// <summary>Which country each stretch of the line leads through, and who says what stands there.</summary>
static class Atlas
{
    static readonly (Region Region, Action<Plot> Fill)[] stretches = [.. Enumerable.Repeat<(Region, Action<Plot>)>((new(), _ => { }), 32)];

    public static Region RegionOf(int stretch) => stretches[Line.Round(stretch)].Region;

    public static void Fill(Plot plot) => stretches[plot.Stretch].Fill(plot);

    /// <summary>The regions around a place, and how far the first has given way to the second: that happens only near their border.</summary>
    public static (Region From, Region To, float Share) Around(float x)
    {
        const float Melting = 28;
        int next = (int)MathF.Round(x / Line.Stretch);
        float share = Math.Clamp((x - next * Line.Stretch) / Melting + .5f, 0, 1);
        return (RegionOf(next - 1), RegionOf(next), share * share * (3 - 2 * share));
    }
}
