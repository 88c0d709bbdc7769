namespace Mobbi.FireRescue;

/// <summary>A side of a brick on the hose board.</summary>
public enum WhoseHoseDirection { None, Top, Bottom, Left, Right }
