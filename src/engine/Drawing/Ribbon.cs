namespace Toybox;

/// <summary>Strip of triangles through a list of points, which always faces the camera.</summary>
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

    // Number of points along the ribbon. A closed ribbon returns to its first point.
    int Count => Points.Length + (IsClosed ? 1 : 0);

    /// <summary>Adds the ribbon's triangles to a sprite batch.</summary>
    public void Draw(SpriteBatch batch)
    {
        const float MinLength = 1e-5f;
        float length = MeasureLength();
        if (length < MinLength) return;
        float distance = 0;
        var side = Vector3.Zero;
        for (int i = 0; i < Count; i++)
        {
            if (i > 0) distance += SegmentLengthBefore(i);
            // If the line points straight at the camera, the previous direction is kept.
            side = FindSideAt(i, batch.Camera) ?? side;
            int vertex = AddCrossSection(batch, GetPoint(i), side, distance, distance / length);
            if (i > 0) batch.AddStrip(vertex - 2, vertex);
        }
    }

    // Adds the vertices on both edges of the ribbon, and returns the index of the first.
    int AddCrossSection(SpriteBatch batch, Vector3 point, Vector3 side, float distance, float progress)
    {
        var edgeOffset = side * HalfWidthAt(progress);
        var colour = ColourAt(progress);
        float u = (TextureLength > 0 ? distance / TextureLength : progress) + TextureOffset;
        int first = batch.Add(point - edgeOffset, new(u, 1), colour);
        batch.Add(point + edgeOffset, new(u, 0), colour);
        return first;
    }

    // Returns the unit vector across the ribbon at a point, or null if the ribbon points straight at the camera there.
    Vector3? FindSideAt(int i, CameraAxes camera)
    {
        const float MinLengthSquared = 1e-9f;
        var across = Vector3.Cross(camera.DirectionTo(GetPoint(i)), GetPoint(i + 1) - GetPoint(i - 1));
        return across.LengthSquared() > MinLengthSquared ? Vector3.Normalize(across) : null;
    }

    float MeasureLength()
    {
        float length = 0;
        for (int i = 1; i < Count; i++) length += SegmentLengthBefore(i);
        return length;
    }

    float SegmentLengthBefore(int i) => Vector3.Distance(Points[i - 1], Points[i % Points.Length]);

    float HalfWidthAt(float progress) => float.Lerp(Width, EndWidth, progress) * (WidthCurve?.Evaluate(progress) ?? 1) / 2;

    RgbaColour ColourAt(float progress)
    {
        var colour = RgbaColour.Lerp(Colour, EndColour, progress);
        return Gradient is null ? colour : colour * RgbaColour.FromGradient(Gradient, progress);
    }

    // Returns a point in world space. An index outside the ribbon wraps around if the ribbon is closed, and is clamped otherwise.
    Vector3 GetPoint(int i)
    {
        int index = IsClosed ? (i + Points.Length) % Points.Length : Math.Clamp(i, 0, Points.Length - 1);
        return Vector3.Transform(Points[index], ToWorld);
    }
}
