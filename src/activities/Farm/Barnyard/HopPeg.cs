namespace Mobbi.Farm;

/// <summary>Snap point that animals reach and leave with a hop.</summary>
public sealed class HopPeg : BaseSnapPeg
{
    /// <summary>Point on the ground in front of the peg, at which the animal's hop starts or ends.</summary>
    public Transform launchMark = null!;
}
