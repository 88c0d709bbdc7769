namespace Mobbi.AmusementPark.Tests;

/// <summary>
/// Automated playthrough of the teacup ride: seats the waiting figures in the cups, turns each cup to the front, and gives its rider the
/// balloon of the same colour.
/// </summary>
sealed class TeacupsPlaythrough() : Playthrough("AmusementPark/Teacups")
{
    SpinningTeacupsSceneController game = null!;

    /// <summary>
    /// Whether any figure has been waiting for a seat during the current ride. If not, the playthrough plays another ride.
    /// </summary>
    bool hasHadWaitingRider;

    SpinningTeacup FrontCup => game.ride.ActiveCup;

    protected override void Play()
    {
        game = Require<SpinningTeacupsSceneController>();
        // In the first ride, all figures already sit in the cups, so a second ride is played.
        do PlayRide();
        while (!hasHadWaitingRider);
        WaitForReward("the riders hop out", () => HasWaitingRider, LongTimeout);
    }

    bool IsPlaying => !game.IsCelebrating && !game.IsSettingUpOnboardLevel;

    bool HasWaitingRider => FindAll<TeacupTottle>().Exists(static rider => !rider.IsAttached);

    bool HasBalloon => FindAll<TeacupBalloonSpawner>().Exists(static stand => stand.HasBalloon)
        || FindAll<TeacupTottle>().Exists(static rider => rider.NumBalloonsHeld > 0);

    void PlayRide()
    {
        WaitUntil("the ride can be played with", () => IsPlaying, LongTimeout);
        WaitUntil("there is a balloon", () => HasBalloon, LongTimeout);
        TakeScreenshot("Three cups, three colours");
        hasHadWaitingRider = HasWaitingRider;
        RepeatUntil("all balloons match", Watch(() => game.IsCelebrating), PlayStep);
        Wait(2.5f);
        TakeScreenshot("Round and round");
    }

    void PlayStep()
    {
        if (!IsPlaying) return;
        if (FrontCup.GetTottle() is not { } rider) SeatRider();
        else if (rider.NumBalloonsHeld == 0) GiveBalloon();
        else TurnNextCupToFront();
    }

    void SeatRider()
    {
        var waitingFigure = FindAll<TeacupTottle>()
            .Find(figure => !figure.IsAttached && figure.IsIdle && figure.IsTouchable && CanTouch(figure));
        if (waitingFigure is not null)
        {
            hasHadWaitingRider = true;
            bool seatsByTap = PickRandom(false, true);
            if (seatsByTap) Tap(waitingFigure);
            else Drag(waitingFigure, onto: Target.Beside(FrontCup.attachPoint, 0, .3f));
        }
        Wait(1);
    }

    void GiveBalloon()
    {
        var balloons = FindAll<TeacupBalloonSpawner>().Select(static stand => stand.balloonPoint.Attached).OfType<BaseProp>();
        var balloon = balloons.FirstOrDefault(balloon => balloon.Require<Balloon>().GetColor() == FrontCup.material.Color);
        if (balloon is { IsTouchable: true })
        {
            Tap(balloon);
        }
        else if (FindAll<TeacupTottle>().Exists(static figure => !figure.IsAttached && figure.NumBalloonsHeld > 0))
        {
            // The waiting figure may be holding the balloon. It lets go of the balloon when it is seated in a cup of another colour.
            var emptyCup = game.teacups.Find(cup => cup.GetTottle() is null && CanTouch(cup));
            if (emptyCup is not null) Tap(emptyCup);
        }
        Wait(1);
    }

    void TurnNextCupToFront()
    {
        Wait(1.6f);
        bool isFrontCupComplete = IsPlaying && FrontCup.GetTottle() is { NumBalloonsHeld: > 0 };
        if (isFrontCupComplete && FindUnmatchedCup() is { } cup) Tap(cup);
        Wait(2);
    }

    SpinningTeacup? FindUnmatchedCup() =>
        game.teacups.Find(cup => cup != FrontCup && cup.GetTottle() is not { NumBalloonsHeld: > 0 } && CanTouch(cup));
}
