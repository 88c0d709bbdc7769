namespace Mobbi;

/// <summary>
/// Checks whether obstacles such as tables keep a character from standing at a position or walking there. Ignores other characters. All
/// positions are offsets from the character's current position.
/// </summary>
/// <param name="body">Bounds of the character at its current position.</param>
readonly struct ObstacleCheck(Bounds body)
{
    const float PathWidth = .1f;

    static readonly List<Collider> overlappedColliders = SceneCollections.CreateList<Collider>();

    // Size of the inner part of the figure, which must not intersect any object.
    Vector3 InnerSize => Size * new Vector3(.5f, .75f, .5f);

    Vector3 Size => body.Max - body.Min;

    /// <summary>Whether the character stands inside a loose item, such as a teddy bear onto which the player has dropped it.</summary>
    public bool IsInLooseItem() =>
        OverlapsObject(boxOffset: default, InnerSize, Quaternion.Identity, pointInIgnoredObjects: body.Max, IsLooseItem);

    /// <summary>Whether an obstacle occupies the position at an offset.</summary>
    public bool IsPlaceTaken(Vector3 offset)
    {
        // Objects that reach above the figure's head, such as the walls of a room, contain the figure instead of blocking it.
        return OverlapsObject(offset, InnerSize, Quaternion.Identity, pointInIgnoredObjects: body.Max);
    }

    /// <summary>Whether an obstacle blocks the straight path to an offset.</summary>
    public bool IsPathBlocked(Vector3 offset)
    {
        var pathSize = new Vector3(PathWidth, Size.Y / 2, offset.Length());
        // The figure may always leave its current position, even if it stands inside an object.
        var start = body;
        return OverlapsObject(offset / 2, pathSize, Angle.LookRotation(offset), pointInIgnoredObjects: body.Centre,
            collider => !start.Intersects(collider.Bounds) || !IsLooseItem(collider));
    }

    static bool IsLooseItem(Collider collider) => collider.GetInParents<ILooseItem>() is not null;

    bool OverlapsObject(Vector3 boxOffset, Vector3 boxSize, Quaternion rotation, Vector3 pointInIgnoredObjects,
        Predicate<Collider>? isObstacle = null)
    {
        Physics.FindOverlaps(body.Centre + boxOffset, boxSize, rotation, overlappedColliders);
        return overlappedColliders.Exists(collider => collider.Bounds.DistanceTo(pointInIgnoredObjects) > 0
            && collider.GetInParents<IRepositionable>() is null && isObstacle?.Invoke(collider) != false && !IsSensor(collider));
    }

    // Whether a collider is a trigger that only detects other objects. Triggers of visible objects are touch areas, even if they are on a
    // child without a renderer, such as the wheels of a truck.
    static bool IsSensor(Collider collider) => collider.IsTrigger && collider.Transform.Root.Object.GetInChildren<Renderer>() is null;
}
