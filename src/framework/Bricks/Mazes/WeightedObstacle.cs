namespace Mobbi.Mazes;

/// <summary>A look for walls, and how often it is picked.</summary>
public record struct WeightedObstacle(int Weight, Texture Sprite);
