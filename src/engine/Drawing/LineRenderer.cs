using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Draws a line through a list of points as a camera-facing ribbon, for example for a string, a hose or a jet of water.</summary>
public sealed class LineRenderer : RibbonRenderer
{
    readonly List<Vector3> points = [];

    // Version of the points, which is incremented with each change.
    int pointsVersion;

    CachedBounds<(int PointsVersion, float Width, float? EndWidth, int? TransformVersion)> bounds;

    (Transform From, Transform To)? ends;

    public LineRenderer() => Width = .1f;

    /// <summary>Number of points in the line. When it is increased, the new points are copies of the last one.</summary>
    public int Count
    {
        get => points.Count;
        set
        {
            var last = points.Count > 0 ? points[^1] : default;
            while (points.Count < value) points.Add(last);
            points.RemoveRange(value, points.Count - value);
            pointsVersion++;
        }
    }

    public Vector3 this[int index]
    {
        get => points[index];
        set
        {
            if (points[index] == value) return;
            points[index] = value;
            pointsVersion++;
        }
    }

    /// <summary>Width at the end of the line, in units. Null for the same width as at the start.</summary>
    public float? EndWidth { get; set; }

    /// <summary>Length of one texture repeat along the line, in units. 0 stretches the texture over the whole line.</summary>
    public float TextureLength { get; set; }

    /// <summary>Texture offset along the line, in texture repeats.</summary>
    public float TextureOffset { get; set; }

    /// <summary>Whether the line is shaded like a tube, as for hoses and ropes.</summary>
    public bool IsTube { get; set; }

    /// <summary>Whether the points are in world space instead of local space.</summary>
    public bool UsesWorldSpace { get; set; } = true;

    /// <summary>Whether the line is a closed loop, with its last point connected to the first.</summary>
    public bool IsClosed { get; set; }

    public override Bounds Bounds
    {
        get
        {
            MoveEndsToAttachments();
            int? transformVersion = UsesWorldSpace ? null : Transform.Version;
            var key = (pointsVersion, Width, EndWidth, transformVersion);
            if (!bounds.IsValidFor(key)) bounds.Store(key, MeasureBounds());
            return bounds.Value;
        }
    }

    public void SetPoints(ReadOnlySpan<Vector3> newPoints)
    {
        points.Clear();
        points.AddRange(newPoints);
        pointsVersion++;
    }

    public void Clear() => Count = 0;

    /// <summary>Attaches both ends of the line to objects, so that they move with them.</summary>
    public void AttachEnds(Transform from, Transform to)
    {
        Count = Math.Max(Count, 2);
        ends = (from, to);
    }

    internal override void Draw(SpriteBatch batch)
    {
        MoveEndsToAttachments();
        if (points.Count < 2) return;
        batch.StartDrawCall(this, Surface.Texture ?? Texture, IsTube);
        var ribbon = CreateRibbon(CollectionsMarshal.AsSpan(points)) with
        {
            ToWorld = UsesWorldSpace ? Matrix4x4.Identity : Transform.LocalToWorld,
            EndWidth = EndWidth ?? Width,
            TextureLength = TextureLength,
            TextureOffset = TextureOffset + Surface.LineTextureOffset,
            IsClosed = IsClosed,
        };
        ribbon.Draw(batch);
    }

    private protected override void InvalidateBounds() => bounds.Invalidate();

    Bounds MeasureBounds()
    {
        var centreLine = Bounds.Empty;
        foreach (var point in points) centreLine = centreLine.Including(point);
        if (centreLine.IsEmpty) centreLine = centreLine.Including(UsesWorldSpace ? Transform.Position : Vector3.Zero);
        var measured = centreLine.ExpandedBy(MathF.Max(Width, EndWidth ?? 0) / 2);
        return UsesWorldSpace ? measured : measured.Transformed(Transform.LocalToWorld);
    }

    void MoveEndsToAttachments()
    {
        if (ends is not { } attachments || Count < 2) return;
        this[0] = attachments.From.Position;
        this[^1] = attachments.To.Position;
    }
}
