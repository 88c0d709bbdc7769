namespace Mobbi.Farm;

/// <summary>A peg that animals hop onto and off.</summary>
public sealed class HopPeg : BaseSnapPeg
{
    /// <summary>Point on the ground in front of the peg, where a hop starts or ends.</summary>
    public Transform launchMark = null!;
}
