namespace Toybox.Toys.Parts;

/// <summary>
/// Opening in a brick wall, such as for a window. Horizontal values are in pegs and vertical values in bricks, counted from the lower left
/// corner of the wall.
/// </summary>
public readonly record struct WallOpening(int Left, int Bottom, int Width, int Height)
{
    public bool Contains(int cell, int course) => cell >= Left && cell < Left + Width && course >= Bottom && course < Bottom + Height;
}
