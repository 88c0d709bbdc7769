namespace Mobbi.Treehouse;

/// <summary>Curtain of trees that closes and opens again when a dream begins or ends.</summary>
public sealed class TransitionWipe : CurtainTransition;
