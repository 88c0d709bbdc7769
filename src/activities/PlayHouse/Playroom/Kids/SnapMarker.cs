namespace Mobbi.PlayHouse;

/// <summary>A spot on the couch or the slide where a kid who is dropped from above comes to rest.</summary>
sealed class SnapMarker : Component
{
    /// <summary>How far to each side and above it a kid counts as over it.⧉2</summary>
    const float HalfWidth = .5f;
    const float Height = 1.85f;

    /// <summary>The seat there, if it is one.</summary>
    public BaseSnapPeg? SnapPeg;

    /// <summary>Who rests there, or hangs over it.</summary>
    public PlayroomKid? AttachedAnimal { get; set; }

    public bool IsAvailableFor(PlayroomKid kid) => (AttachedAnimal ?? kid) == kid && (SnapPeg is null || kid.CanSitOn(SnapPeg));

    public bool IsBelow(Vector3 position) => position - Transform.Position is { X: >= -HalfWidth and <= HalfWidth, Y: >= 0 and <= Height };
}
