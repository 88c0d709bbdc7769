namespace Mobbi.NumberTrain;

/// <summary>
/// Station where the player puts number bricks on the right pegs, in rounds of three, six and nine numbers. The numbers are counted aloud
/// after each round, and a balloon says "ten" after the last one.
/// </summary>
public sealed class NumbersStation : BrickRowStation
{
    const int BricksPerCarriage = 3;

    /// <summary>Number of rounds. Each has one more carriage than the previous one.</summary>
    const int TierCount = 3;

    static readonly WorldSingleton<NumbersStation> instances = new();

    public BigBalloon bigBalloon = null!;

    /// <summary>Particle system for the confetti after the last round.</summary>
    public ParticleSystem confettis = null!;

    /// <summary>All nine number bricks. Those not used in the current round are inactive.</summary>
    public NumberBrick[] numberBricks = [];

    /// <summary>Marker that highlights the peg of the next number.</summary>
    public ShinyPeg shinyPeg = null!;

    /// <summary>Sound source for the spoken numbers.</summary>
    public SoundSource aSource = null!;

    readonly NumberRow row;

    /// <summary>Current round, starting at 1. Also the number of carriages.</summary>
    int currentTier = 1;

    // Whether the numbers on the train are being counted aloud at the end of a round.
    bool spellingOut;

    public NumbersStation() => row = new(this);

    public static NumbersStation Instance => instances.Current!;

    /// <summary>Voice clips of the numbers.</summary>
    public NumberReader NumberVOs { get; private set; } = null!;

    protected override int RowLength => BricksPerCarriage * noOfCarriages;

    IEnumerable<NumberPeg> Pegs => Train.NumberPegs.Take(RowLength);

    /// <summary>Whether a sequence of numbers is shuffled enough: at most half of them are one higher than the number before.</summary>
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

    /// <summary>Makes the riders and the cat cheer for a brick on its correct peg. Ends the round if it was the last one.</summary>
    public void CorrectDrop(NumberBrick numberBrick)
    {
        AllHappy();
        UpdateActivePegHighlighting();
        if (IsTierFinished()) NextTier();
    }

    /// <summary>Makes the riders and the cat look disappointed. Called when a brick has been put on a wrong peg.</summary>
    public void IncorrectDrop(NumberBrick numberBrick)
    {
        AllDisappointed(numberBrick);
        Train.PlayIncorrectSFX();
    }

    /// <summary>Makes the riders on the ground watch a brick that the player is dragging.</summary>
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

    /// <summary>Prompts the player with the next number. Called when the player taps a carriage.</summary>
    public void CarriageBaseTapped()
    {
        if (fitWoman.BricksLayedOut && !IsTierFinished()) DoPrompt();
    }

    /// <summary>Moves the marker to the peg for the next number, or hides it if there is none.</summary>
    public void UpdateActivePegHighlighting() => shinyPeg.Highlight(FindNextPeg());

    protected override void OnCreated()
    {
        instances.Add(this);
        NumberVOs = new(aSource, missingVoicesFormat: "No local VO for ({0}), falling back to English");
    }

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void HandleBricksLaidOut() => UpdateActivePegHighlighting();

    /// <summary>Prompts the player with the lowest number that is not on the train yet, if its peg is free.</summary>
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
