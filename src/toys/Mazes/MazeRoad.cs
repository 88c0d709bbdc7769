using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>The road of a maze. It rolls itself out, from the street on the left to the last corner.</summary>
public sealed class MazeRoad : Component
{
    /// <summary>The shape of a road from left to right.</summary>
    public const int Straight = 1 | 4;

    /// <summary>How many cells wide a picture is: a little of each tile lies under the next.</summary>
    public const float PictureSize = 1.04f;

    /// <summary>Tiles from the board to beyond the left edge of the widest picture.</summary>
    const int StreetTiles = 12;

    /// <summary>Tiles that are laid in a second, and the seconds that each of them takes.⧉2</summary>
    const float TilesPerSecond = 30;
    const float TileSeconds = .3f;

    static readonly (int X, int Y)[] directions = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    public MazeBoardView board = null!;

    /// <summary>By the ways in which it goes on: the sum of 1 for the right, 2 for up, 4 for the left and 8 for down.</summary>
    public IReadOnlyList<Texture> pictures = [];

    readonly List<UiImage> tiles = [];

    /// <summary>Lays it for the maze that lies on the board.</summary>
    public void Build()
    {
        StopCoroutines();
        var first = board.Player.Cell;
        HashSet<(int X, int Y)> road =
            [.. board.PathPieces.Append(board.Player).Append(board.Target).Select(static piece => (piece.Cell.X, piece.Cell.Y))];
        for (int i = 1; i <= StreetTiles; i++) road.Add((-i, first.Y));

        // Nearest to the street first.
        var steps = new List<int>();
        var ahead = new Queue<((int X, int Y) Cell, int Steps)>([((-StreetTiles, first.Y), -StreetTiles)]);
        HashSet<(int X, int Y)> seen = [(-StreetTiles, first.Y)];
        while (ahead.TryDequeue(out var next))
        {
            int shape = 0;
            for (int i = 0; i < directions.Length; i++)
            {
                var beside = (next.Cell.X + directions[i].X, next.Cell.Y + directions[i].Y);
                if (!road.Contains(beside)) continue;
                shape |= 1 << i;
                if (seen.Add(beside)) ahead.Enqueue((beside, next.Steps + 1));
            }
            Show(steps.Count, next.Cell, next.Cell.X == -StreetTiles ? Straight : shape);
            steps.Add(Math.Max(next.Steps, 0));
        }
        for (int i = steps.Count; i < tiles.Count; i++) tiles[i].Object.IsActive = false;
        Run(RollOut(steps));
    }

    IEnumerator<Wait> RollOut(List<int> steps)
    {
        float seconds = steps.Max() / TilesPerSecond + TileSeconds;
        yield return Over(seconds, progress =>
        {
            for (int i = 0; i < steps.Count; i++)
                tiles[i].Transform.LocalScale =
                    new(Easing.Back.Out(Math.Clamp((progress * seconds - steps[i] / TilesPerSecond) / TileSeconds, 0, 1)));
        });
    }

    void Show(int index, (int X, int Y) cell, int shape)
    {
        if (index == tiles.Count)
        {
            var image = this.Require<UiRect>().Add("Road", new(board.cellPixelSize.Width * PictureSize), anchor: Vector2.Zero)
                .Add<UiImage>();
            image.Rect.Pivot = new(.5f);
            image.ReceivesTouches = false;
            tiles.Add(image);
        }
        var tile = tiles[index];
        tile.Texture = pictures[shape];
        tile.Rect.AnchoredPosition = new Vector2(cell.X + .5f, cell.Y + .5f)
            * new Vector2(board.cellPixelSize.Width, board.cellPixelSize.Height);
        tile.Object.IsActive = true;
    }
}
