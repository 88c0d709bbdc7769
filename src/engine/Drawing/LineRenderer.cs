using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>A ribbon through points that always shows its flat side: strings, hoses, jets of water.</summary>
public sealed class LineRenderer : FlatRenderer
{
    readonly List<Vector3> points = [];
    Bounds bounds;
    bool isChanged = true;
    int boundsVersion = -1;
    (Transform From, Transform To)? ends;

    /// <summary>Setting the count draws out or drops the last points.</summary>
    public int Count
    {
        get => points.Count;
        set
        {
            var last = points.Count > 0 ? points[^1] : default;
            while (points.Count < value) points.Add(last);
            points.RemoveRange(value, points.Count - value);
            isChanged = true;
        }
    }

    public Vector3 this[int index]
    {
        get => points[index];
        set
        {
            points[index] = value;
            isChanged = true;
        }
    }

    /// <summary>Width at the start, and at the end unless there is a curve.</summary>
    public float Width { get; set; } = .1f;

    public float? EndWidth { get; set; }

    /// <summary>Multiplies the width along the line, 0 to 1.</summary>
    public KeyCurve? WidthCurve { get; set; }

    public Tint? EndColour { get; set; }

    public Gradient? Gradient { get; set; }

    /// <summary>Runs along the line, from its left edge to its right one.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Length of line that one picture covers; 0 stretches one over the whole.</summary>
    public float TextureLength { get; set; }

    /// <summary>Slides the picture along the line, counted in pictures.</summary>
    public float TextureOffset { get; set; }

    /// <summary>Shaded like a tube, as hoses and ropes are.</summary>
    public bool IsTube { get; set; }

    /// <summary>The points are places in the world, not relative to the object.</summary>
    public bool UsesWorldSpace { get; set; } = true;

    /// <summary>The last point leads back to the first.</summary>
    public bool IsClosed { get; set; }

    public override Bounds Bounds
    {
        get
        {
            FollowAttachments();
            if (!isChanged && (UsesWorldSpace || boundsVersion == Transform.Version)) return bounds;
            isChanged = false;
            Vector3 low = new(float.MaxValue);
            Vector3 high = new(float.MinValue);
            foreach (var point in points)
            {
                low = Vector3.Min(low, point);
                high = Vector3.Max(high, point);
            }
            if (points.Count == 0)
            {
                high = UsesWorldSpace ? Transform.Position : default;
                low = high;
            }
            var edge = new Vector3(MathF.Max(Width, EndWidth ?? 0) / 2);
            bounds = new(low - edge, high + edge);
            if (!UsesWorldSpace) bounds = bounds.Transformed(Transform.ToWorld);
            boundsVersion = Transform.Version;
            return bounds;
        }
    }

    public void SetPoints(ReadOnlySpan<Vector3> line)
    {
        points.Clear();
        points.AddRange(line);
        isChanged = true;
    }

    public void Clear() => Count = 0;

    /// <summary>Ties its ends to two things, wherever they are seen: it goes along when one of them sways.</summary>
    public void AttachEnds(Transform from, Transform to)
    {
        Count = Math.Max(Count, 2);
        ends = (from, to);
    }

    internal override void Draw(SpriteBatch batch)
    {
        FollowAttachments();
        if (points.Count < 2) return;
        var colour = FinalColour;
        batch.SetTexture(this, Surface.Texture ?? Texture, IsTube);
        var place = UsesWorldSpace ? Matrix4x4.Identity : Transform.ToWorld;
        new Ribbon
        {
            Points = CollectionsMarshal.AsSpan(points), ToWorld = place, Width = Width, EndWidth = EndWidth
                ?? Width, WidthCurve = WidthCurve,
            Colour = colour, EndColour = EndColour ?? colour, Gradient = Gradient, TextureLength = TextureLength,
            TextureOffset = TextureOffset + Surface.Slide,
            IsClosed = IsClosed,
        }.Draw(batch);
    }

    private protected override void InvalidateBounds() => isChanged = true;

    void FollowAttachments()
    {
        if (ends is var (from, to) && Count > 1) (this[0], this[^1]) = (from.Position, to.Position);
    }
}
