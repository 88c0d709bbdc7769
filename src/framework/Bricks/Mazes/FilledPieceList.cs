namespace Mobbi.Mazes;

/// <summary>One theme of looks for walls. Their weights come to 100.</summary>
public class FilledPieceList
{
    public string Name = "";

    public List<WeightedObstacle> FilledPieces = [];
}
