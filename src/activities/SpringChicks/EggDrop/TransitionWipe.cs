namespace Mobbi.SpringToLife;

/// <summary>Two clumps of trees that close over one level, and open on the next.</summary>
public sealed class TransitionWipe : Curtain;
