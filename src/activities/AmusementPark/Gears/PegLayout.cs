namespace Mobbi.AmusementPark;

/// <summary>
/// Pegs of a level of the gear puzzle, at random positions. The gears on the pegs form one chain from the large gear. Distractor pegs are
/// out of its reach.
/// </summary>
sealed class PegLayout(GearsPuzzleController game)
{
    readonly List<GearPeg> distractors = [];
    int previousRandomXSide;

    /// <summary>All pegs on the board. The first one is the large gear's.</summary>
    public List<GearPeg> Pegs { get; } = [];

    /// <summary>Pegs that must each hold a small gear.</summary>
    public IEnumerable<GearPeg> SmallPegs => Pegs.Skip(1).Except(distractors);

    public bool IsDistractor(GearPeg peg) => distractors.Contains(peg);

    public void Clear()
    {
        foreach (var peg in Pegs) peg.Object.Destroy();
        Pegs.Clear();
        distractors.Clear();
    }

    /// <summary>Replaces the pegs of the previous level.</summary>
    /// <param name="isIntroduction">Whether the large gear is near the centre of the board.</param>
    /// <exception cref="InvalidOperationException">There is not enough space for the pegs.</exception>
    public void Place(GearsPuzzleController.LevelSettings level, bool isIntroduction)
    {
        // Each attempt can fail, because the random positions may leave no space for the last peg.
        const int MaxAttempts = 2000;
        for (int attempt = 0; attempt < MaxAttempts; attempt++)
        {
            Clear();
            var largePegPosition = isIntroduction ? GetRandomGridPosition(maxColumn: 2, maxRow: 1) : GetLargePegPosition(level);
            Add(game.largePegPrefab, game.pegsParent.PointToWorld(largePegPosition));
            if (TryAddSmallPegs(level.YellowGears) && TryAddDistractors(level)) return;
        }
        throw new InvalidOperationException($"{level} does not fit onto the board.");
    }

    // Returns a random position in the local space of the board. A chain of many small gears needs the whole width of the board.
    Vector3 GetLargePegPosition(GearsPuzzleController.LevelSettings level)
    {
        if (!level.NeedsWholeBoard) return GetRandomGridPosition(maxColumn: 5, maxRow: 3);
        var corner = GearsPuzzleController.MaxMovement;
        int side = PickNextSide();
        float x = (GameRandom.Happens(.5f) ? .5f : 1) * corner.X * side;
        float y = GameRandom.Happens(.5f) ? corner.Y : -corner.Y;
        return GearsPuzzleController.ToBoardPosition(x, y);
    }

    // Returns 1 for the right or -1 for the left side of the board. The sides alternate, starting at random.
    int PickNextSide()
    {
        int side = GameRandom.Happens(.5f) ? 1 : -1;
        if (side == previousRandomXSide) side = -side;
        previousRandomXSide = side;
        return side;
    }

    // Returns a random position on the grid of the board, whose centre is at column 0 and row 0.
    static Vector3 GetRandomGridPosition(int maxColumn, int maxRow)
    {
        var gridStep = GearsPuzzleController.MinMovement;
        int column = GameRandom.Range(-maxColumn, maxColumn);
        int row = GameRandom.Range(-maxRow, maxRow);
        return GearsPuzzleController.ToBoardPosition(gridStep.X * column, gridStep.Y * row);
    }

    bool TryAddSmallPegs(int count)
    {
        for (int i = 0; i < count; i++)
            if (!TryAddSmallPeg([.. Pegs.SelectMany(static peg => peg.GetAvailablePegTransforms())])) return false;
        return true;
    }

    bool TryAddDistractors(GearsPuzzleController.LevelSettings level)
    {
        int count = level.NeedsWholeBoard ? Math.Min(level.DistractorPegs, 1) : level.DistractorPegs;
        for (int i = 0; i < count; i++)
        {
            if (!TryAddSmallPeg([.. game.distractorPegs.Where(IsOutOfReach)])) return false;
            distractors.Add(Pegs[^1]);
        }
        return true;

        bool IsOutOfReach(Transform target) => !Pegs.Exists(peg => peg.IsInReach(target.Position));
    }

    bool TryAddSmallPeg(List<Transform> freePositions)
    {
        if (freePositions.Count == 0) return false;
        Add(game.smallPegPrefab, GameRandom.Pick(freePositions).Position);
        return true;
    }

    void Add(GearPeg template, Vector3 position)
    {
        var peg = template.Object.Copy(game.pegsParent, isActive: true).Require<GearPeg>();
        peg.Transform.Position = position;
        Pegs.Add(peg);
    }
}
