namespace Mobbi.Mazes;

/// <summary>Width and height of a maze in cells, or of a single cell in board units.</summary>
public record struct MazeDimension(int Width, int Height);
