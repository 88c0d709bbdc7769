namespace Mobbi.UnderTheSea;

/// <summary>The sides on which a piece of cave is open, clockwise.</summary>
[Flags]
public enum Openings
{
    None = 0,
    Up = 1,
    Right = 2,
    Down = 4,
    Left = 8,
}
