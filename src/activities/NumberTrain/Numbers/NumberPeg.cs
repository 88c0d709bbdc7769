namespace Mobbi.NumberTrain;

/// <summary>Component for a peg on a carriage, which is the target for the brick with a specific number.</summary>
public sealed class NumberPeg : Component
{
    /// <summary>Height above the peg at which a dragged brick hovers before it snaps, in units.</summary>
    public float pegHeight = .2f;

    /// <summary>Number of the brick that belongs on this peg.</summary>
    public int TargetNumber { get; set; }

    /// <summary>Number brick that is on this peg, or null.</summary>
    public NumberBrick? AttachedBrick { get; set; }

    public bool IsOccupied => AttachedBrick is not null;

    /// <summary>Whether the correct number brick is attached to this peg.</summary>
    public bool HasCorrectBrick => AttachedBrick?.Number == TargetNumber;

    /// <summary>Whether a number brick that belongs on another peg is on this peg.</summary>
    public bool HasWrongBrick => IsOccupied && !HasCorrectBrick;

    /// <summary>Returns the position of the peg on the screen, in pixels.</summary>
    public Vector2 GetScreenPos() => Camera.GetCameraOf(this).ToScreen(Transform.Position).AsVector2();
}
