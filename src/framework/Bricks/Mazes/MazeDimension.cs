namespace Mobbi.Mazes;

/// <summary>Width and height of a maze or a cell.</summary>
public record struct MazeDimension(int Width, int Height);
