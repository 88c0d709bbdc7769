namespace Mobbi.Treehouse;

/// <summary>Curtain of trees that closes and reopens as a transition into or out of a dream.</summary>
public sealed class TransitionWipe : CurtainTransition;
