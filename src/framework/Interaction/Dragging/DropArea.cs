using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Screen area covered by a dragged object. Decides on which target the player drops the object, no matter where the pointer holds it.
/// </summary>
public readonly struct DropArea
{
    /// <summary>
    /// Maximum distance by which the dragged object can miss a drop target that still counts as covered, in fingertips.
    /// </summary>
    const float Tolerance = 1 / 3f;

    /// <summary>Search radius multiplier for drop targets on the object behind the dragged one, such as a bed.</summary>
    const float OwnerRadiusFactor = 2;

    /// <summary>Maximum height from which an object falls onto a drop target, in fingertips.</summary>
    const float MaxFall = 1.5f;

    static readonly List<RayHit> hits = SceneCollections.CreateList<RayHit>();

    readonly SceneObject item;
    readonly Camera camera;
    readonly PointerEvent pointer;
    readonly ScreenProjection projection;
    readonly Vector3 position;
    readonly Vector2 halfSize;

    /// <summary>Calculates the screen area covered by a dragged object.</summary>
    /// <param name="freePosition">Position that the object would have without snapping, in world space. Null for its current
    /// position.</param>
    public DropArea(SceneObject item, Camera camera, PointerEvent pointer, Vector3? freePosition = null)
    {
        this.item = item;
        this.camera = camera;
        this.pointer = pointer;
        position = freePosition ?? item.Transform.Position;
        projection = new(camera);
        var footprint = ScreenFootprint.Measure(item, projection);
        Centre = (footprint.Min + footprint.Max) / 2;
        Centre += projection.ToScreen(position) - projection.ToScreen(item.Transform.Position);
        halfSize = (footprint.Max - footprint.Min) / 2;
    }

    /// <summary>Centre of the dragged object on the screen, in pixels.</summary>
    public Vector2 Centre { get; }

    /// <summary>Height of the dragged object on the screen, in pixels.</summary>
    internal float Height => 2 * halfSize.Y;

    // Half the longer side of the dragged object, in pixels. At least a fingertip, because a finger hides smaller objects.
    float Radius => MathF.Max(MathF.Max(halfSize.X, halfSize.Y), Pointers.FingertipPixels);

    /// <summary>
    /// Returns the screen distance between the centre of the dragged object and a drop target, as a fraction of the screen height.
    /// </summary>
    public float DistanceTo(Vector3 target) => Vector2.Distance(projection.ToScreen(target), Centre) / Screen.Height;

    /// <summary>
    /// Returns the nearest drop target covered by the dragged object. If there is none, returns the nearest one on the object that it was
    /// dropped on, such as a bed or a character, or else the one that it falls onto. Returns null if none is suitable.
    /// </summary>
    /// <param name="accepts">Returns whether a drop target accepts the object. Null if all do.</param>
    /// <param name="origin">Drop target from which the player has dragged the object away, or null. It does not take the object back, and
    /// the object only goes to another drop target that is nearer.</param>
    /// <param name="isOnGround">Whether the object is a character that stands on the ground. It can also stay there, and only goes to a
    /// drop target under the pointer, or to a low one just behind it: see <see cref="GroundDrag"/>.</param>
    public T? FindDropTarget<T>(IReadOnlyCollection<T> targets, Func<T, bool>? accepts = null, T? origin = null, bool isOnGround = false)
        where T : Component
    {
        // A local function of a struct cannot use "this".
        var area = this;
        var covered = targets.Where(target => IsSuitable(target) && area.Covers(target));
        if (isOnGround)
        {
            var drag = new GroundDrag(this, pointer, targets, wasAttached: origin is not null);
            return FindNearest(covered.Where(drag.HasReached), origin);
        }
        var lowerEdge = Centre - halfSize with { X = 0 };
        return FindNearest(covered, origin)
            ?? FindOnObjectAt(Centre, targets, IsSuitable, origin)
            ?? FindOnObjectAt(pointer.Position, targets, IsSuitable, origin)
            ?? FindOnObjectAt(lowerEdge, targets, IsSuitable, origin)
            ?? FindNearest(targets.Where(target => IsSuitable(target) && area.FallsOnto(target)), origin);

        bool IsSuitable(T target) => target.IsAlive() && (target == origin || accepts?.Invoke(target) != false);
    }

    /// <summary>Whether the dragged object hides a drop target, or narrowly misses it.</summary>
    /// <param name="movement">Movement to undo first, in pixels. Zero for the object's current position.</param>
    internal bool Covers(Component target, Vector2 movement = default)
    {
        var distance = Vector2.Abs(GetPixel(target) - Centre + movement) - halfSize;
        return MathF.Max(distance.X, distance.Y) < Tolerance * Pointers.FingertipPixels;
    }

    /// <summary>Returns the screen position of a drop target, in pixels.</summary>
    internal Vector2 GetPixel(Component target) => projection.ToScreen(target.Transform.Position);

    /// <summary>Returns the distance in the world between the dragged object and a drop target, relative to the object's height.</summary>
    internal float GetDistanceInHeights(Component target)
    {
        float pixelsPerUnit = Vector2.Distance(projection.ToScreen(position), projection.ToScreen(position + Vector3.UnitY));
        return Vector3.Distance(target.Transform.Position, position) * pixelsPerUnit / Height;
    }

    // Whether the dragged object falls onto a drop target when it is released.
    bool FallsOnto(Component target)
    {
        var distance = Centre - GetPixel(target);
        return MathF.Abs(distance.X) < halfSize.X && distance.Y > 0 && distance.Y < halfSize.Y + MaxFall * Pointers.FingertipPixels;
    }

    // Returns the nearest drop target that belongs to the object at a pixel behind the dragged one, such as a bed.
    T? FindOnObjectAt<T>(Vector2 pixel, IReadOnlyCollection<T> targets, Func<T, bool> isSuitable, T? origin) where T : Component
    {
        if (FindOwnerAt(pixel, targets) is not { } owner) return null;
        // A character takes things in its hands wherever they are dropped on it.
        bool isCharacter = owner.Object.GetInParents<IHoldTarget>() is not null || owner.Object.GetInParents<ICanHoldItem>() is not null;
        float maxDistance = isCharacter ? float.PositiveInfinity : OwnerRadiusFactor * Radius;
        var nearest = FindNearest(targets.Where(target => isSuitable(target) && IsPart(target, owner)), origin);
        return nearest is not null && GetPixelDistance(nearest) < maxDistance ? nearest : null;
    }

    // Returns null if the object is still nearest to the drop target from which the player has dragged it away.
    T? FindNearest<T>(IEnumerable<T> targets, T? origin) where T : Component
    {
        var nearest = targets.MinBy(GetPixelDistance);
        return nearest == origin ? null : nearest;
    }

    float GetPixelDistance(Component target) => Vector2.Distance(GetPixel(target), Centre);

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
            // Triggers and invisible walls do not hide the objects behind them.
            if (!hit.Collider.IsTrigger && IsDrawn(hit.Object)) return null;
        }
        return null;
    }

    // Whether an object, one of its parts, or the object that it belongs to has a renderer.
    static bool IsDrawn(SceneObject sceneObject) =>
        sceneObject.GetInParents<Renderer>() is not null || sceneObject.GetInChildren<Renderer>() is not null;

    // Returns an object or its nearest ancestor that has drop targets, or null if there is none.
    static Transform? FindOwner<T>(Transform hitTransform, IReadOnlyCollection<T> targets) where T : Component
    {
        for (var ancestor = hitTransform; ancestor is not null; ancestor = ancestor.Parent)
            if (targets.Any(target => target.IsAlive() && IsPart(target, ancestor))) return ancestor;
        return null;
    }
}
