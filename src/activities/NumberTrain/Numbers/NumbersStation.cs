namespace Mobbi.NumberTrain;

/// <summary>
/// The counting game: three numbers for one carriage, then six for two and nine for three. Each round is counted aloud, and after the last
/// a balloon says "ten".
/// </summary>
public sealed class NumbersStation : BrickRowStation
{
    /// <summary>A carriage has room for so many.</summary>
    const int BricksPerCarriage = 3;

    const int TierCount = 3;

    static readonly WorldSingleton<NumbersStation> instances = new();

    public BigBalloon bigBalloon = null!;

    public ParticleSystem confettis = null!;

    /// <summary>All nine; those that a round has no use for sleep.</summary>
    public NumberBrick[] numberBricks = [];

    public ShinyPeg shinyPeg = null!;

    /// <summary>Speaks for the numbers that are counted.</summary>
    public SoundSource aSource = null!;

    int currentTier = 1;

    // The round is over, and the child looks on.
    bool spellingOut;

    public static NumbersStation Instance => instances.Current!;

    /// <summary>The spoken numbers.</summary>
    public NumberReader NumberVOs { get; private set; } = null!;

    protected override int RowLength => BricksPerCarriage * noOfCarriages;

    IEnumerable<NumberPeg> Pegs => Train.NumberPegs.Take(RowLength);

    /// <summary>Not too many come right after the one before them.</summary>
    public static bool IsNumberSequenceRandomEnough(IReadOnlyList<int> sequence) => sequence.Count < 2
        || Enumerable.Range(1, sequence.Count - 1).Count(i => sequence[i] == sequence[i - 1] + 1) <= sequence.Count / 2;

    public override bool IsTierFinished() => Pegs.All(static peg => peg is { IsRight: true, AttachedBrick.Interactable: false });

    public override void ResetStation()
    {
        base.ResetStation();
        List<int> order;
        do order = RandomExtension.GetRandomNumbers(RowLength, RowLength, allowRepeat: false);
        while (!IsNumberSequenceRandomEnough(order));
        List<IBrickForFitWoman> tower = [];
        for (int i = 0; i < numberBricks.Length; i++)
        {
            var brick = numberBricks[i];
            brick.StopSnapBackCoroutine();
            brick.Detach();
            brick.Object.IsActive = i < RowLength;
            if (i >= RowLength) continue;
            brick.InitPos = PlaceInRow(i, RowLength);
            brick.InitialRotation = Angle.LookRotation(new(Chance.Range(-.25f, .25f), 0, 1));
            brick.Transform.Position = brick.InitPos;
            brick.SetNumber(order[i] + 1);
            tower.Insert(0, brick);
        }
        fitWoman.Hide();
        fitWoman.HoldBricks(tower);
        bigBalloon.Object.IsActive = false;
    }

    public override void ResetTrain()
    {
        base.ResetTrain();
        // The last carriage has the lowest numbers: one reads from left to right.
        for (int i = 0; i < noOfCarriages; i++)
        {
            var carriage = Train.carriages[noOfCarriages - 1 - i];
            for (int j = 0; j < BricksPerCarriage; j++) carriage.numberPegs[j].TargetNumber = BricksPerCarriage * i + j + 1;
            carriage.SetColours(i);
        }
        foreach (var plate in Train.CarriageBricks.Take(noOfCarriages))
        {
            Building.AnchoredKiroBricks.AddIfMissing(plate);
            foreach (var seat in plate.snapPegsForHuman) Building.AddSeat(seat);
        }
        foreach (var brick in numberBricks.Take(RowLength)) Building.SnapPegsForHuman.AddIfMissing(brick.SnapPegForHuman);
        foreach (var kid in Train.trainKids)
            if (kid.IsConnectedToTrain()) Building.AnchoredHumanBricks.AddIfMissing(kid);
            else if (!kid.IsVisible || kid.Transform.Parent is not null) kid.Hide();
        if (Train.trainCat.OrNull() is not { } cat) Train.SpawnMissingCat();
        else if (cat.IsConnectedToTrain()) Building.AnchoredAnimalBricks.AddIfMissing(cat);
        else if (cat.SnapPeg is null && Train.CurrentTargetStation != this) cat.AttachToRoof();
        Train.CurrentTargetStation = Train.TargetStation;
    }

    public override void TrainDeparted()
    {
        SendCatDown();
        base.TrainDeparted();
        noOfCarriages = currentTier;
        confettis.Stop();
        foreach (var brick in numberBricks) brick.ForcePointerUp();
        shinyPeg.Object.IsActive = false;
    }

