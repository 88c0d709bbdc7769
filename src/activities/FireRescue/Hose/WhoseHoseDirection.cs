namespace Mobbi.FireRescue;

/// <summary>Sides of a brick on the hose board.</summary>
enum WhoseHoseDirection { None, Top, Bottom, Left, Right }
