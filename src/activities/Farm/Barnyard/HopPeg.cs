namespace Mobbi.Farm;

/// <summary>Peg that animals hop onto and off.</summary>
public sealed class HopPeg : BaseSnapPeg
{
    /// <summary>Spot on the ground in front of the peg, where the animal's hop starts or ends.</summary>
    public Transform launchMark = null!;
}
