namespace Mobbi.WorldAnimals.Tests;

/// <summary>
/// Automated playthrough of the woodland: taps the climbing girl until she is at the top, taps the squirrel and the rabbit, and puts a deer
/// in the girl's way.
/// </summary>
sealed class WoodlandPlaythrough() : Playthrough("WorldAnimals/Woodland")
{
    const int FirstStepOfSlope = 2;
    const int LastStepOfSlope = 10;

    Climber climber = null!;

    bool IsOnSlope => climber.CurrentStepIndex is >= FirstStepOfSlope and <= LastStepOfSlope && !climber.IsOnTop();

    protected override void Play()
    {
        climber = Require<Climber>();
        ClimbToTop();
        MakeSquirrelRun();
        MakeRabbitHide();
        Ride(climber.adultDeer);
        BlockClimberWithDeer();
    }

    void ClimbToTop()
    {
        var hasCheered = Watch(() => climber.IsOnTop() && climber.animator.IsInState("Happy"));
        RepeatUntil("it is on the top", hasCheered, Climb);
        Wait(.5f);
        WaitForReward("it cheers", hasCheered);
    }

    void MakeSquirrelRun()
    {
        var squirrel = Require<Squirrel>();
        var hasRun = Watch(() => !squirrel.IsTreeTopReached());
        RepeatUntil("the squirrel runs", hasRun, () => TapOrClear(squirrel));
        Wait(1.2f);
        TakeScreenshot("The squirrel runs over the hill");
        WaitUntil("it is on a tree top", squirrel.IsTreeTopReached);
    }

    void MakeRabbitHide()
    {
        var rabbit = Require<Rabbit>();
        WaitUntil("the rabbit looks out", () => rabbit.CurrentState != Rabbit.State.Hidden);
        RepeatUntil("the rabbit hides", () => rabbit.CurrentState == Rabbit.State.Hidden, () => TapOrClear(rabbit), timeout: Timeout);
    }

    /// <summary>Puts a deer on the next step of the hill, so that the climbing girl turns around.</summary>
    void BlockClimberWithDeer()
    {
        RepeatUntil("it is on the slope", () => IsOnSlope && !climber.IsInAir, Climb);
        int direction = climber.ClimbSequenceDirection;
        var nextStep = climber.stepTransforms[climber.CurrentStepIndex + direction];
        RepeatUntil("a deer is in its way", () => !climber.CanJumpOnNextStep() || climber.ClimbSequenceDirection != direction, () =>
        {
            if (FindAll<Deer>().Find(deer => CanTouch(deer)) is { } deer) Drag(deer, onto: nextStep);
        });
        TakeScreenshot("A deer is in the way");
        RepeatUntil("it turns round", () => climber.ClimbSequenceDirection != direction, TapClimber);
        WaitForReward("it goes the other way", () => !climber.IsInAir);
    }

    void Ride(Giraffe mount)
    {
        if (!CanTouch(climber) || !CanTouch(mount)) return;
        Drag(climber, onto: Target.Point(() => mount.Transform.Position.Add(y: 1.6f), "the deer"));
        Wait(.5f);
        if (climber.Seat is not { IsMountPegForHuman: true } || !CanTouch(climber)) return;
        Tap(climber);
        Wait(.4f);
        TakeScreenshot("A ride");
    }

    void Climb()
    {
        // A deer on the steps of the hill would block the climbing girl.
        if (FindAll<Deer>().Find(deer => deer.Seat is not null && CanTouch(deer)) is { } blockingDeer) Clear(blockingDeer);
        else if (climber.Seat is { IsMountPegForHuman: true } && CanTouch(climber)) Drag(climber, onto: Target.OnScreen(.4f, .15f));
        else TapClimber();
    }

    void TapClimber()
    {
        if (!climber.IsInAir && CanSee(climber)) TapOrClear(climber);
        Wait(.7f);
    }

    void TapOrClear(Component component)
    {
        if (CanTouch(component)) Tap(component);
        else if (ObjectInFrontOf(component)?.Get<Deer>() is { } deer) Clear(deer);
    }

    void Clear(Deer deer) => Drag(deer, onto: Target.OnScreen(PickRandom(.2f, .8f), .12f));
}
