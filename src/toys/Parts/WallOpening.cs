namespace Toybox.Toys.Parts;

/// <summary>A hole in a wall, in cells from its lower left corner.</summary>
public readonly record struct WallOpening(int Left, int Low, int Width, int Height)
{
    public bool Contains(int cell, int course) => cell >= Left && cell < Left + Width && course >= Low && course < Low + Height;
}
