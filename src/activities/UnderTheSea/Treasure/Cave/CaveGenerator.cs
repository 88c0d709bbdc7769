namespace Mobbi.UnderTheSea;

/// <summary>
/// Procedural cave generator. Builds the tunnel with its coins, the surrounding rock, a shipwreck and two treasure chests from a random
/// <see cref="CaveLayout"/>.
/// </summary>
public sealed class CaveGenerator : Component
{
    /// <summary>Width and height of a cave cell, in units.</summary>
    public const float segmentScale = 12.3f;

    /// <summary>Distance from the centre of a cell to an object embedded in its rock, in units.</summary>
    const float DecorationOffset = 5.9f;

    /// <summary>Minimum number of cells between the shipwreck and the second treasure chest.</summary>
    const int MinChestDistance = 3;

    /// <summary>Prefabs for the tunnel pieces, keyed by their open sides.</summary>
    public Dictionary<Openings, SceneObject> pieces = [];

    public SceneObject caveSegTreasure = null!;
    public SceneObject pirateShipWreck = null!;
    public SceneObject treasureChestBottomLeft = null!;
    public SceneObject treasureChestBottomRight = null!;
    public float seaDepth = 10;

    /// <summary>Prefabs for the objects embedded in the rock around the cave.</summary>
    public SceneObject[] decorations = [];

    static readonly Cell[] directions = [Cell.Up, Cell.Left, Cell.Right, Cell.Down];

    Coroutine? clearing;
    SceneObject? cave;

    public CaveLayout? Layout { get; private set; }

    public List<Coin> Coins { get; } = [];

    public Vector3 GetPosition(Cell cell) =>
        Transform.Position + new Vector3(cell.X * segmentScale, (cell.Y - 1.5f) * segmentScale - seaDepth, 0);

    /// <summary>Generates a new cave, replacing the current one.</summary>
    public void GenerateNewCave()
    {
        ClearImmediately();
        var layout = CaveLayout.Generate();
        Layout = layout;
        cave = Object.AddChild("Cave");
        AddTunnel(layout);
        Coins.Add(PlaceInCell(caveSegTreasure, layout.SubCave).RequireInChildren<Coin>(includeInactive: true));
        AddSolidRock(layout);
        AddShipwreck(layout);
        AddSecondChest(layout);
    }

    /// <summary>Whether any coin that the player has not found yet is in a camera's view.</summary>
    public bool HasCoinInView(Camera camera) =>
        Coins.Exists(coin => coin.IsAlive && !coin.IsFound && camera.IsInView(coin.Transform.Position));

    /// <summary>Destroys the current cave once it is off-screen, unless a new one is generated first.</summary>
    public void Clear() => Restart(ref clearing, ClearWhenOffScreen());

    public void ClearImmediately()
    {
        clearing?.Stop();
        cave.AliveOrNull()?.DestroyNow();
        Coins.Clear();
        SubmarineController.Instance.GoldFishSchool.DestroyFish();
    }

    SceneObject PlaceInCell(SceneObject template, Cell cell)
    {
        var copy = template.Copy(cave!.Transform, isActive: false);
        copy.Transform.Position = GetPosition(cell);
        copy.IsActive = true;
        return copy;
    }

    void AddTunnel(CaveLayout layout)
    {
        for (int i = 1; i < layout.Cells.Count - 1; i++)
        {
            var piece = PlaceInCell(pieces[layout.GetOpenings(i)], layout.Cells[i]);
            var coin = piece.GetInChildren<Coin>(includeInactive: true);
            if (i == layout.WreckIndex) coin!.Object.DestroyNow();
            else if (coin is not null) Coins.Add(coin);
        }
    }

    void AddSolidRock(CaveLayout layout)
    {
        HashSet<Cell> openCells = [.. layout.Cells, layout.SubCave, layout.SubCave + Cell.Left, layout.SubCave + Cell.Right];
        int decorationCount = 0;
        foreach (var cell in GetCellsWithBorder())
        {
            if (openCells.Contains(cell)) continue;
            var rock = AddRock(cell, openCells);
            Cell[] openSides = [.. directions.Where(side => openCells.Contains(cell + side))];
            if (openSides.Length == 0) continue;
            AddDecoration(decorations[decorationCount % decorations.Length], rock, openSides[0]);
            decorationCount++;
        }
    }

    /// <summary>Returns all cells of the cave plus a border of two cells around them, column by column from the top.</summary>
    static IEnumerable<Cell> GetCellsWithBorder()
    {
        const int Border = 2;
        for (int x = -CaveLayout.EdgeColumn - Border; x <= CaveLayout.EdgeColumn + Border; x++)
            for (int y = 0; y >= CaveLayout.BottomRow - Border; y--) yield return new(x, y);
    }

    SceneObject AddRock(Cell cell, HashSet<Cell> openCells)
    {
        var rock = cave!.AddChild("Blank");
        rock.Transform.Position = GetPosition(cell);
        var model = SolidRock.GetModel((right, up) => cell.Y + up > 0 || openCells.Contains(cell + new Cell(right, up)));
        rock.AddRenderer(model, RenderRole.Backdrop);
        return rock;
    }

    /// <summary>Embeds a decoration in the rock, next to the side where the submarine passes.</summary>
    static void AddDecoration(SceneObject template, SceneObject rock, Cell openSide)
    {
        var decoration = template.Copy(rock.Transform, isActive: false);
        decoration.Transform.LocalPosition = new(openSide.X * DecorationOffset, openSide.Y * DecorationOffset, -CaveRock.HalfCell - .8f);
        decoration.IsActive = true;
    }

    /// <summary>Adds the shipwreck, and the treasure chest hidden beneath it.</summary>
    void AddShipwreck(CaveLayout layout)
    {
        var cell = layout.Cells[layout.WreckIndex];
        var chest = PlaceInCell(treasureChestBottomLeft, cell).RequireInChildren<TreasureChest>(includeInactive: true);
        PlaceInCell(pirateShipWreck, cell).RequireInChildren<PirateShip>(includeInactive: true).TreasureChest = chest;
        chest.Hide();
    }

    /// <summary>
    /// Adds the second treasure chest, in the last suitable corner of the cave that is far enough from the shipwreck. Does nothing if there
    /// is none.
    /// </summary>
    void AddSecondChest(CaveLayout layout)
    {
        for (int i = layout.Cells.Count - 2; i > 0; i--)
        {
            bool isCorner = layout.GetOpenings(i) == (Openings.Up | Openings.Left);
            bool isFarFromWreck = Math.Abs(i - layout.WreckIndex) >= MinChestDistance;
            if (!isCorner || !isFarFromWreck) continue;
            PlaceInCell(treasureChestBottomRight, layout.Cells[i]);
            return;
        }
    }

    IEnumerator<Wait> ClearWhenOffScreen()
    {
        while (Object.Scene.IsOnScreen) yield return Wait.NextFrame;
        ClearImmediately();
    }
}
