namespace Mobbi;

/// <summary>Screen area covered by a dragged object. Used to find its drop target, no matter where the pointer holds the object.</summary>
public readonly struct DropArea
{
    /// <summary>Search radius multiplier for drop targets on the object behind the dragged one, such as a bed.</summary>
    const float OwnerRadiusFactor = 2;

    static readonly List<RayHit> hits = SceneCollections.CreateList<RayHit>();

    readonly SceneObject item;
    readonly Camera camera;
    readonly PointerEvent pointer;
    readonly ScreenProjection projection;
    readonly float radius;

    /// <summary>Calculates the screen area covered by a dragged object.</summary>
    /// <param name="freePosition">Position that the object would have without snapping, in world space. Null for its current
    /// position.</param>
    public DropArea(SceneObject item, Camera camera, PointerEvent pointer, Vector3? freePosition = null)
    {
        this.item = item;
        this.camera = camera;
        this.pointer = pointer;
        projection = new(camera);
        var footprint = ScreenFootprint.Measure(item, projection);
        Centre = footprint.Centre;
        if (freePosition is { } position) Centre += projection.ToScreen(position) - projection.ToScreen(item.Transform.Position);
        // The radius is at least that of a fingertip, because a finger hides smaller objects.
        radius = MathF.Max(footprint.Radius, Pointers.FingertipPixels);
    }

    /// <summary>Centre of the dragged object on the screen, in pixels.</summary>
    public Vector2 Centre { get; }

    public bool Covers(Vector3 target) => IsWithin(radius, target);

    /// <summary>
    /// Returns the screen distance between the centre of the dragged object and a drop target, as a fraction of the screen height.
    /// </summary>
    public float DistanceTo(Vector3 target) => Vector2.Distance(projection.ToScreen(target), Centre) / Screen.Height;

    /// <summary>
    /// Returns the nearest drop target covered by the dragged object. If there is none, searches a larger area for drop targets on the
    /// object behind it, such as a bed. Returns null if none is suitable.
    /// </summary>
    /// <param name="filter">Returns whether a drop target is suitable. Null if all are.</param>
    public T? FindDropTarget<T>(IReadOnlyCollection<T> targets, Func<T, bool>? filter = null) where T : Component =>
        FindNearest(targets, filter, radius)
        ?? FindOnObjectAt(Centre, targets, filter)
        ?? FindOnObjectAt(pointer.Position, targets, filter);

    // Returns the nearest drop target that belongs to the object behind the dragged one, such as a bed.
    T? FindOnObjectAt<T>(Vector2 pixel, IReadOnlyCollection<T> targets, Func<T, bool>? filter) where T : Component
    {
        var owner = FindOwnerAt(pixel, targets);
        return owner is null ? null : FindNearest(targets, filter, OwnerRadiusFactor * radius, owner);
    }

    T? FindNearest<T>(IReadOnlyCollection<T> targets, Func<T, bool>? filter, float maxDistance, Transform? owner = null)
        where T : Component
    {
        // A local function of a struct cannot use "this".
        var area = this;
        return targets.Where(IsCandidate).MinBy(target => area.GetSquaredDistance(target.Transform.Position));

        bool IsCandidate(T target)
        {
            if (!target.IsAlive() || !area.IsWithin(maxDistance, target.Transform.Position)) return false;
            return (owner is null || IsPart(target, owner)) && filter?.Invoke(target) != false;
        }
    }

    bool IsWithin(float maxDistance, Vector3 target) => GetSquaredDistance(target) <= maxDistance * maxDistance;

    float GetSquaredDistance(Vector3 target) => Vector2.DistanceSquared(projection.ToScreen(target), Centre);

    static bool IsPart(Component component, Transform owner) =>
        component.Transform == owner || component.Transform.IsDescendantOf(owner);

    // Returns the object at a pixel behind the dragged one that has drop targets, or null if there is none.
    Transform? FindOwnerAt<T>(Vector2 pixel, IReadOnlyCollection<T> targets) where T : Component
    {
        Toybox.Physics.RayCastAll(camera.RayThrough(pixel), hits, camera.FarPlane, camera.LayerMask);
        foreach (var hit in hits)
        {
            if (IsPart(hit.Collider, item.Transform)) continue;
            if (FindOwner(hit.Collider.Transform, targets) is { } owner) return owner;
            // Triggers do not hide the objects behind them.
            if (!hit.Collider.IsTrigger) return null;
        }
        return null;
    }

    // Returns an object or its nearest ancestor that has drop targets, or null if there is none.
    static Transform? FindOwner<T>(Transform hitTransform, IReadOnlyCollection<T> targets) where T : Component
    {
        for (var ancestor = hitTransform; ancestor is not null; ancestor = ancestor.Parent)
            if (targets.Any(target => target.IsAlive() && IsPart(target, ancestor))) return ancestor;
        return null;
    }
}
