namespace Mobbi.NumberTrain;

/// <summary>
/// Component for the station at which the player puts number bricks on their pegs. There are three rounds, with three, six and nine numbers
/// on one to three carriages. After each round, the numbers are counted aloud. After the last round, a balloon says "ten".
/// </summary>
public sealed class NumbersStation : BrickRowStation
{
    const int BricksPerCarriage = 3;

    /// <summary>Number of rounds, each with more numbers than the previous one.</summary>
    const int TierCount = 3;

    static readonly WorldSingleton<NumbersStation> instances = new();

    public BigBalloon bigBalloon = null!;

    /// <summary>Particle system of the confetti that falls when all nine numbers are in place.</summary>
    public ParticleSystem confettis = null!;

    /// <summary>All nine number bricks. Bricks that are not needed in the current round are inactive.</summary>
    public NumberBrick[] numberBricks = [];

    /// <summary>Marker that highlights the peg of the next number.</summary>
    public ShinyPeg shinyPeg = null!;

    /// <summary>Sound source for the spoken numbers.</summary>
    public SoundSource aSource = null!;

    readonly NumberRow row;

    /// <summary>One-based number of the current round, and also the number of carriages.</summary>
    int currentTier = 1;

    // Whether the numbers on the train are being counted aloud at the end of a round.
    bool spellingOut;

    public NumbersStation() => row = new(this);

    public static NumbersStation Instance => instances.Current!;

    /// <summary>Recordings of the spoken numbers.</summary>
    public NumberReader NumberVOs { get; private set; } = null!;

    protected override int RowLength => BricksPerCarriage * noOfCarriages;

    IEnumerable<NumberPeg> Pegs => Train.NumberPegs.Take(RowLength);

    /// <summary>
    /// Whether a sequence of numbers is shuffled enough: at most half of the numbers are one higher than the previous number.
    /// </summary>
    public static bool IsNumberSequenceRandomEnough(IReadOnlyList<int> sequence)
    {
        int successorCount = 0;
        for (int i = 1; i < sequence.Count; i++)
        {
            if (sequence[i] == sequence[i - 1] + 1) successorCount++;
        }
        return successorCount <= sequence.Count / 2;
    }

    public override bool IsTierFinished() => Pegs.All(static peg => peg is { HasCorrectBrick: true, AttachedBrick.Interactable: false });

    public override void ResetStation()
    {
        base.ResetStation();
        row.LayOut(RowLength);
        HandBricksToWoman(numberBricks.Take(RowLength));
        bigBalloon.Object.IsActive = false;
    }

    public override void ResetTrain()
    {
        base.ResetTrain();
        AssignNumbersToPegs();
        foreach (var plate in Train.CarriageBricks.Take(noOfCarriages))
        {
            Building.AnchoredKiroBricks.AddIfMissing(plate);
            foreach (var seat in plate.snapPegsForHuman) Building.AddSeat(seat);
        }
        foreach (var brick in numberBricks.Take(RowLength)) Building.SnapPegsForHuman.AddIfMissing(brick.SnapPegForHuman);
        foreach (var kid in Train.trainKids) PrepareKid(kid);
        PrepareCat();
        Train.CurrentTargetStation = Train.TargetStation;
    }

    public override void TrainDeparted()
    {
        MakeCatJumpOff();
        base.TrainDeparted();
        noOfCarriages = currentTier;
        confettis.Stop();
        foreach (var brick in numberBricks) brick.EndPointerPress();
        shinyPeg.Object.IsActive = false;
    }

    /// <summary>
    /// Makes the riders and the cat react happily, and starts the next round if all numbers are on their pegs. Called when a brick has been
    /// put on its correct peg.
    /// </summary>
    public void CorrectDrop(NumberBrick numberBrick)
    {
        AllHappy();
        UpdateActivePegHighlighting();
        if (IsTierFinished()) NextTier();
    }

    /// <summary>Makes the riders and the cat react with disappointment. Called when a brick has been put on a wrong peg.</summary>
    public void IncorrectDrop(NumberBrick numberBrick)
    {
        AllDisappointed(numberBrick);
        Train.PlayIncorrectSFX();
    }

    /// <summary>Makes the riders on the ground watch a brick. Called when the player starts to drag it.</summary>
    public void NumberBrickBeginDrag(NumberBrick numberBrick)
    {
        foreach (var kid in Train.trainKids)
        {
            if (kid.SnapPeg is null) kid.ObjectOfInterest = numberBrick.Transform;
        }
    }