    public void CorrectDrop(NumberBrick numberBrick)
    {
        AllHappy();
        UpdateActivePegHighlighting();
        if (IsTierFinished()) NextTier();
    }

    public void IncorrectDrop(NumberBrick numberBrick)
    {
        foreach (var kid in Train.trainKids) kid.IncorrectDrop(numberBrick);
        Train.trainCat.OrNull()?.NegativeReaction();
        Train.PlayIncorrectSFX();
    }

    public void NumberBrickBeginDrag(NumberBrick numberBrick)
    {
        foreach (var kid in Train.trainKids)
            if (kid.SnapPeg is null) kid.ObjectOfInterest = numberBrick.Transform;
    }

    public void NumberBrickDragEnd()
    {
        foreach (var kid in Train.trainKids) kid.LookAround();
        UpdateActivePegHighlighting();
    }

    /// <summary>A tap on a carriage asks what belongs there.</summary>
    public void CarriageBaseTapped()
    {
        if (fitWoman.BricksLayedOut && !IsTierFinished()) DoPrompt();
    }

    /// <summary>Shows which number comes next.</summary>
    public void UpdateActivePegHighlighting()
    {
        var next = Train.Interactable && IsWatched && fitWoman.BricksLayedOut && !IsTierFinished()
            ? Pegs.Where(static peg => !peg.IsRight).MinBy(static peg => peg.TargetNumber) : null;
        shinyPeg.Object.IsActive = next is not null;
        if (next is null) return;
        shinyPeg.Transform.SetParent(next.Transform, keepWorld: false);
        shinyPeg.Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
    }

    protected override void OnCreated()
    {
        instances.Add(this);
        NumberVOs = new(aSource, "No local VO for ({0}), falling back to English");
    }

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void HandleRow() => UpdateActivePegHighlighting();

    /// <summary>The lowest number that still lies in the row, if its peg is free.</summary>
    protected override void DoPrompt()
    {
        var next = numberBricks.Where(static brick => brick.IsActiveAndEnabled && brick.Transform.Parent is null)
            .MinBy(static brick => brick.Number);
        if (next is { IsInteractedWith: false, Interactable: true } && Pegs.Any(peg => peg.TargetNumber == next.Number && !peg.IsOccupied))
            next.DoPrompt();
    }

    static void AllHappy()
    {
        foreach (var kid in Train.trainKids) kid.CorrectDrop();
        Train.trainCat.OrNull()?.PositiveReaction();
    }

    // Nobody may sit where the next numbers go.
    static void SendCatDown()
    {
        if (Train.IsCatOnBrickOnTrain<NumberPeg>()) Train.trainCat?.JumpOffTrain();
    }

    void NextTier()
    {
        if (spellingOut) return;
        spellingOut = true;
        HoldTrain();
        UpdateActivePegHighlighting();
        Run(currentTier < TierCount ? NextTierCoroutine() : CelebrationCoroutine());
    }

    IEnumerator<Wait> NextTierCoroutine()
    {
        if (Train.IsCatOnBrickOnTrain<NumberPeg>()) Train.trainCat?.OnBlocksHappy();
        yield return Wait.For(CountAloud());
        SendCatDown();
        yield return Wait.For(ComeRoundAgain(() =>
        {
            noOfCarriages = ++currentTier;
            ResetStation();
            ResetTrain();
        }, SendCatDown));
        spellingOut = false;
    }

    IEnumerator<Wait> CelebrationCoroutine()
    {
        yield return Wait.For(CountAloud());
        confettis.Play();
        bigBalloon.Object.IsActive = true;
        bigBalloon.AnimateIn(playVO: true);
        for (int i = 0; i < 3; i++)
        {
            yield return Wait.Seconds(1);
            AllHappy();
        }
        currentTier = 1;
        spellingOut = false;
        FreeTrain();
        // It may have been on its way out when the last number came down.
        Train.GoToStation(this);
    }

    // Each number hops as it is said.
    IEnumerator<Wait> CountAloud()
    {
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -2), 1);
        yield return Wait.Seconds(1);
        foreach (var brick in numberBricks.Where(static brick => brick.IsActiveAndEnabled).OrderBy(static brick => brick.Number))
        {
            float seconds = brick.SpellOut();
            brick.Skip();
            yield return Wait.Seconds(seconds);
        }
    }
}
