using static Mobbi.HomeSweetHome.FunBall;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of the bedtime scene: lifts both kids out of bed, lets them play ball, carries one to the parents, and listens to
/// the story until both are asleep.
/// </summary>
sealed class BedtimePlaythrough() : Playthrough("HomeSweetHome/Bedtime")
{
    SceneController_GBTB home = null!;

    Child_GBTB[] Kids => [home.kid1, home.kid2];

    protected override void Play()
    {
        home = Require<SceneController_GBTB>();
        WaitUntil("both can be taken out of bed", () => home.kid1.IsDraggable && home.kid2.IsDraggable, timeout: 60);
        TakeScreenshot("Not tired at all");
        TakeOutOfBed(home.kid1);
        TakeOutOfBed(home.kid2);
        TakeScreenshot("Out of bed");
        PlayCatch();
        DisturbParents();
        WaitForReward("both are asleep", () => home.kid1.IsAsleep && home.kid2.IsAsleep);
        Wait(2);
        TakeScreenshot("Good night");
    }

    void TakeOutOfBed(Child_GBTB kid) =>
        RepeatUntil($"{kid.Name} is out of bed", () => !kid.IsInBed, () => Drag(kid, GetPlayPosition(kid)));

    Target GetPlayPosition(Child_GBTB kid) => Target.OnScreen(kid == home.kid1 ? .28f : .5f, .28f);

    void PlayCatch()
    {
        var isCaught = Watch(() => Array.Exists(Kids, static kid => kid.CurrentState is CatchBallState));
        RepeatUntil("one has caught what the other has thrown", isCaught, () =>
        {
            ContinueBallGame();
            Wait(1);
            if (home.ball.State == BallState.Thrown) TakeScreenshot("Catch!");
        });
        TakeScreenshot("Caught");
    }

    void ContinueBallGame()
    {
        // A parent may have sent a child back to bed in the meantime.
        var kidInBed = Array.Find(Kids, static kid => kid.IsInBed);
        if (kidInBed is not null)
        {
            if (kidInBed.IsDraggable && CanTouch(kidInBed)) Drag(kidInBed, GetPlayPosition(kidInBed));
            return;
        }
        var holder = Array.Find(Kids, static kid => kid.HeldBall is not null);
        if (holder is not null)
        {
            Tap(holder);
            return;
        }
        var toy = PickRandom(home.ball, home.bear);
        bool canTakeToy = toy.State is BallState.InPlay or BallState.Thrown && CanTouch(toy);
        if (canTakeToy) Drag(toy, PickRandom(home.kid1, home.kid2));
    }

    void DisturbParents()
    {
        var isStoryRead = Watch(() => home.IsStoryTime);
        RepeatUntil("somebody is noticed", () => !home.IsPlaytime, () => Drag(PickRandom(home.kid1, home.kid2), home.mom));
        Wait(1);
        TakeScreenshot("Oh no!");
        WaitForReward("a story is read", isStoryRead);
        Wait(1);
        TakeScreenshot("A lullaby and a story");
    }
}
