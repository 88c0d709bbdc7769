namespace Mobbi.PrivateEvents;

/// <summary>Handler called when an item is attached to a peg or removed from it.</summary>
public delegate void SnapPegEvent(BaseSnapPeg peg);
