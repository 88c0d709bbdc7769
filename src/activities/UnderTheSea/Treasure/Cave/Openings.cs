namespace Mobbi.UnderTheSea;

/// <summary>Open sides of a cave's tunnel piece, in clockwise order.</summary>
[Flags]
public enum Openings
{
    None = 0,
    Up = 1,
    Right = 2,
    Down = 4,
    Left = 8,
}
