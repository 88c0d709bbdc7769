namespace Toybox;

/// <summary>Adds images with a radial fill to a <see cref="UiBatch"/>. The fill runs clockwise from the top.</summary>
static class RadialQuads
{
    // Corners and side midpoints of the image, clockwise from the top, as fractions of the image's size. The last point equals the first.
    static readonly Vector2[] rim =
        [new(.5f, 1), new(1, 1), new(1, .5f), new(1, 0), new(.5f, 0), new(0, 0), new(0, .5f), new(0, 1), new(.5f, 1)];

    /// <summary>Adds an image with a radial fill, as up to eight triangles around its centre.</summary>
    public static void AddRadialFill(this UiBatch batch, UiRegion region, UiArea area, RgbaColour tint, float fillAmount)
    {
        int segmentCount = rim.Length - 1;
        float filledSegments = fillAmount * segmentCount;
        uint packedTint = batch.Pack(tint);
        for (int i = 0; i < segmentCount && filledSegments > i; i++)
        {
            bool isPartial = filledSegments < i + 1;
            var end = VertexAt(isPartial ? GetRimPoint(fillAmount) : rim[i + 1]);
            // The quad is a triangle, because its last two corners coincide.
            batch.AddVertices(region.Texture, VertexAt(new(.5f)), VertexAt(rim[i]), end, end);
        }

        UiVertex VertexAt(Vector2 fraction)
        {
            var position = Vector3.Transform(new(area.PointAt(fraction), 0), batch.ToWorld);
            float u = region.UpperLeft.X + (region.LowerRight.X - region.UpperLeft.X) * fraction.X;
            float v = region.LowerRight.Y + (region.UpperLeft.Y - region.LowerRight.Y) * fraction.Y;
            return new(position, new(u, v), packedTint);
        }
    }

    // Returns the point on the edge of the image at which the fill ends, as fractions of the image's size.
    static Vector2 GetRimPoint(float fillAmount)
    {
        float angle = fillAmount * MathF.Tau;
        var direction = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
        direction *= .5f / MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y));
        return direction + new Vector2(.5f);
    }
}
