namespace Toybox.Toys.Mazes;

/// <summary>The dashes or tracks on the roads of a maze: one wherever a tile of road leads on to the next.</summary>
public sealed class MazeMarkings : Component
{
    public MazeBoardView board = null!;

    /// <summary>How long one is along the road, and how wide across it, in units of the board.</summary>
    public Vector2 size = new(52, 10);

    /// <summary>Without one it is a white bar.</summary>
    public Picture? picture;

    readonly List<UiImage> markings = [];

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
        for (int i = count; i < markings.Count; i++) markings[i].Object.IsActive = false;
    }

    /// <param name="at">In cells, from the lower left corner.</param>
    void Show(int index, Vector2 at, float turn)
    {
        if (index == markings.Count) markings.Add(Draw());
        var rect = markings[index].Rect;
        rect.AnchoredPosition = at * new Vector2(board.CellSize.Width, board.CellSize.Height);
        rect.Transform.LocalAngles = new(0, 0, turn);
        rect.Object.IsActive = true;
    }

    UiImage Draw()
    {
        var image = this.Get<UiRect>()!.Add("Marking", size, anchor: Vector2.Zero).With<UiImage>();
        image.Rect.Pivot = new(.5f);
        image.Picture = picture;
        image.Colour = picture is null ? Palette.Milk : Tint.White;
        image.ReceivesTouches = false;
        return image;
    }
}
