namespace Mobbi.Farm;

/// <summary>A peg that an animal reaches, and leaves, with a hop.</summary>
public sealed class HopPeg : BaseSnapPeg
{
    /// <summary>On the ground before it.</summary>
    public Transform launchMark = null!;
}
