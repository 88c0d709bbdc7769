using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>The white dashes on the roads of a maze: one wherever a tile of road leads on to the next.</summary>
public sealed class RoadMarkings : Component
{
    /// <summary>Along the road and across it, in units of the board.</summary>
    static readonly Vector2 dash = new(52, 10);

    public MazeBoardView board = null!;

    readonly List<UiImage> dashes = [];

    /// <summary>Paints them anew for the maze that lies on the board.</summary>
    public void Paint()
    {
        HashSet<(int X, int Y)> road = [.. board.PathPieces.Append(board.Player).Append(board.Target).Select(static piece => (piece.Cell.X, piece.Cell.Y))];
        int count = 0;
        foreach (var (x, y) in road)
        {
            if (road.Contains((x + 1, y))) Show(count++, new(x + 1, y + .5f), 0);
            if (road.Contains((x, y + 1))) Show(count++, new(x + .5f, y + 1), 90);
        }
        for (int i = count; i < dashes.Count; i++) dashes[i].Object.IsActive = false;
    }

    /// <param name="at">In cells, from the lower left corner.</param>
    void Show(int index, Vector2 at, float turn)
    {
        if (index == dashes.Count) dashes.Add(Draw());
        var rect = dashes[index].Rect;
        rect.AnchoredPosition = at * new Vector2(board.CellSize.Width, board.CellSize.Height);
        rect.Transform.LocalAngles = new(0, 0, turn);
        rect.Object.IsActive = true;
    }

    UiImage Draw()
    {
        var image = this.Get<UiRect>()!.Add("Dash", dash, anchor: Vector2.Zero).With<UiImage>();
        image.Colour = Palette.Milk;
        image.ReceivesTouches = false;
        return image;
    }
}
