namespace Mobbi.NumberTrain;

/// <summary>
/// Station where the player sorts bricks into carriages by colour. When all bricks are loaded, the train leaves and returns with a harder
/// task.
/// </summary>
public sealed class LoadUpStation : BrickRowStation
{
    static readonly WorldSingleton<LoadUpStation> instances = new();

    /// <summary>Inactive prefabs of the cargo bricks, each with a different shape.</summary>
    public SceneObject[] loadUpBrickPrefabs = [];

    /// <summary>Palette for bricks and carriages. Colour indices refer to this array.</summary>
    public Colour[] colors = [];

    /// <summary>Bricks of the current row, from left to right.</summary>
    readonly List<LoadUpBrick> loadUpBricks = [];

    /// <summary>Zero-based index of the current task, or -1 before the first one.</summary>
    int currentTier = -1;

    SortingTask task;

    // Number of bricks in the row whose colour matches no carriage.
    int noOfDistractorBricks;

    /// <summary>Number of bricks that the player has loaded correctly.</summary>
    int correctDragCount;

    public static LoadUpStation Instance => instances.Current!;

    protected override int RowLength => task.totalNoOfLoadUpBricks;

    IEnumerable<Carriage> CarriagesInUse => Train.carriages.Take(noOfCarriages);

    public override bool IsTierFinished() => correctDragCount >= task.totalNoOfLoadUpBricks - noOfDistractorBricks;

    /// <summary>Returns the first brick of a colour that has not been loaded yet, or null.</summary>
    public LoadUpBrick? GetAvailableBrickOfColor(int colorIndex) =>
        loadUpBricks.Find(brick => brick.Interactable && brick.ColorIndex == colorIndex);

    /// <summary>Prompts the player with the carriages of a given colour, which briefly lift their lids.</summary>
    public void DoPromptOnColorCarriage(int colorIndex)
    {
        foreach (var carriage in CarriagesInUse)
        {
            if (carriage.ColorIndex == colorIndex) carriage.DoPrompt();
        }
    }

    public override void ResetTrain()
    {
        base.ResetTrain();
        SetUpTier();
        foreach (var carriage in CarriagesInUse) carriage.ShowCargoCabins();
        // Riders on the engine or in a cargo box travel with the train.
        foreach (var kid in Train.trainKids) PrepareKid(kid, travelsAlong: IsPermanent(kid.SnapPeg));
        PrepareCat();
        foreach (var carriage in Train.carriages) carriage.CloseCabins();
        Train.CurrentTargetStation = Train.TargetStation;
    }

    public override void TrainArrived()
    {
        base.TrainArrived();
        // The last brick may have landed as the train was leaving.
        if (IsTierFinished() && Train.Interactable) RunCoroutine(NextTierCoroutine());
    }

    public override void TrainDeparted()
    {
        base.TrainDeparted();
        foreach (var carriage in Train.carriages) carriage.CloseCabins();
        foreach (var brick in loadUpBricks) brick.EndPointerPress();
    }

    /// <summary>
    /// Counts a correctly loaded brick, and makes the riders and the cat cheer. Starts the next task if it was the last one.
    /// </summary>
    public void CorrectDrop()
    {
        correctDragCount++;
        AllHappy();
        if (IsTierFinished() && Train.Interactable && IsTargetStation) RunCoroutine(NextTierCoroutine());
    }

    /// <summary>Makes the riders and the cat look disappointed. Called when a brick has landed in the wrong carriage.</summary>
    public void IncorrectDrop() => AllDisappointed();

    protected override void RemoveFittings()
    {
        foreach (var carriage in Train.carriages) carriage.HideCargoCabins();
    }

    protected override void OnCreated()
    {
        instances.Add(this);
        UpdateTier();
    }

    protected override void OnDestroyed() => instances.Remove(this);

