namespace Mobbi.Treehouse;

/// <summary>Types of connections from one floor of a dream tree to the next.</summary>
enum FloorConnection { Ladder, Winch, Portal }
