namespace Mobbi.NumberTrain;

/// <summary>Each carriage takes the bricks of its colour. With all of them in, the train comes back with more to load.</summary>
public sealed class LoadUpStation : BrickRowStation
{
    static readonly WorldSingleton<LoadUpStation> instances = new();

    // The bricks of the last number have a colour that no carriage has.
    static readonly (int Carriages, int Bricks, int Distractors)[] tiers = [(1, 3, 1), (2, 5, 0), (2, 5, 1), (2, 7, 2), (3, 9, 2)];

    /// <summary>Sleeping bricks of different shapes.</summary>
    public SceneObject[] loadUpBrickPrefabs = [];

    /// <summary>Of bricks and carriages.</summary>
    public Colour[] colors = [];

    readonly List<LoadUpBrick> loadUpBricks = [];
    int currentTier = -1;
    int totalNoOfLoadUpBricks;
    int noOfDistractorBricks;
    int correctDragCount;

    public static LoadUpStation Instance => instances.Current!;

    protected override int RowLength => totalNoOfLoadUpBricks;

    IEnumerable<Carriage> Carriages => Train.carriages.Take(noOfCarriages);

    public override bool IsTierFinished() => correctDragCount >= totalNoOfLoadUpBricks - noOfDistractorBricks;

    /// <summary>The first one in the row that can still be taken.</summary>
    public LoadUpBrick? GetAvailableBrickOfColor(int colorIndex) =>
        loadUpBricks.Find(brick => brick.Interactable && brick.ColorIndex == colorIndex);

    public void DoPromptOnColorCarriage(int colorIndex)
    {
        foreach (var carriage in Carriages)
            if (carriage.ColorIndex == colorIndex) carriage.DoPrompt();
    }

    public override void ResetTrain()
    {
        base.ResetTrain();
        SetUpTier();
        foreach (var carriage in Carriages) carriage.ShowCargoCabins();
        foreach (var kid in Train.trainKids)
            if (kid.SnapPeg is { } seat && StaysOn(seat)) Building.AnchoredHumanBricks.AddIfMissing(kid);
            else if (kid.SnapPeg is not null || !kid.IsVisible) kid.Hide();
        if (Train.trainCat.OrNull() is not { } cat) Train.SpawnMissingCat();
        else if (cat.SnapPeg is { } perch)
        {
            if (StaysOn(perch)) Building.AnchoredAnimalBricks.AddIfMissing(cat);
        }
        else if (!cat.IsVisible && Train.CurrentTargetStation != this) cat.AttachToRoof();
        foreach (var carriage in Train.carriages) carriage.CloseCabins();
        Train.CurrentTargetStation = Train.TargetStation;
    }

    public override void TrainArrived()
    {
        base.TrainArrived();
        // The last brick may have landed as the train was leaving.
        if (IsTierFinished() && Train.Interactable) Run(NextTierCoroutine());
    }

    public override void TrainDeparted()
    {
        base.TrainDeparted();
        foreach (var carriage in Train.carriages) carriage.CloseCabins();
        foreach (var brick in loadUpBricks) brick.ForcePointerUp();
    }

    public void CorrectDrop()
    {
        correctDragCount++;
        foreach (var kid in Train.trainKids) kid.CorrectDrop();
        Train.trainCat.OrNull()?.PositiveReaction();
        if (IsTierFinished() && Train.Interactable && IsWatched) Run(NextTierCoroutine());
    }

    public void IncorrectDrop()
    {
        foreach (var kid in Train.trainKids) kid.IncorrectDrop(null);
        Train.trainCat.OrNull()?.NegativeReaction();
    }

    protected override void OnCreated()
    {
        instances.Add(this);
        UpdateTier();
    }

    protected override void OnDestroyed() => instances.Remove(this);

    /// <summary>A brick that fits into the open carriage, or else a carriage that still wants one.</summary>
    protected override void DoPrompt()
    {
        if (LoadUpBrick.GetOpenCargoCarriage() is { } open) GetAvailableBrickOfColor(open.ColorIndex)?.DoPrompt();
        else Carriages.FirstOrDefault(carriage => GetAvailableBrickOfColor(carriage.ColorIndex) is not null)?.DoPrompt();
    }

    static bool StaysOn(BaseSnapPeg seat) => Train.animalSnapPegsOnTrainEngine.Contains(seat) || seat.GetAbove<Cabin>() is not null;

    void UpdateTier()
    {
        currentTier++;
        (noOfCarriages, totalNoOfLoadUpBricks, noOfDistractorBricks) = currentTier < tiers.Length ? tiers[currentTier]
            : (3, 9, Chance.Range(1, 4));
    }

    void SetUpTier()
    {
        int count = totalNoOfLoadUpBricks;
        int matching = count - noOfDistractorBricks;
        foreach (var brick in loadUpBricks)
            if (brick.IsAlive()) brick.Object.Destroy();
        loadUpBricks.Clear();
        var shapes = RandomExtension.GetRandomNumbers(count, loadUpBrickPrefabs.Length, allowRepeat: false);
        var choice = RandomExtension.GetRandomNumbers(noOfCarriages + noOfDistractorBricks, colors.Length, allowRepeat: false);
        List<int> row = [.. Enumerable.Range(0, count).Select(i =>
            choice[i < matching ? i % noOfCarriages : noOfCarriages + i % noOfDistractorBricks])];
        row.Shuffle();
        List<IBrickForFitWoman> tower = [];
        for (int i = 0; i < count; i++)
        {
            var brick = loadUpBrickPrefabs[shapes[i]].Copy(isActive: true).Require<LoadUpBrick>();
            brick.station = this;
            brick.SetColor(row[i], colors[row[i]]);
            brick.InitPos = PlaceInRow(i, count);
            loadUpBricks.Add(brick);
            tower.Insert(0, brick);
        }
        fitWoman.Hide();
        fitWoman.HoldBricks(tower);
        foreach (var (i, carriage) in Carriages.Index()) carriage.SetCargoColor(choice[i], colors[choice[i]]);
        correctDragCount = 0;
        // With more colours asked for than there are, a stranger may match after all.
        noOfDistractorBricks = loadUpBricks.Count(brick => Carriages.All(carriage => carriage.ColorIndex != brick.ColorIndex));
    }

    IEnumerator<Wait> NextTierCoroutine()
    {
        HoldTrain();
        foreach (var carriage in Train.carriages) carriage.CloseCabins();
        yield return Wait.For(ComeRoundAgain(() =>
        {
            UpdateTier();
            ResetStation();
            ResetTrain();
        }));
    }
}
