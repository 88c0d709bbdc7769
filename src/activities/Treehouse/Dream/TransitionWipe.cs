namespace Mobbi.Treehouse;

/// <summary>Component for a curtain of trees that closes and opens again when a dream begins or ends.</summary>
public sealed class TransitionWipe : CurtainTransition;
