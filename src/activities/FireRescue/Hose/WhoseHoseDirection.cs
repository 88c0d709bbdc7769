namespace Mobbi.FireRescue;

/// <summary>Sides of a brick on the board of the hose puzzle.</summary>
enum WhoseHoseDirection { None, Top, Bottom, Left, Right }
