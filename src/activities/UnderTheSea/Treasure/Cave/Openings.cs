namespace Mobbi.UnderTheSea;

/// <summary>Flags for the open sides of a tunnel piece, in clockwise order.</summary>
[Flags]
public enum Openings
{
    None = 0,
    Up = 1,
    Right = 2,
    Down = 4,
    Left = 8,
}
