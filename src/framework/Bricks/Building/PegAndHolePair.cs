namespace Mobbi;

/// <summary>A hole of a brick and the peg that fits into it.</summary>
public sealed class PegAndHolePair(Transform peg, Transform hole)
{
    public Transform Peg { get; } = peg;

    public Transform Hole { get; } = hole;

    /// <summary>Where the brick stands then.</summary>
    public Vector3 SnapSpot => Peg.Position - Hole.LocalPosition;
}
