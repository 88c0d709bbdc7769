namespace Mobbi.UnderTheSea;

/// <summary>
/// Builds a cave from a <see cref="CaveLayout"/>: its pieces with their coins, the rock around them, a wreck and two chests.
/// </summary>
public sealed class CaveGenerator : Component
{
    /// <summary>The size of a cell.</summary>
    public const float segmentScale = 12.3f;

    /// <summary>A template for each way in which a piece may be open.</summary>
    public Dictionary<Openings, SceneObject> pieces = [];

    public SceneObject caveSegTreasure = null!;
    public SceneObject pirateShipWreck = null!;
    public SceneObject treasureChestBottomLeft = null!;
    public SceneObject treasureChestBottomRight = null!;
    public float seaDepth = 10;

    /// <summary>What lies bedded in the rock around the cave.</summary>
    public SceneObject[] finds = [];

    const float FindOffset = 5.9f;

    static readonly Cell[] directions = [Cell.Up, Cell.Left, Cell.Right, Cell.Down];

    Coroutine? clearings;
    SceneObject? cave;

    public CaveLayout? Loop { get; private set; }

    public List<Coin> Coins { get; } = [];

    public Vector3 PositionOf(Cell cell) =>
        Transform.Position + new Vector3(cell.X * segmentScale, (cell.Y - 1.5f) * segmentScale - seaDepth, 0);

    /// <summary>In place of the cave before, if there is one.</summary>
    public void GenerateNewCave()
    {
        ClearImmediately();
        var loop = Loop = CaveLayout.Generate();
        var whole = cave = Object.AddChild("Cave");
        var inner = Enumerable.Range(1, loop.Cells.Count - 2).ToList();
        foreach (int i in inner)
        {
            var coin = Place(pieces[loop.OpeningsAt(i)], loop.Cells[i]).GetBelow<Coin>(inactive: true);
            if (i == loop.WreckIndex) coin!.Object.DestroyNow();
            else if (coin is not null) Coins.Add(coin);
        }
        Coins.Add(Place(caveSegTreasure, loop.SubCave).RequireBelow<Coin>(inactive: true));
        AddSolidRock(whole, loop);

        var hidden = Place(treasureChestBottomLeft, loop.Cells[loop.WreckIndex]).RequireBelow<TreasureChest>(inactive: true);
        Place(pirateShipWreck, loop.Cells[loop.WreckIndex]).RequireBelow<PirateShip>(inactive: true).TreasureChest = hidden;
        hidden.Hide();
        int corner = inner.FindLast(i => loop.OpeningsAt(i) == (Openings.Up | Openings.Left) && Math.Abs(i - loop.WreckIndex) >= 3);
        if (corner > 0) Place(treasureChestBottomRight, loop.Cells[corner]);

        SceneObject Place(SceneObject template, Cell cell)
        {
            var copy = template.Copy(whole.Transform, isActive: false);
            copy.Transform.Position = PositionOf(cell);
            copy.IsActive = true;
            return copy;
        }
    }

    /// <summary>As soon as the view has left, unless a new cave is asked for first.</summary>
    public void Clear() => Restart(ref clearings, ClearOutOfSight());

    public void ClearImmediately()
    {
        clearings?.Stop();
        cave.OrNull()?.DestroyNow();
        Coins.Clear();
        SubmarineController.Instance.GoldFishSchool.DestroyFish();
    }

    void AddSolidRock(SceneObject whole, CaveLayout loop)
    {
        HashSet<Cell> open = [.. loop.Cells, loop.SubCave, loop.SubCave + Cell.Left, loop.SubCave + Cell.Right];
        int found = 0;
        for (int x = -CaveLayout.EdgeColumn - 2; x <= CaveLayout.EdgeColumn + 2; x++)
            for (int y = 0; y >= CaveLayout.BottomRow - 2; y--)
            {
                var cell = new Cell(x, y);
                if (open.Contains(cell)) continue;
                var blank = whole.AddChild("Blank");
                blank.Transform.Position = PositionOf(cell);
                blank.AddRenderer(CaveRock.SolidRock((right, up) => cell.Y + up > 0 || open.Contains(cell + new Cell(right, up))),
                    RenderRole.Backdrop);
                // Near the rim, where the submarine comes by.
                Cell[] ways = [.. directions.Where(side => open.Contains(cell + side))];
                if (ways.Length == 0) continue;
                var find = finds[found++ % finds.Length].Copy(blank.Transform, isActive: false);
                find.Transform.LocalPosition = new(ways[0].X * FindOffset, ways[0].Y * FindOffset, -CaveRock.HalfCell - .8f);
                find.IsActive = true;
            }
    }

    IEnumerator<Wait> ClearOutOfSight()
    {
        while (Object.Scene.IsOnScreen) yield return Wait.Frame;
        ClearImmediately();
    }
}
