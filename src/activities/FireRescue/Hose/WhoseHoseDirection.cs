namespace Mobbi.FireRescue;

/// <summary>A side of a brick on the hose board.</summary>
enum WhoseHoseDirection { None, Top, Bottom, Left, Right }
