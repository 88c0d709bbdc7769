namespace Mobbi.Mazes;

/// <summary>Wall texture with its weight for random selection.</summary>
public record struct WeightedObstacle(int Weight, Texture Sprite);
