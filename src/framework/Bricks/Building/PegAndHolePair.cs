namespace Mobbi;

/// <summary>Peg on one brick and the hole in another brick that fits onto it.</summary>
public sealed class PegAndHolePair(Transform peg, Transform hole)
{
    public Transform Peg { get; } = peg;

    public Transform Hole { get; } = hole;

    /// <summary>Position of the upper brick when its hole is snapped onto the peg, in world space.</summary>
    public Vector3 SnapPosition => Peg.Position - Hole.LocalPosition;
}
