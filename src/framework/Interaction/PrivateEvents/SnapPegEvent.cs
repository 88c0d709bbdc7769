namespace Mobbi.PrivateEvents;

/// <summary>Handles the attachment of an item to a peg, or its removal.</summary>
public delegate void SnapPegEvent(BaseSnapPeg peg);
