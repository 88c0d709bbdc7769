namespace Mobbi.AmusementPark.Tests;

/// <summary>
/// Automated playthrough of the teacup ride: seats the waiting figures in the cups, turns each cup to the front, and gives its rider the
/// balloon of the same colour.
/// </summary>
sealed class TeacupsRound() : Round("AmusementPark/Teacups")
{
    SpinningTeacupsSceneController game = null!;

    bool hasSeated;

    SpinningTeacup FrontCup => game.ride.ActiveCup;

    protected override void Play()
    {
        game = Require<SpinningTeacupsSceneController>();
        // All riders are already seated in the first ride, so a second one is played.
        do
        {
            WaitUntil("the ride can be played with", () => IsPlaying, LongTimeout);
            WaitUntil("there is a balloon", () => All<TeacupBalloonSpawner>().Exists(static stand => stand.HasBalloon)
                || All<TeacupTottle>().Exists(static rider => rider.NumBalloonsHeld > 0), LongTimeout);
            Show("Three cups, three colours");
            hasSeated = All<TeacupTottle>().Exists(static rider => !rider.IsAttached);
            Until("all balloons match", Watch(() => game.IsCelebrating), PlayStep);
            Wait(2.5f);
            Show("Round and round");
        } while (!hasSeated);
        Reward("the riders hop out", () => All<TeacupTottle>().Exists(static rider => !rider.IsAttached), LongTimeout);
    }

    bool IsPlaying => !game.IsCelebrating && !game.IsSettingUpOnboardLevel;

    void PlayStep()
    {
        if (!IsPlaying) return;
        if (FrontCup.GetTottle() is not { } rider)
        {
            if (All<TeacupTottle>()
                .Find(tottle => !tottle.IsAttached && tottle.IsIdle && tottle.IsTouchable && CanTouch(tottle)) is { } waiting)
            {
                hasSeated = true;
                if (AnyOf(false, true)) Tap(waiting);
                else Drag(waiting, onto: Target.Beside(FrontCup.attachPoint, 0, .3f));
            }
            Wait(1);
        }
        else if (rider.NumBalloonsHeld == 0)
        {
            var balloon = All<TeacupBalloonSpawner>().Select(static stand => stand.balloonPoint.Attached).OfType<BaseProp>()
                .FirstOrDefault(balloon => balloon.Require<Balloon>().GetColor() == FrontCup.material.Color);
            if (balloon is { IsTouchable: true })
                Tap(balloon);
            // A waiting figure may hold the balloon, and releases it in a cup of another colour.
            else if (All<TeacupTottle>().Exists(static tottle => !tottle.IsAttached && tottle.NumBalloonsHeld > 0)
                && game.teacups.Find(cup => cup.GetTottle() is null && CanTouch(cup)) is { } free) Tap(free);
            Wait(1);
        }
        else
        {
            Wait(1.6f);
            if (IsPlaying && FrontCup.GetTottle() is { NumBalloonsHeld: > 0 } && FindUnmatchedCup() is { } cup) Tap(cup);
            Wait(2);
        }
    }

    SpinningTeacup? FindUnmatchedCup() =>
        game.teacups.Find(cup => cup != FrontCup && cup.GetTottle() is not { NumBalloonsHeld: > 0 } && CanTouch(cup));
}
