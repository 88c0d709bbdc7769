namespace Mobbi;

/// <summary>Hole of a brick, and the peg of another brick that fits into it.</summary>
public sealed class PegAndHolePair(Transform peg, Transform hole)
{
    public Transform Peg { get; } = peg;

    public Transform Hole { get; } = hole;

    /// <summary>Position of the brick when it is connected to the peg.</summary>
    public Vector3 SnapSpot => Peg.Position - Hole.LocalPosition;
}
