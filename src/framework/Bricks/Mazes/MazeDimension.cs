namespace Mobbi.Mazes;

public record struct MazeDimension(int Width, int Height);
