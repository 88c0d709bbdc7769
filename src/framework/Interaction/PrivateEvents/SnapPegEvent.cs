namespace Mobbi.PrivateEvents;

/// <summary>The peg that a thing has come onto or left.</summary>
public delegate void SnapPegEvent(BaseSnapPeg peg);
