namespace Mobbi.Treehouse;

/// <summary>Two clumps of trees that close before a dream, and open on it.</summary>
public sealed class TransitionWipe : CurtainTransition;
