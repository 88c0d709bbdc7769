namespace Mobbi.Treehouse;

/// <summary>
/// The one curve of the skate park, in the units of the world and seen from the side: a flat bottom between two quarter circles, with a
/// deck on each side. All that rides, stands or is drawn there follows it.
/// </summary>
static class HalfPipe
{
    /// <summary>Half of the flat bottom, the size of the curves, and how high the bottom is.⧉3</summary>
    public const float FlatHalfWidth = .95f;
    public const float Radius = 1.95f;
    public const float Bottom = .3f;

    /// <summary>Where the decks begin, to both sides of the middle, and how high they are.⧉2</summary>
    public const float LipX = FlatHalfWidth + Radius;
    public const float DeckHeight = Bottom + Radius;

    /// <summary>From the side of the viewer to the back.⧉2</summary>
    public const float FrontZ = -1.3f;
    public const float Back = 2.6f;

    /// <summary>Six skaters have room behind each other.</summary>
    public const int Lanes = 6;

    /// <summary>From the ground under the wheels to the feet of whoever rides.</summary>
    public const float BoardHeight = .29f;

    const float HalfLength = FlatHalfWidth + Radius * MathF.PI / 2;

    public static float LaneZ(int lane) => FrontZ + .45f + .6f * lane;

    /// <summary>How high the ground is.</summary>
    public static float HeightAt(float x)
    {
        float over = Math.Clamp(MathF.Abs(x) - FlatHalfWidth, 0, Radius);
        return MathF.Abs(x) >= LipX ? DeckHeight : DeckHeight - MathF.Sqrt(Radius * Radius - over * over);
    }

    /// <summary>The part of the curve that is above or below a place: see <see cref="PoseAt"/>.</summary>
    public static float ProgressAt(float x)
    {
        float far = MathF.Min(MathF.Abs(x), LipX - BoardHeight);
        float over = MathF.Max(far - FlatHalfWidth, 0) / (Radius - BoardHeight);
        return MathF.Sign(x) * (MathF.Min(far, FlatHalfWidth) + Radius * MathF.Asin(over)) / HalfLength;
    }

    /// <summary>Where the feet are on the curve, and how far whoever stands there leans, in degrees.</summary>
    /// <param name="progress">-1 is the left lip, 0 the middle and 1 the right lip.</param>
    public static (Vector2 Feet, float Lean) PoseAt(float progress)
    {
        float way = MathF.Abs(progress) * HalfLength;
        float side = MathF.Sign(progress);
        if (way <= FlatHalfWidth) return (new(side * way, Bottom + BoardHeight), 0);
        float angle = (way - FlatHalfWidth) / Radius;
        var (sin, cos) = MathF.SinCos(angle);
        return (new(side * (FlatHalfWidth + (Radius - BoardHeight) * sin), DeckHeight - (Radius - BoardHeight) * cos),
            side * float.RadiansToDegrees(angle));
    }

    /// <summary>The way from one wall up the other. Like a pendulum it is slow at its ends.</summary>
    /// <param name="from">The side on which it begins: -1 is left.</param>
    /// <param name="reach">The share of the walls that it uses.</param>
    public static Vector3[] Path(float from, float reach)
    {
        const int Steps = 12;
        const float Near = .01f;
        var points = new Vector3[3 * Steps + 1];
        for (int i = 0; i <= Steps; i++)
        {
            var handle = (PointAt(i + Near) - PointAt(i - Near)) / (6 * Near);
            points[3 * i] = PointAt(i);
            if (i > 0) points[3 * i - 1] = points[3 * i] - handle;
            if (i < Steps) points[3 * i + 1] = points[3 * i] + handle;
        }
        return points;

        Vector3 PointAt(float step) => new(PoseAt(from * reach * MathF.Cos(MathF.PI * step / Steps)).Feet, 0);
    }
}
