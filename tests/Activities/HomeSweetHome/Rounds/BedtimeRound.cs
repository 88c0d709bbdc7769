using static Mobbi.HomeSweetHome.FunBall;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of the bedtime scene: lifts both children out of bed, lets them play ball, carries one to the parents, and listens
/// to the story until both sleep.
/// </summary>
sealed class BedtimeRound() : Round("HomeSweetHome/Bedtime")
{
    SceneController_GBTB home = null!;

    Child_GBTB[] Kids => [home.kid1, home.kid2];

    protected override void Play()
    {
        home = Require<SceneController_GBTB>();
        WaitUntil("both can be taken out of bed", () => home.kid1.IsDraggable && home.kid2.IsDraggable, atMost: 60);
        Show("Not tired at all");
        TakeOutOfBed(home.kid1);
        TakeOutOfBed(home.kid2);
        Show("Out of bed");
        PlayCatch();
        DisturbParents();
        Reward("both are asleep", () => home.kid1.IsAsleep && home.kid2.IsAsleep);
        Wait(2);
        Show("Good night");
    }

    void TakeOutOfBed(Child_GBTB kid) =>
        Until($"{kid.Name} is out of bed", () => !kid.IsInBed, () => Drag(kid, GetPlayPosition(kid)));

    Target GetPlayPosition(Child_GBTB kid) => Target.OnScreen(kid == home.kid1 ? .28f : .5f, .28f);

    void PlayCatch()
    {
        var isCaught = Watch(() => Array.Exists(Kids, static kid => kid.CurrentState is CatchBallState));
        Until("one has caught what the other has thrown", isCaught, () =>
        {
            ContinueBallGame();
            Wait(1);
            if (home.ball.State == BallState.Thrown) Show("Catch!");
        });
        Show("Caught");
    }

    void ContinueBallGame()
    {
        // A child may have been sent back to bed meanwhile.
        var kidInBed = Array.Find(Kids, static kid => kid.IsInBed);
        if (kidInBed is not null)
        {
            if (kidInBed.IsDraggable && CanTouch(kidInBed)) Drag(kidInBed, GetPlayPosition(kidInBed));
            return;
        }
        var holder = Array.Find(Kids, static kid => kid.Toy is not null);
        if (holder is not null)
        {
            Tap(holder);
            return;
        }
        var toy = AnyOf(home.ball, home.bear);
        bool canTakeToy = toy.State is BallState.InPlay or BallState.Thrown && CanTouch(toy);
        if (canTakeToy) Drag(toy, AnyOf(home.kid1, home.kid2));
    }

    void DisturbParents()
    {
        var isStoryRead = Watch(() => home.IsStoryTime);
        Until("somebody is noticed", () => !home.IsPlaytime, () => Drag(AnyOf(home.kid1, home.kid2), home.mom));
        Wait(1);
        Show("Oh no!");
        Reward("a story is read", isStoryRead);
        Wait(1);
        Show("A lullaby and a story");
    }
}
