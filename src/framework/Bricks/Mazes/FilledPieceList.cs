namespace Mobbi.Mazes;

/// <summary>Weighted textures for the walls of a maze. The sum of all weights must be 100.</summary>
public class FilledPieceList
{
    public string Name = "";

    public List<WeightedObstacle> FilledPieces = [];
}
