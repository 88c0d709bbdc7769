namespace Mobbi.Mazes;

/// <summary>Wall texture of a maze, weighted for random selection.</summary>
public record struct WeightedObstacle(int Weight, Texture Sprite);
