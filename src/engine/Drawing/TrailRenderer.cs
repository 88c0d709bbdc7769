namespace Toybox;

/// <summary>Draws a fading trail behind a moving object.</summary>
public sealed class TrailRenderer : RibbonRenderer
{
    readonly TrailPoints points = new();

    public TrailRenderer() => Width = .3f;

    internal override bool ReceivesUpdates => true;

    /// <summary>Lifetime of each point of the trail, in seconds.</summary>
    public float Lifetime { get; set; } = 1;

    /// <summary>Width at the end of the trail, in units.</summary>
    public float EndWidth { get; set; }

    /// <summary>Whether the trail grows while the object moves. If false, the existing trail fades out.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>Distance between successive points of the trail, in units.</summary>
    public float PointSpacing { get; set; } = .1f;

    public int Count => points.Count;

    public override Bounds Bounds
    {
        get
        {
            var centreLine = new Bounds(Transform.Position, Transform.Position);
            foreach (var point in points.Positions) centreLine = centreLine.Including(point);
            return centreLine.ExpandedBy(MathF.Max(Width, EndWidth) / 2);
        }
    }

    /// <summary>Clears the trail. Call this after teleporting the object, to avoid a streak between the two positions.</summary>
    public void Clear() => points.Clear();

    protected override void OnLateUpdate()
    {
        points.RemoveExpired(Lifetime);
        if (IsEmitting) FollowObject();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    // Moves the first point with the object. As soon as it is far enough from the second one, a new first point is added.
    void FollowObject()
    {
        var position = Transform.Position;
        bool needsNewPoint = points.Count < 2 || Vector3.DistanceSquared(points.Positions[1], position) > PointSpacing * PointSpacing;
        if (needsNewPoint) points.Add(position);
        else points.ReplaceFirst(position);
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (points.Count < 2) return;
        batch.StartDrawCall(this, Surface.Texture ?? Texture);
        var ribbon = CreateRibbon(points.Positions) with
        {
            EndWidth = EndWidth,
            EndColour = EndColour ?? FinalColour.WithAlpha(0),
        };
        ribbon.Draw(batch);
    }
}
