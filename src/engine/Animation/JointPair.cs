namespace Toybox;

/// <summary>Pair of mirrored joints, such as both arms. Converts implicitly from the right joint.</summary>
public readonly record struct JointPair(Joint Right)
{
    public static readonly JointPair Ears = new(Joint.EarRight);
    public static readonly JointPair Arms = new(Joint.ArmRight);
    public static readonly JointPair Elbows = new(Joint.ElbowRight);
    public static readonly JointPair Hands = new(Joint.HandRight);
    public static readonly JointPair Wings = new(Joint.WingRight);
    public static readonly JointPair Legs = new(Joint.LegRight);
    public static readonly JointPair Feet = new(Joint.FootRight);
    public static readonly JointPair Forelegs = new(Joint.ForelegRight);
    public static readonly JointPair Hindlegs = new(Joint.HindlegRight);
    public static readonly JointPair Doors = new(Joint.DoorRight);

    public Joint Left => Right.Mirrored();

    public static implicit operator JointPair(Joint right) => new(right);
}
