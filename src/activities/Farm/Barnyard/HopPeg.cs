namespace Mobbi.Farm;

/// <summary>A peg that animals hop onto and off.</summary>
public sealed class HopPeg : BaseSnapPeg
{
    /// <summary>The spot on the ground in front of the peg, where the hop starts or ends.</summary>
    public Transform launchMark = null!;
}
