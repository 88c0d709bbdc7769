using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Road of a maze. Its tiles appear one after another, from the left edge of the screen to the farthest corner of the maze.
/// </summary>
public sealed class MazeRoad : Component
{
    /// <summary>Index in <see cref="tileTextures"/> of the image of a straight horizontal road.</summary>
    public const int Straight = 1 | 4;

    /// <summary>Size of a road tile's image, in cells. Neighbouring images overlap slightly.</summary>
    public const float PictureSize = 1.04f;

    /// <summary>Number of road tiles between the maze and the left edge of the widest screen.</summary>
    const int StreetTiles = 12;

    /// <summary>Number of road tiles that start to appear per second.</summary>
    const float TilesPerSecond = 30;

    /// <summary>Duration in which a road tile grows to its full size, in seconds.</summary>
    const float TileSeconds = .3f;

    static readonly (int X, int Y)[] directions = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    public MazeBoardView board = null!;

    /// <summary>
    /// Textures of the road tiles. Each index is the sum of the sides on which the road continues: 1 for right, 2 for up, 4 for left and 8
    /// for down.
    /// </summary>
    public IReadOnlyList<Texture> tileTextures = [];

    readonly List<UiImage> tiles = [];

    /// <summary>Builds the road for the current maze.</summary>
    public void Build()
    {
        StopCoroutines();
        var road = FindRoadCells();
        (int X, int Y) start = (-StreetTiles, board.Player.Cell.Y);

        // A breadth-first search from the entrance orders the tiles by their distance from it.
        var distances = new List<int>();
        var frontier = new Queue<((int X, int Y) Cell, int Distance)>([(start, -StreetTiles)]);
        HashSet<(int X, int Y)> visited = [start];
        while (frontier.TryDequeue(out var current))
        {
            int shape = 0;
            for (int i = 0; i < directions.Length; i++)
            {
                var neighbour = (current.Cell.X + directions[i].X, current.Cell.Y + directions[i].Y);
                if (!road.Contains(neighbour)) continue;
                shape |= 1 << i;
                if (visited.Add(neighbour)) frontier.Enqueue((neighbour, current.Distance + 1));
            }
            // The road continues beyond its first tile, which is off the screen.
            if (current.Cell == start) shape = Straight;
            ShowTile(distances.Count, current.Cell, shape);
            distances.Add(Math.Max(current.Distance, 0));
        }
        for (int i = distances.Count; i < tiles.Count; i++) tiles[i].Object.IsActive = false;
        RunCoroutine(AnimateTiles(distances));
    }

    /// <summary>Returns the cells of the maze's paths, and of the street that leads to its entrance.</summary>
    HashSet<(int X, int Y)> FindRoadCells()
    {
        HashSet<(int X, int Y)> cells = [.. board.PathPieces.Select(static piece => (piece.Cell.X, piece.Cell.Y))];
        cells.Add((board.Player.Cell.X, board.Player.Cell.Y));
        cells.Add((board.Target.Cell.X, board.Target.Cell.Y));
        for (int i = 1; i <= StreetTiles; i++) cells.Add((-i, board.Player.Cell.Y));
        return cells;
    }

    IEnumerator<Wait> AnimateTiles(List<int> distances)
    {
        float seconds = distances.Max() / TilesPerSecond + TileSeconds;
        yield return Over(seconds, progress =>
        {
            for (int i = 0; i < distances.Count; i++)
            {
                float tileProgress = (progress * seconds - distances[i] / TilesPerSecond) / TileSeconds;
                tiles[i].Transform.LocalScale = new(Easing.Back.Out(Math.Clamp(tileProgress, 0, 1)));
            }
        });
    }

    void ShowTile(int index, (int X, int Y) cell, int shape)
    {
        if (index == tiles.Count) tiles.Add(CreateTile());
        var tile = tiles[index];
        var cellSize = new Vector2(board.cellPixelSize.Width, board.cellPixelSize.Height);
        tile.Texture = tileTextures[shape];
        tile.Rect.AnchoredPosition = new Vector2(cell.X + .5f, cell.Y + .5f) * cellSize;
        tile.Object.IsActive = true;
    }

    UiImage CreateTile()
    {
        var size = new Vector2(board.cellPixelSize.Width * PictureSize);
        var image = this.Require<UiRect>().AddChild("Road", size, anchor: Vector2.Zero).Add<UiImage>();
        image.Rect.Pivot = new(.5f);
        image.ReceivesTouches = false;
        return image;
    }
}
