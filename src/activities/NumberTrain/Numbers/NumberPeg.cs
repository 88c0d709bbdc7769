namespace Mobbi.NumberTrain;

/// <summary>A peg of a carriage that waits for one number.</summary>
public sealed class NumberPeg : Component
{
    /// <summary>How high above it a brick hovers before it is lowered.</summary>
    public float pegHeight = .2f;

    public int TargetNumber { get; set; }

    public NumberBrick? AttachedBrick { get; set; }

    public bool IsOccupied => AttachedBrick is not null;

    /// <summary>It has the number that it waits for.</summary>
    public bool IsRight => AttachedBrick?.Number == TargetNumber;

    public bool IsWrong => IsOccupied && !IsRight;

    public Vector2 GetScreenPos() => Camera.For(this).ToScreen(Transform.Position).AsVector2();
}