    public void NumberBrickDragEnd()
    {
        foreach (var kid in Train.trainKids) kid.LookAround();
        UpdateActivePegHighlighting();
    }

    /// <summary>Called when the player taps a carriage: shows a hint for the next number.</summary>
    public void CarriageBaseTapped()
    {
        if (fitWoman.BricksLayedOut && !IsTierFinished()) DoPrompt();
    }

    /// <summary>Moves the marker to the peg of the next missing number, or hides the marker if no number is missing.</summary>
    public void UpdateActivePegHighlighting() => shinyPeg.Highlight(FindNextPeg());

    protected override void OnCreated()
    {
        instances.Add(this);
        NumberVOs = new(aSource, missingVoicesFormat: "No local VO for ({0}), falling back to English");
    }

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void HandleBricksLaidOut() => UpdateActivePegHighlighting();

    /// <summary>Shows the player a hint on the lowest number that is still in the row, if its peg is free.</summary>
    protected override void DoPrompt()
    {
        var remainingBricks = numberBricks.Where(static brick => brick.IsActiveAndEnabled && brick.Transform.Parent is null);
        var nextBrick = remainingBricks.MinBy(static brick => brick.Number);
        if (nextBrick is null || nextBrick.IsInteractedWith || !nextBrick.Interactable) return;
        bool isPegFree = Pegs.Any(peg => peg.TargetNumber == nextBrick.Number && !peg.IsOccupied);
        if (isPegFree) nextBrick.DoPrompt();
    }

    // Prepares a rider for the arrival of the train at this station. Riders on the train keep their seats. The others wait off the screen,
    // unless they stand in view.
    static void PrepareKid(TrainKid kid)
    {
        if (kid.IsConnectedToTrain()) Building.AnchoredHumanBricks.AddIfMissing(kid);
        else if (!kid.IsVisible || kid.Transform.Parent is not null) kid.Hide();
    }

    void PrepareCat()
    {
        var cat = Train.trainCat.AliveOrNull();
        if (cat is null) Train.SpawnMissingCat();
        else if (cat.IsConnectedToTrain()) Building.AnchoredAnimalBricks.AddIfMissing(cat);
        else if (cat.SnapPeg is null && Train.CurrentTargetStation != this) cat.AttachToRoof();
    }

    // Makes the cat jump off a number brick on the train, where it would block the next round.
    static void MakeCatJumpOff()
    {
        if (Train.IsCatOnBrickOnTrain<NumberPeg>()) Train.trainCat?.JumpOffTrain();
    }

    // The last carriage is on the left, so it gets the lowest numbers.
    void AssignNumbersToPegs()
    {
        for (int i = 0; i < noOfCarriages; i++)
        {
            var carriage = Train.carriages[noOfCarriages - 1 - i];
            for (int j = 0; j < BricksPerCarriage; j++) carriage.numberPegs[j].TargetNumber = BricksPerCarriage * i + j + 1;
            carriage.SetColours(i);
        }
    }

    NumberPeg? FindNextPeg()
    {
        bool isPlaying = Train.Interactable && IsTargetStation && fitWoman.BricksLayedOut && !IsTierFinished();
        return isPlaying ? Pegs.Where(static peg => !peg.HasCorrectBrick).MinBy(static peg => peg.TargetNumber) : null;
    }

    void NextTier()
    {
        if (spellingOut) return;
        spellingOut = true;
        LockTrain();
        UpdateActivePegHighlighting();
        RunCoroutine(currentTier < TierCount ? NextTierCoroutine() : CelebrationCoroutine());
    }

    IEnumerator<Wait> NextTierCoroutine()
    {
        if (Train.IsCatOnBrickOnTrain<NumberPeg>()) Train.trainCat?.OnBlocksHappy();
        yield return Wait.For(row.CountAloud());
        MakeCatJumpOff();
        yield return Wait.For(LeaveAndReturn(AdvanceTier, onTheWay: MakeCatJumpOff));
        spellingOut = false;
    }

    void AdvanceTier()
    {
        currentTier++;
        noOfCarriages = currentTier;
    }

    IEnumerator<Wait> CelebrationCoroutine()
    {
        const int CheerCount = 3;
        yield return Wait.For(row.CountAloud());
        confettis.Play();
        bigBalloon.Object.IsActive = true;
        bigBalloon.AnimateIn(playVO: true);
        for (int i = 0; i < CheerCount; i++)
        {
            yield return Wait.Seconds(1);
            AllHappy();
        }
        currentTier = 1;
        spellingOut = false;
        UnlockTrain();
        // The train may have departed while the last number was put on its peg.
        Train.GoToStation(this);
    }
}
