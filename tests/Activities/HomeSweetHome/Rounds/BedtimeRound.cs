using static Mobbi.HomeSweetHome.FunBall;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of the bedtime scene: lifts both children out of bed, lets them play ball, carries one to the parents, and listens
/// to the story until both sleep.
/// </summary>
sealed class BedtimeRound() : Round("HomeSweetHome/Bedtime")
{
    SceneController_GBTB home = null!;

    protected override void Play()
    {
        home = Require<SceneController_GBTB>();
        WaitUntil("both can be taken out of bed", () => home.kid1.IsDraggable && home.kid2.IsDraggable, atMost: 60);
        Show("Not tired at all");
        TakeOut(home.kid1, .28f);
        TakeOut(home.kid2, .5f);
        Show("Out of bed");

        var caught = Watch(() => home.kid1.CurrentState is CatchBallState || home.kid2.CurrentState is CatchBallState);
        Until("one has caught what the other has thrown", caught, () =>
        {
            // A child may have been sent back to bed meanwhile.
            if (Array.Find(new[] { home.kid1, home.kid2 }, static kid => kid.IsInBed) is { } late)
            {
                if (late.IsDraggable && CanTouch(late)) Drag(late, Target.OnScreen(late == home.kid1 ? .28f : .5f, .28f));
            }
            else if (Holder is { } kid) Tap(kid);
            else if (AnyOf(home.ball, home.bear) is { State: BallState.InPlay or BallState.Thrown } toy && CanTouch(toy))
                Drag(toy, AnyOf(home.kid1, home.kid2));
            Wait(1);
            if (home.ball.State == BallState.Thrown) Show("Catch!");
        });
        Show("Caught");

        var read = Watch(() => home.IsStoryTime);
        Until("somebody is noticed", () => !home.IsPlaytime, () => Drag(AnyOf(home.kid1, home.kid2), home.mom));
        Wait(1);
        Show("Oh no!");
        Reward("a story is read", read);
        Wait(1);
        Show("A lullaby and a story");
        Reward("both are asleep", () => home.kid1.IsAsleep && home.kid2.IsAsleep);
        Wait(2);
        Show("Good night");
    }

    Child_GBTB? Holder => Array.Find(new[] { home.kid1, home.kid2 }, static kid => kid.Toy is not null);

    void TakeOut(Child_GBTB kid, float x)
    {
        Until($"{kid.Name} is out of bed", () => !kid.IsInBed, () => Drag(kid, Target.OnScreen(x, .28f)));
    }
}