    /// <summary>
    /// Prompts the player with a brick that belongs in the open carriage or, if no carriage is open, with a carriage that still needs
    /// bricks.
    /// </summary>
    protected override void DoPrompt()
    {
        if (LoadUpBrick.GetOpenCargoCarriage() is { } openCarriage)
        {
            GetAvailableBrickOfColor(openCarriage.ColorIndex)?.DoPrompt();
            return;
        }
        var nextCarriage = CarriagesInUse.FirstOrDefault(carriage => GetAvailableBrickOfColor(carriage.ColorIndex) is not null);
        nextCarriage?.DoPrompt();
    }

    void PrepareCat()
    {
        var cat = Train.trainCat.AliveOrNull();
        if (cat is null) Train.SpawnMissingCat();
        else if (cat.SnapPeg is null) BringCatAlong(cat);
        else if (IsPermanent(cat.SnapPeg)) Building.AnchoredAnimalBricks.AddIfMissing(cat);
    }

    // Seats a cat that the player cannot see on the roof of the engine, unless the train has already been prepared for this station.
    void BringCatAlong(TrainCat cat)
    {
        if (!cat.IsVisible && Train.CurrentTargetStation != this) cat.AttachToRoof();
    }

    // Whether a seat is on the engine or in a cargo box. Other seats are not available at this station. False for null.
    static bool IsPermanent(BaseSnapPeg? seat) => Train.IsOnEngine(seat) || seat?.GetInParents<Cabin>() is not null;

    /// <summary>Advances to the next sorting task.</summary>
    void UpdateTier()
    {
        currentTier++;
        task = SortingTask.ForTier(currentTier);
        noOfCarriages = task.Carriages;
    }

    // Creates the bricks and sets the colours of the carriages for the current sorting task.
    void SetUpTier()
    {
        DestroyBricks();
        var prefabIndices = RandomExtension.GetRandomNumbers(task.totalNoOfLoadUpBricks, loadUpBrickPrefabs.Length, allowRepeat: false);
        // The first colours belong to the carriages, the others to the distractors.
        var colourIndices = RandomExtension.GetRandomNumbers(task.Carriages + task.Distractors, colors.Length, allowRepeat: false);
        CreateBricks(prefabIndices, task.AssignColours(colourIndices));
        HandBricksToWoman(loadUpBricks);
        foreach (var (i, carriage) in CarriagesInUse.Index()) carriage.SetCargoColor(colourIndices[i], colors[colourIndices[i]]);
        correctDragCount = 0;
        // If there are fewer colours than the task needs, some of the distractors match a carriage.
        noOfDistractorBricks = loadUpBricks.Count(IsDistractor);
    }

    void CreateBricks(List<int> prefabIndices, List<int> colourIndices)
    {
        for (int i = 0; i < prefabIndices.Count; i++)
        {
            var brick = CreateBrick(loadUpBrickPrefabs[prefabIndices[i]], colourIndices[i]);
            brick.InitPos = GetPositionInRow(i, prefabIndices.Count);
            loadUpBricks.Add(brick);
        }
    }

    LoadUpBrick CreateBrick(SceneObject prefab, int colourIndex)
    {
        var brick = prefab.Copy(isActive: true).Require<LoadUpBrick>();
        brick.station = this;
        brick.SetColor(colourIndex, colors[colourIndex]);
        return brick;
    }

    void DestroyBricks()
    {
        foreach (var brick in loadUpBricks)
        {
            if (brick.IsAlive()) brick.Object.Destroy();
        }
        loadUpBricks.Clear();
    }

    bool IsDistractor(LoadUpBrick brick) => CarriagesInUse.All(carriage => carriage.ColorIndex != brick.ColorIndex);

    // Makes the bricks that match no carriage shrink away. The next row replaces them while the player looks at the empty station.
    void RemoveDistractors()
    {
        const float ShrinkSeconds = .4f;
        foreach (var brick in loadUpBricks.Where(IsDistractor))
        {
            brick.Interactable = false;
            brick.Transform.ScaleTo(0, ShrinkSeconds).WithEase(Ease.InBack);
        }
    }

    IEnumerator<Wait> NextTierCoroutine()
    {
        LockTrain();
        foreach (var carriage in Train.carriages) carriage.CloseCabins();
        RemoveDistractors();
        yield return Wait.For(LeaveAndReturn(UpdateTier));
    }
}
