using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>Arranges a maze as a yard: here and there one large thing stands in lamplight where four walls lie together.</summary>
public sealed class YardPlan : Component
{
    const int MostLarge = 6;

    /// <summary>Seconds in which a lamp comes up.</summary>
    const float Brightening = 1.2f;

    public MazeBoardView board = null!;
    public SandRoad road = null!;

    /// <summary>What stands in the yard as long as no maze needs the room.</summary>
    public SceneObject forecourt = null!;

    readonly List<UiImage> pools = [];

    /// <summary>Arranges the maze that lies on the board.</summary>
    public void Lay()
    {
        forecourt.IsActive = false;
        var walls = board.WallPieces.ToDictionary(static wall => (wall.Cell.X, wall.Cell.Y));
        foreach (var wall in walls.Values) PartOf(wall).Stand(YardToys.ArePebbles(wall.Sprite!));
        foreach (var pool in pools) pool.Object.IsActive = false;

        List<(int X, int Y)> cells = [.. walls.Keys];
        Chance.Shuffle(cells);
        int count = 0;
        foreach (var (x, y) in cells)
        {
            if (count == MostLarge) break;
            if (!walls.TryGetValue((x, y), out var wall) || !YardToys.IsHeap(wall.Sprite!)) continue;
            (int, int)[] others = [(x + 1, y), (x, y + 1), (x + 1, y + 1)];
            if (!Array.TrueForAll(others, walls.ContainsKey)) continue;
            PartOf(wall).StandLarge();
            foreach (var other in others) PartOf(walls[other]).MakeRoom();
            foreach (var taken in others.Append((x, y))) walls.Remove(taken);
            Light(count++, new(x + 1, y + 1));
        }
        // Everything else stands on the road.
        Transform.SiblingIndex = 0;
        road.Lay();
    }

    static WallPart PartOf(MobbiMazePiece wall) => wall.ImageTransform.Transform.Parent!.Get<WallPart>()!;

    /// <param name="at">In cells, from the lower left corner.</param>
    void Light(int index, Vector2 at)
    {
        var cell = new Vector2(board.CellSize.Width, board.CellSize.Height);
        if (index == pools.Count)
        {
            var image = this.Get<UiRect>()!.Add("Lamplight", 6 * cell, anchor: Vector2.Zero).With<UiImage>();
            image.Rect.Pivot = new(.5f);
            image.Picture = Lamplight.Pool;
            image.Transform.SiblingIndex = 0;
            image.ReceivesTouches = false;
            pools.Add(image);
        }
        var pool = pools[index];
        pool.Rect.AnchoredPosition = at * cell;
        pool.Object.IsActive = true;
        Run(Utils.DoActionForDuration(Brightening, share => pool.Alpha = share));
    }
}
