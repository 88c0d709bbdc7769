namespace Mobbi.PlayHouse;

/// <summary>Resting spot on the couch or the slide. A kid who is dropped from above lands on it.</summary>
sealed class SnapMarker : Component
{
    /// <summary>Horizontal distance within which a kid counts as above the spot, in units.</summary>
    const float HalfWidth = .5f;

    /// <summary>Maximum height at which a kid counts as above the spot, in units.</summary>
    const float Height = 1.85f;

    /// <summary>Peg of the spot, or null if the spot is no seat.</summary>
    public BaseSnapPeg? SnapPeg;

    /// <summary>The kid who occupies the spot or hangs above it, or null.</summary>
    public PlayroomKid? AttachedAnimal { get; set; }

    public bool IsAvailableFor(PlayroomKid kid) => (AttachedAnimal ?? kid) == kid && (SnapPeg is null || kid.CanSitOn(SnapPeg));

    public bool IsBelow(Vector3 position) => position - Transform.Position is { X: >= -HalfWidth and <= HalfWidth, Y: >= 0 and <= Height };
}
