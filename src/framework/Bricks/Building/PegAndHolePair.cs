namespace Mobbi;

/// <summary>Pair of a peg on one brick and the matching hole in another brick.</summary>
public sealed class PegAndHolePair(Transform peg, Transform hole)
{
    public Transform Peg { get; } = peg;

    public Transform Hole { get; } = hole;

    /// <summary>Position of the brick when it is connected to the peg.</summary>
    public Vector3 SnapPosition => Peg.Position - Hole.LocalPosition;
}
