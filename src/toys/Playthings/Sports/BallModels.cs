namespace Toybox.Toys.Playthings;

/// <summary>3D models of balls with a radius of 1, centred on the origin.</summary>
static class BallModels
{
    /// <summary>Creates the model of a basketball with two crossed seams and two curved ones.</summary>
    public static Model CreateBasketball(Colour skin) =>
        Create(skin.WithGloss(.35f), cellSize: .06f, [new(GetBasketballSeamDistance, Palette.Night.WithGloss(.3f))]);

    /// <summary>Creates the model of a tennis ball with a single winding seam.</summary>
    public static Model CreateTennisBall(Colour skin, Colour seam) =>
        Create(skin.WithGloss(.08f), cellSize: .07f, [new(GetTennisSeamDistance, seam.WithGloss(.08f))]);

    /// <summary>Creates the model of a ball with a painted surface pattern.</summary>
    public static Model Create(Paint skin, float cellSize, PaintRegion[] pattern) =>
        ShapeMesher.Build(Sdf.Sphere(1), skin, pattern, cellSize);

    // Returns the signed distance from the edge of the nearest seam: one of two straight seams that cross, or of two curved ones.
    static float GetBasketballSeamDistance(Vector3 position)
    {
        const float HalfSeamWidth = .035f;
        float verticalSeam = MathF.Abs(position.X);
        float horizontalSeam = MathF.Abs(position.Y);
        float curvedSeam = MathF.Abs(MathF.Abs(position.X) - .55f - .35f * position.Z * position.Z);
        return MathF.Min(MathF.Min(verticalSeam, horizontalSeam), curvedSeam) - HalfSeamWidth;
    }

    static float GetTennisSeamDistance(Vector3 position)
    {
        const float HalfSeamWidth = .1f;
        float centreLine = position.Y * position.Y - position.X * position.X + .9f * position.Z;
        return MathF.Abs(centreLine) - HalfSeamWidth;
    }
}
