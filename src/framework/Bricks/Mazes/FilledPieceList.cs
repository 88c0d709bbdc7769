namespace Mobbi.Mazes;

/// <summary>Wall textures of a maze, weighted for random selection. The weights must add up to 100.</summary>
public class FilledPieceList
{
    public string Name = "";

    public List<WeightedObstacle> FilledPieces = [];
}
