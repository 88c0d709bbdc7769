namespace Mobbi.PlayHouse;

/// <summary>Snap point on the couch or slide. A kid dropped above it lands on it.</summary>
sealed class SnapMarker : Component
{
    /// <summary>Maximum horizontal distance from the snap point at which a kid counts as being above it, in units.</summary>
    const float HalfWidth = .5f;

    /// <summary>Maximum height above the snap point from which a dropped kid lands on it, in units.</summary>
    const float Height = 1.85f;

    /// <summary>Snap peg at this point, or null if kids cannot sit here.</summary>
    public BaseSnapPeg? SnapPeg;

    /// <summary>Kid who occupies the snap point or is being held above it, or null.</summary>
    public PlayroomKid? AttachedAnimal { get; set; }

    public bool IsAvailableFor(PlayroomKid kid)
    {
        bool isOccupied = AttachedAnimal is not null && AttachedAnimal != kid;
        return !isOccupied && (SnapPeg is null || kid.CanSitOn(SnapPeg));
    }

    bool IsBelow(Vector3 position) => position - Transform.Position is { X: >= -HalfWidth and <= HalfWidth, Y: >= 0 and <= Height };

    /// <summary>
    /// Returns the free snap point on the couch or slide below a kid, or null. If there are several, the nearest on screen.
    /// </summary>
    /// <param name="position">Position at which the player is holding the kid.</param>
    public static SnapMarker? FindBelow(PlayroomKid kid, Vector3 position)
    {
        var camera = Camera.GetCameraOf(kid);
        var screenPosition = camera.ToScreen(position);
        return kid.room.EnvironmentCheckMarkers.Where(marker => marker.IsBelow(position) && marker.IsAvailableFor(kid))
            .MinBy(marker => (camera.ToScreen(marker.Transform.Position) - screenPosition).AsVector2().LengthSquared());
    }
}
