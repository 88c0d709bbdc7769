namespace Mobbi.AmusementPark;

/// <summary>
/// Random peg layout for a level of the gear puzzle. The gears on the pegs form a chain that starts at the large gear. Distractor pegs are
/// too far away for their gears to mesh with the chain.
/// </summary>
sealed class PegLayout(GearsPuzzleController game)
{
    readonly List<GearPeg> distractors = [];
    int previousRandomXSide;

    /// <summary>All pegs on the board. The first peg holds the large gear.</summary>
    public List<GearPeg> Pegs { get; } = [];

    /// <summary>Correct pegs for the small gears.</summary>
    public IEnumerable<GearPeg> SmallPegs => Pegs.Skip(1).Except(distractors);

    public bool IsDistractor(GearPeg peg) => distractors.Contains(peg);

    public void Clear()
    {
        foreach (var peg in Pegs) peg.Object.Destroy();
        Pegs.Clear();
        distractors.Clear();
    }

    /// <summary>Replaces the pegs of the previous level with those of a new level, at random positions.</summary>
    /// <param name="isIntroduction">Whether to place the large gear near the centre of the board, as in the introductory levels.</param>
    /// <param name="level">Numbers of gears and pegs in the new level.</param>
    /// <exception cref="InvalidOperationException">There is not enough space for the pegs.</exception>
    public void Place(GearsPuzzleController.LevelSettings level, bool isIntroduction)
    {
        // Each attempt can fail, because the random positions may leave no space for the last peg.
        const int MaxAttempts = 2000;
        for (int attempt = 0; attempt < MaxAttempts; attempt++)
            if (TryPlace(level, isIntroduction)) return;
        throw new InvalidOperationException($"{level} does not fit onto the board.");
    }

    bool TryPlace(GearsPuzzleController.LevelSettings level, bool isIntroduction)
    {
        Clear();
        var largePegPosition = isIntroduction ? GetRandomGridPosition(maxColumn: 2, maxRow: 1) : GetLargePegPosition(level);
        Add(game.largePegPrefab, game.pegsParent.PointToWorld(largePegPosition));
        return TryAddSmallPegs(level.YellowGears) && TryAddDistractors(level);
    }

    // Returns a random position on the grid of the board, whose centre is at column 0 and row 0.
    static Vector3 GetRandomGridPosition(int maxColumn, int maxRow)
    {
        var gridStep = GearsPuzzleController.MinMovement;
        int column = GameRandom.Range(-maxColumn, maxColumn);
        int row = GameRandom.Range(-maxRow, maxRow);
        return GearsPuzzleController.ToBoardPosition(gridStep.X * column, gridStep.Y * row);
    }

    // Returns a random position for the large gear's peg, in the local space of the board. If the level has many small gears, the position
    // is far from the centre, to leave space for them.
    Vector3 GetLargePegPosition(GearsPuzzleController.LevelSettings level)
    {
        if (!level.NeedsWholeBoard) return GetRandomGridPosition(maxColumn: 5, maxRow: 3);
        var corner = GearsPuzzleController.MaxMovement;
        int side = PickNextSide();
        float distanceFraction = GameRandom.Happens(.5f) ? .5f : 1;
        float x = distanceFraction * corner.X * side;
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

    void Add(GearPeg template, Vector3 position)
    {
        var peg = template.Object.Copy(game.pegsParent, isActive: true).Require<GearPeg>();
        peg.Transform.Position = position;
        Pegs.Add(peg);
    }

    bool TryAddSmallPegs(int count)
    {
        for (int i = 0; i < count; i++)
            if (!TryAddSmallPeg([.. Pegs.SelectMany(static peg => peg.GetAvailablePegTransforms())])) return false;
        return true;
    }

    bool TryAddSmallPeg(List<Transform> freePositions)
    {
        if (freePositions.Count == 0) return false;
        Add(game.smallPegPrefab, GameRandom.Pick(freePositions).Position);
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
}
