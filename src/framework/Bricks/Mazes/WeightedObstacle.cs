namespace Mobbi.Mazes;

/// <summary>Texture for walls, and the weight with which it is picked.</summary>
public record struct WeightedObstacle(int Weight, Texture Sprite);
