namespace Toybox;

/// <summary>Lays a strip of triangles along points, flat to the camera.</summary>
readonly ref struct Ribbon
{
    public ReadOnlySpan<Vector3> Points { get; init; }
    public Matrix4x4 ToWorld { get; init; }
    public float Width { get; init; }
    public float EndWidth { get; init; }
    public KeyCurve? WidthCurve { get; init; }
    public Tint Colour { get; init; }
    public Tint EndColour { get; init; }
    public Gradient? Gradient { get; init; }
    public float TextureLength { get; init; }
    public float TextureOffset { get; init; }
    public bool IsClosed { get; init; }

    public void Draw(SpriteBatch batch)
    {
        float whole = 0, along = 0;
        int count = Points.Length + (IsClosed ? 1 : 0);
        for (int i = 1; i < count; i++) whole += Vector3.Distance(Points[i - 1], Points[i % Points.Length]);
        if (whole < 1e-5f) return;
        var side = Vector3.Zero;
        int above = -1;
        for (int i = 0; i < count; i++)
        {
            Vector3 point = Vector3.Transform(Points[i % Points.Length], ToWorld);
            Vector3 back = Vector3.Transform(Points[PreviousIndex(i)], ToWorld);
            Vector3 next = Vector3.Transform(Points[NextIndex(i)], ToWorld);
            if (i > 0) along += Vector3.Distance(Points[i - 1], Points[i % Points.Length]);
            var across = Vector3.Cross(batch.DirectionTo(point), next - back);
            // Where the line runs straight at the eye, it keeps the side that it had.
            if (across.LengthSquared() > 1e-9f) side = Vector3.Normalize(across);
            float progress = along / whole;
            float half = float.Lerp(Width, EndWidth, progress) * (WidthCurve?.Evaluate(progress) ?? 1) / 2;
            var colour = Tint.Lerp(Colour, EndColour, progress);
            if (Gradient is not null) colour *= Tint.FromGradient(Gradient, progress);
            float u = (TextureLength > 0 ? along / TextureLength : progress) + TextureOffset;
            int edge = batch.Add(point - side * half, new(u, 1), colour);
            batch.Add(point + side * half, new(u, 0), colour);
            if (above >= 0) batch.AddStrip(above, edge);
            above = edge;
        }
    }

    int PreviousIndex(int i) => IsClosed ? (i % Points.Length + Points.Length - 1) % Points.Length : Math.Max(i - 1, 0);

    int NextIndex(int i) => IsClosed ? (i + 1) % Points.Length : Math.Min(i + 1, Points.Length - 1);
}
