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

    /// <summary>Time that a road tile takes to grow to its full size, in seconds.</summary>
    const float TileSeconds = .3f;

    static readonly Cell[] directions = [new(1, 0), new(0, 1), new(-1, 0), new(0, -1)];

    public MazeBoardView board = null!;

    /// <summary>
    /// Textures of the road tiles. Each index is the sum of the sides on which the road continues: 1 for right, 2 for up, 4 for left and 8
    /// for down.
    /// </summary>
    public IReadOnlyList<Texture> tileTextures = [];

    readonly List<UiImage> tiles = [];

    readonly record struct Cell(int X, int Y)
    {
        public Cell Move(Cell direction) => new(X + direction.X, Y + direction.Y);
    }

    /// <summary>Builds the road for the current maze.</summary>
    public void Build()
    {
        StopCoroutines();
        var road = FindRoadCells();
        Cell start = new(-StreetTiles, board.Player.Cell.Y);

        // A breadth-first search from the entrance orders the tiles by their distance from it.
        var distances = new List<int>();
        var frontier = new Queue<(Cell Cell, int Distance)>([(start, -StreetTiles)]);
        HashSet<Cell> visited = [start];
        while (frontier.TryDequeue(out var current))
        {
            // The road continues beyond its first tile, which is off the screen.
            int openSides = current.Cell == start ? Straight : GetOpenSides(road, current.Cell);
            ShowTile(distances.Count, current.Cell, openSides);
            distances.Add(Math.Max(current.Distance, 0));
            foreach (var direction in directions)
            {
                var neighbour = current.Cell.Move(direction);
                if (road.Contains(neighbour) && visited.Add(neighbour)) frontier.Enqueue((neighbour, current.Distance + 1));
            }
        }
        for (int i = distances.Count; i < tiles.Count; i++) tiles[i].Object.IsActive = false;
        RunCoroutine(AnimateTiles(distances));
    }

    /// <summary>Returns the cells of the maze's paths, and of the street that leads to its entrance.</summary>
    HashSet<Cell> FindRoadCells()
    {
        HashSet<Cell> cells = [.. board.PathPieces.Select(static piece => new Cell(piece.Cell.X, piece.Cell.Y))];
        cells.Add(new(board.Player.Cell.X, board.Player.Cell.Y));
        cells.Add(new(board.Target.Cell.X, board.Target.Cell.Y));
        for (int i = 1; i <= StreetTiles; i++) cells.Add(new(-i, board.Player.Cell.Y));
        return cells;
    }

    // Returns the sides on which the road continues, as a sum of one bit for each direction.
    static int GetOpenSides(HashSet<Cell> road, Cell cell)
    {
        int openSides = 0;
        for (int i = 0; i < directions.Length; i++)
            if (road.Contains(cell.Move(directions[i]))) openSides |= 1 << i;
        return openSides;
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

    void ShowTile(int index, Cell cell, int openSides)
    {
        if (index == tiles.Count) tiles.Add(CreateTile());
        var tile = tiles[index];
        var cellSize = new Vector2(board.cellPixelSize.Width, board.cellPixelSize.Height);
        tile.Texture = tileTextures[openSides];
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
