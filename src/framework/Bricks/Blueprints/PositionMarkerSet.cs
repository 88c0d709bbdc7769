namespace Mobbi;

/// <summary>Markers for the target positions of a model's bricks, in building order.</summary>
sealed class PositionMarkerSet
{
    /// <summary>Maximum distance from its target position at which a brick counts as correctly placed, in units.</summary>
    public const float checkRange = .27f;

    public List<PositionMarker> Markers { get; } = [];

    /// <summary>Index of the first free target position, or 0 if there is none.</summary>
    public int NextIndex => Math.Max(Markers.FindIndex(static marker => !marker.IsLocked), 0);

    /// <summary>Creates a marker at the current position of each brick.</summary>
    /// <param name="parent">Object that contains the markers.</param>
    public void Create(FreeBuildKiroBrick[] bricks, Transform parent)
    {
        foreach (var brick in bricks)
        {
            var marker = new SceneObject($"{brick.Name}_Marker").Add<PositionMarker>(marker => marker.AcceptableBrick = brick);
            marker.Transform.CopyPose(brick.Transform);
            marker.Transform.Parent = parent;
            Markers.Add(marker);
        }
    }

    /// <summary>Whether a position is a free target position where the brick fits.</summary>
    public bool IsOpenAt(Vector3 position, FreeBuildKiroBrick brick) =>
        Markers.Exists(marker => marker.IsOpenFor(brick) && marker.DistanceTo(position) <= checkRange);

    /// <summary>
    /// Returns the nearest target position at about the same height as a brick, or the first target position if there is none at that
    /// height.
    /// </summary>
    public PositionMarker FindNearest(KiroBrick brick)
    {
        var position = brick.Transform.Position;
        return Markers.Where(marker => IsAtSameHeight(marker, position)).MinBy(marker => marker.DistanceTo(position)) ?? Markers[0];
    }

    static bool IsAtSameHeight(PositionMarker marker, Vector3 position)
    {
        const float MaxHeightAbove = .1f;
        const float MaxHeightBelow = .15f;
        float heightAboveMarker = position.Y - marker.Transform.Position.Y;
        return heightAboveMarker is >= -MaxHeightBelow and <= MaxHeightAbove;
    }

    /// <summary>
    /// Returns the nearest free target position that a dragged brick covers, or null if there is none or the brick cannot connect there.
    /// </summary>
    public Vector3? FindCovered(FreeBuildKiroBrick brick, Vector3 dragPosition)
    {
        var brickSize = GetSize(brick.OutlineWorld);
        // A finger hides small bricks, so that the player cannot place them precisely.
        var reach = Vector2.Max(new(brickSize.X / 2, brickSize.Y), new(GetFingertipRadius(dragPosition)));
        var coveredPositions =
            from marker in Markers
            where marker.IsOpenFor(brick)
            let position = marker.Transform.Position
            let offset = Vector2.Abs((position - dragPosition).AsVector2())
            where offset.X <= reach.X && offset.Y <= reach.Y
            orderby offset.Length()
            select position;
        foreach (var position in coveredPositions)
            if (CanSnapAt(position)) return position;
        return null;

        bool CanSnapAt(Vector3 position) =>
            brick.GetSnappingPegAndHolePair(position) is { } pair && Vector3.Distance(pair.SnapPosition, position) < checkRange;
    }

    // Returns half the width of a fingertip at a position, in units.
    static float GetFingertipRadius(Vector3 position)
    {
        if (Camera.Main is not { } camera) return 0;
        var projection = new ScreenProjection(camera);
        float pixelsPerUnit = Vector2.Distance(projection.ToScreen(position), projection.ToScreen(position.Add(x: 1)));
        return Pointers.FingertipPixels / 2 / pixelsPerUnit;
    }

    static Vector2 GetSize(Vector2[] outline) =>
        outline.Length > 0 ? outline.Aggregate(Vector2.Max) - outline.Aggregate(Vector2.Min) : default;

    public void Clear()
    {
        foreach (var marker in Markers) marker.Object.Destroy();
        Markers.Clear();
    }
}
