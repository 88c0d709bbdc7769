namespace Toybox;

/// <summary>Computes the orthographic projections for shadow maps and ambient occlusion maps.</summary>
static class ShadowProjection
{
    /// <summary>Returns the tightest projection along the direction of a light that contains the given bounds.</summary>
    /// <param name="toLight">Unit vector towards the light.</param>
    /// <param name="size">Width and height of the map, in texels. The projection snaps to whole texels, so that shadows do not flicker
    /// while the camera moves.</param>
    /// <param name="minTexelSize">Minimum width of a texel, in units. Smaller texels would cause visible lines in soft shadows.</param>
    public static Matrix4x4 Fit(Bounds bounds, Vector3 toLight, int size, float minTexelSize = .04f)
    {
        var up = MathF.Abs(toLight.Y) > .99f ? Vector3.UnitZ : Vector3.UnitY;
        var lightView = Matrix4x4.CreateLookAtLeftHanded(toLight, Vector3.Zero, up);
        var lit = MeasureInView(bounds, lightView);
        Vector3 extent = Vector3.Max(lit.Max - lit.Min, new(size * minTexelSize, size * minTexelSize, 0));
        var projection = lightView * Matrix4x4.CreateTranslation(-lit.Centre)
            * Matrix4x4.CreateScale(2 / extent.X, 2 / extent.Y, 2 / extent.Z);
        return projection with { M41 = RoundToTexel(projection.M41, size), M42 = RoundToTexel(projection.M42, size) };
    }

    /// <summary>Returns the horizontal and vertical scale of a projection, from world units to clip space.</summary>
    public static Vector2 GetScale(Matrix4x4 projection)
    {
        // Clip space is 2 units wide and high.
        float clipWidthOfUnit = new Vector3(projection.M11, projection.M21, projection.M31).Length();
        float clipHeightOfUnit = new Vector3(projection.M12, projection.M22, projection.M32).Length();
        return new(clipWidthOfUnit, clipHeightOfUnit);
    }

    // Returns the bounding box of the transformed corners.
    static Bounds MeasureInView(Bounds bounds, Matrix4x4 view)
    {
        const int CornerCount = 8;
        var measured = Bounds.Empty;
        for (int i = 0; i < CornerCount; i++)
        {
            // Each bit of the index selects the minimum or the maximum of one axis.
            Vector3 fraction = new(i & 1, i >> 1 & 1, i >> 2);
            measured = measured.Including(Vector3.Transform(bounds.Min + (bounds.Max - bounds.Min) * fraction, view));
        }
        return measured;
    }

    static float RoundToTexel(float clipPosition, int size) => MathF.Round(clipPosition * size / 2) * 2 / size;
}
