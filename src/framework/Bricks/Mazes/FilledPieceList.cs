namespace Mobbi.Mazes;

/// <summary>Theme of wall textures with weights. The sum of all weights must be 100.</summary>
public class FilledPieceList
{
    public string Name = "";

    public List<WeightedObstacle> FilledPieces = [];
}
