namespace Mobbi.NumberTrain;

/// <summary>Peg on a carriage for the brick with a specific number.</summary>
public sealed class NumberPeg : Component
{
    /// <summary>Hover height of a dragged brick above the peg before it snaps, in units.</summary>
    public float pegHeight = .2f;

    /// <summary>Number of the brick that belongs on this peg.</summary>
    public int TargetNumber { get; set; }

    /// <summary>Number brick on this peg, or null.</summary>
    public NumberBrick? AttachedBrick { get; set; }

    public bool IsOccupied => AttachedBrick is not null;

    /// <summary>Whether the correct number brick is on this peg.</summary>
    public bool HasCorrectBrick => AttachedBrick?.Number == TargetNumber;

    /// <summary>Whether a wrong number brick is on this peg.</summary>
    public bool HasWrongBrick => IsOccupied && !HasCorrectBrick;

    /// <summary>Returns the peg's screen position, in pixels.</summary>
    public Vector2 GetScreenPos() => Camera.GetCameraOf(this).ToScreen(Transform.Position).AsVector2();
}
