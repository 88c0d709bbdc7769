namespace Toybox;

/// <summary>Strip of triangles along a list of points, which always faces the camera.</summary>
readonly ref struct Ribbon
{
    public ReadOnlySpan<Vector3> Points { get; init; }
    public Matrix4x4 ToWorld { get; init; }
    public float Width { get; init; }
    public float EndWidth { get; init; }
    public KeyframeCurve? WidthCurve { get; init; }
    public RgbaColour Colour { get; init; }
    public RgbaColour EndColour { get; init; }
    public Gradient? Gradient { get; init; }
    public float TextureLength { get; init; }
    public float TextureOffset { get; init; }
    public bool IsClosed { get; init; }

    /// <summary>Adds the triangles to a batch.</summary>
    public void Draw(SpriteBatch batch)
    {
        int count = Points.Length + (IsClosed ? 1 : 0);
        float length = 0;
        for (int i = 1; i < count; i++) length += SegmentLengthBefore(i);
        if (length < 1e-5f) return;
        float distance = 0;
        var side = Vector3.Zero;
        int previousVertex = -1;
        for (int i = 0; i < count; i++)
        {
            Vector3 point = Vector3.Transform(Points[i % Points.Length], ToWorld);
            Vector3 previous = Vector3.Transform(Points[PreviousIndex(i)], ToWorld);
            Vector3 next = Vector3.Transform(Points[NextIndex(i)], ToWorld);
            if (i > 0) distance += SegmentLengthBefore(i);
            var across = Vector3.Cross(batch.Camera.DirectionTo(point), next - previous);
            // If the line points straight at the camera, the previous direction is kept.
            if (across.LengthSquared() > 1e-9f) side = Vector3.Normalize(across);

            float progress = distance / length;
            var edgeOffset = side * HalfWidthAt(progress);
            var colour = ColourAt(progress);
            float u = (TextureLength > 0 ? distance / TextureLength : progress) + TextureOffset;
            int vertex = batch.Add(point - edgeOffset, new(u, 1), colour);
            batch.Add(point + edgeOffset, new(u, 0), colour);
            if (previousVertex >= 0) batch.AddStrip(previousVertex, vertex);
            previousVertex = vertex;
        }
    }

    float SegmentLengthBefore(int i) => Vector3.Distance(Points[i - 1], Points[i % Points.Length]);

    float HalfWidthAt(float progress) => float.Lerp(Width, EndWidth, progress) * (WidthCurve?.Evaluate(progress) ?? 1) / 2;

    RgbaColour ColourAt(float progress)
    {
        var colour = RgbaColour.Lerp(Colour, EndColour, progress);
        return Gradient is null ? colour : colour * RgbaColour.FromGradient(Gradient, progress);
    }

    int PreviousIndex(int i) => IsClosed ? (i % Points.Length + Points.Length - 1) % Points.Length : Math.Max(i - 1, 0);

    int NextIndex(int i) => IsClosed ? (i + 1) % Points.Length : Math.Min(i + 1, Points.Length - 1);
}
