using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Screen area covered by a dragged object. Decides on which target the player drops the object, no matter where the pointer holds it.
/// </summary>
public readonly struct DropArea
{
    /// <summary>Search radius multiplier for drop targets on the object behind the dragged one, such as a bed.</summary>
    const float OwnerRadiusFactor = 2;

    static readonly List<RayHit> hits = SceneCollections.CreateList<RayHit>();

    readonly SceneObject item;
    readonly Camera camera;
    readonly PointerEvent pointer;
    readonly ScreenProjection projection;
    readonly Vector2 halfSize;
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
        halfSize = (footprint.Max - footprint.Min) / 2;
        // The radius is at least that of a fingertip, because a finger hides smaller objects.
        radius = MathF.Max(footprint.Radius, Pointers.FingertipPixels);
    }

    /// <summary>Centre of the dragged object on the screen, in pixels.</summary>
    public Vector2 Centre { get; }

    public bool Covers(Vector3 target) => IsWithin(radius, target);

    /// <summary>
    /// Whether the dragged object hides a target, or misses it by less than half a fingertip. Unlike <see cref="Covers"/>, this excludes
    /// targets beside a tall object, and those behind an object that the player has put down on the ground.
    /// </summary>
    public bool IsInFrontOf(Vector3 target)
    {
        var reach = halfSize + new Vector2(Pointers.FingertipPixels / 2);
        var distance = Vector2.Abs(projection.ToScreen(target) - Centre);
        // The object stops at the ground, but the pointer does not.
        bool isPutDown = pointer.Position.Y < Centre.Y - reach.Y;
        return !isPutDown && distance.X < reach.X && distance.Y < reach.Y;
    }

    /// <summary>
    /// Whether the object is dropped on a character: the pointer, the object's centre or its lower edge is on the character, or misses it
    /// by less than half a fingertip.
    /// </summary>
    public bool IsOn(SceneObject character)
    {
        var footprint = ScreenFootprint.Measure(character, projection);
        return footprint.IsAt(pointer.Position) || footprint.IsAt(Centre) || footprint.IsAt(Centre - new Vector2(0, halfSize.Y));
    }

    /// <summary>
    /// Returns the screen distance between the centre of the dragged object and a drop target, as a fraction of the screen height.
    /// </summary>
    public float DistanceTo(Vector3 target) => Vector2.Distance(projection.ToScreen(target), Centre) / Screen.Height;

    /// <summary>
    /// Returns the nearest drop target covered by the dragged object. If there is none, searches a larger area for drop targets on the
    /// object behind it or under the pointer, such as a bed, and then on the character that it was dropped on. Returns null if none is
    /// suitable.
    /// </summary>
    /// <param name="accepts">Returns whether a drop target accepts the object. Null if all do.</param>
    /// <param name="origin">Drop target from which the player has dragged the object away, or null. It does not take the object
    /// back.</param>
    /// <param name="isOnGround">Whether the object is a character that stands on the ground. It can also stay there, and only goes to a
    /// drop target if it is in front of it.</param>
    public T? FindDropTarget<T>(IReadOnlyCollection<T> targets, Func<T, bool>? accepts = null, T? origin = null, bool isOnGround = false)
        where T : Component
    {
        // A local function of a struct cannot use "this".
        var area = this;
        return FindNearest(targets, IsSuitable, radius)
            ?? FindOnObjectAt(Centre, targets, IsSuitable)
            ?? FindOnObjectAt(pointer.Position, targets, IsSuitable)
            ?? FindOnCharacter(targets, IsSuitable);

        bool IsSuitable(T target)
        {
            if (target == origin || accepts?.Invoke(target) == false) return false;
            // A character that the player has taken off a vehicle, and put down in front of it, does not get on again.
            return !isOnGround || (area.IsInFrontOf(target.Transform.Position) && target.Transform.Root != origin?.Transform.Root);
        }
    }

    // Returns the nearest drop target on the character that the object was dropped on, such as its hands. Round characters only take
    // items, because other characters can also stand in front of them.
    T? FindOnCharacter<T>(IReadOnlyCollection<T> targets, Func<T, bool> isSuitable) where T : Component
    {
        var area = this;
        bool isItem = item.Get<AbstractCharacter>() is null;
        return FindNearest(targets, IsCandidate, float.PositiveInfinity);

        bool IsCandidate(T target)
        {
            var character = target.GetInParents<IHoldTarget>() as Component ?? (isItem ? target.GetInParents<AbstractCharacter>() : null);
            return character is not null && isSuitable(target) && area.IsOn(character.Object);
        }
    }

    // Returns the nearest drop target that belongs to the object behind the dragged one, such as a bed.
    T? FindOnObjectAt<T>(Vector2 pixel, IReadOnlyCollection<T> targets, Func<T, bool> isSuitable) where T : Component
    {
        var owner = FindOwnerAt(pixel, targets);
        return owner is null ? null : FindNearest(targets, isSuitable, OwnerRadiusFactor * radius, owner);
    }

    T? FindNearest<T>(IReadOnlyCollection<T> targets, Func<T, bool> isSuitable, float maxDistance, Transform? owner = null)
        where T : Component
    {
        // A local function of a struct cannot use "this".
        var area = this;
        return targets.Where(IsCandidate).MinBy(target => area.GetSquaredDistance(target.Transform.Position));

        bool IsCandidate(T target)
        {
            if (!target.IsAlive() || !area.IsWithin(maxDistance, target.Transform.Position)) return false;
            return (owner is null || IsPart(target, owner)) && isSuitable(target);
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
