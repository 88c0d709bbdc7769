using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>The way that its object has come, for as long as it stays in the air.</summary>
public sealed class TrailRenderer : FlatRenderer
{
    readonly List<Vector3> points = [];
    readonly List<double> creationTimes = [];

    internal override bool ReceivesUpdates => true;

    /// <summary>Seconds until a piece of the trail is gone.</summary>
    public float Lifetime { get; set; } = 1;

    /// <summary>Width where the object is.</summary>
    public float Width { get; set; } = .3f;

    public float EndWidth { get; set; }

    public KeyCurve? WidthCurve { get; set; }

    public Tint? EndColour { get; set; }

    public Gradient? Gradient { get; set; }

    public Texture? Texture { get; set; }

    /// <summary>Switched off, what is there still fades.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>How far the object goes until the trail gets another point.</summary>
    public float PointSpacing { get; set; } = .1f;

    public int Count => points.Count;

    public override Bounds Bounds
    {
        get
        {
            Vector3 low = Transform.Position;
            Vector3 high = low;
            Vector3 edge = new(MathF.Max(Width, EndWidth) / 2);
            foreach (var point in points)
            {
                low = Vector3.Min(low, point);
                high = Vector3.Max(high, point);
            }
            return new(low - edge, high + edge);
        }
    }

    /// <summary>For objects that jump to another place.</summary>
    public void Clear()
    {
        points.Clear();
        creationTimes.Clear();
    }

    protected override void OnLateUpdate()
    {
        // The first point follows the object; the one behind it stands when it is far enough away.
        int old = creationTimes.Count;
        while (old > 0 && Time.Now - creationTimes[old - 1] >= Lifetime) old--;
        points.RemoveRange(old, points.Count - old);
        creationTimes.RemoveRange(old, creationTimes.Count - old);
        if (!IsEmitting) return;
        var position = Transform.Position;
        if (points.Count < 2 || Vector3.DistanceSquared(points[1], position) > PointSpacing * PointSpacing)
        {
            points.Insert(0, position);
            creationTimes.Insert(0, Time.Now);
        }
        else (points[0], creationTimes[0]) = (position, Time.Now);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (points.Count < 2) return;
        var colour = FinalColour;
        batch.SetTexture(this, Surface.Texture ?? Texture);
        new Ribbon
        {
            Points = CollectionsMarshal.AsSpan(points), ToWorld = Matrix4x4.Identity, Width = Width, EndWidth = EndWidth,
                WidthCurve = WidthCurve,
            Colour = colour, EndColour = EndColour ?? colour.WithAlpha(0), Gradient = Gradient,
        }.Draw(batch);
    }
}
