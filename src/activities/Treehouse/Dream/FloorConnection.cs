namespace Mobbi.Treehouse;

/// <summary>Ways up from one floor of a dream tree to the next.</summary>
enum FloorConnection { Ladder, Winch, Portal }
