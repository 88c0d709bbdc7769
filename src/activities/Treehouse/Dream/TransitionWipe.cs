namespace Mobbi.Treehouse;

/// <summary>Curtain of trees that closes and opens at the beginning and the end of a dream.</summary>
public sealed class TransitionWipe : CurtainTransition;
