namespace Mobbi.NumberTrain;

/// <summary>Peg on a carriage for the brick with a specific number.</summary>
public sealed class NumberPeg : Component
{
    /// <summary>Height above the peg at which a dragged brick hovers before it snaps, in units.</summary>
    public float pegHeight = .2f;

    /// <summary>Number of the brick that belongs on the peg.</summary>
    public int TargetNumber { get; set; }

    /// <summary>Brick on the peg, or null.</summary>
    public NumberBrick? AttachedBrick { get; set; }

    public bool IsOccupied => AttachedBrick is not null;

    /// <summary>Whether the brick with the target number is on the peg.</summary>
    public bool IsRight => AttachedBrick?.Number == TargetNumber;

    /// <summary>Whether a brick with another number is on the peg.</summary>
    public bool IsWrong => IsOccupied && !IsRight;

    /// <summary>Returns the position of the peg on the screen, in pixels.</summary>
    public Vector2 GetScreenPos() => Camera.GetCameraOf(this).ToScreen(Transform.Position).AsVector2();
}
