using Mobbi.Props;

namespace Mobbi.SchoolDays.Tests;

/// <summary>
/// Automated playthrough of the classroom: counts to nine with the objects from the cupboard, and in between listens to a story, rides the
/// rocking horse, and uses the toilet.
/// </summary>
sealed class ClassPlaythrough() : Playthrough("SchoolDays/Class")
{
    SceneController_CLAS room = null!;

    CountingGame Game => room.counting;

    protected override void Play()
    {
        room = Require<SceneController_CLAS>();
        WaitUntil("the camera looks at the class", () =>
            room.toilet.toiletAttachPoint.IsAvailable && room.toilet.wheelChairToiletSpot.IsAvailable);
        CountTo(3);
        Wait(8.5f);
        TakeScreenshot("Here is more to count");
        ListenToStory();
        RideWithoutWheelchair();
        UseToiletWithWheelchair();
        RideHorse();
        UseToilet();
        var confetti = ListenFor(Audio_SchoolDays.SFX.default_fireworks_mixed);
        CountTo(10);
        WaitForReward("confetti for nine", confetti);
    }

    /// <summary>Counts objects from the cupboard until the given round of the counting game begins.</summary>
    /// <param name="targetRound">Number of the round, or 10 for the end of the game.</param>
    void CountTo(int targetRound) => RepeatUntil("they have flown off", () => HasReached(targetRound), () =>
    {
        if (room.door.IsFullyOpen) PlaceNextObject();
        else OpenCupboard();
    }, timeout: 500);

    void PlaceNextObject()
    {
        int round = Game.CurrentRound;
        if (Game.WaitingObject is not { } prop || !CanTouch(prop)) return;
        if (Game.Spots.Find(static attachPoint => attachPoint.IsAvailable) is not { } freeSpot) return;
        PlaceObject(prop, freeSpot);
        bool isRoundComplete = round != Game.CurrentRound;
        if (!isRoundComplete) return;
        Wait(.5f);
        if (round is 2 or 5 or 9) TakeScreenshot($"{round} are there");
    }

    bool HasReached(int round)
    {
        // After the last round, the game starts again with the first round.
        bool isEndOfGame = round > CountingGame.RoundCount;
        return isEndOfGame ? Game.CurrentRound == 1 && Game.PlacedCount == 0 : Game.CurrentRound >= round;
    }

    void OpenCupboard()
    {
        if (!room.door.IsSwinging) Tap(PickRandom<Component>(room.door, Game.numberCallingBlock));
        Wait(.6f);
    }

    void PlaceObject(BaseProp prop, AttachPoint spot)
    {
        bool isOnFloor = prop.AttachPoint is null;
        bool usesDrag = isOnFloor || PickRandom(true, false);
        if (usesDrag)
        {
            Drag(prop, spot);
            return;
        }
        Tap(prop);
        WaitUntil("it has landed", () => Game.WaitingObject != prop || prop.AttachPoint == Game.templateOriginalPoint);
    }

    void ListenToStory()
    {
        var told = ListenFor(Audio_SchoolDays.VO.sd_classroom_story_loop);
        RepeatUntil("the teacher reads", told, () =>
        {
            if (!room.story.IsBookInHand && CanTouch(room.story.book)) Tap(room.story.book);
            Wait(3);
        });
        Wait(2);
        TakeScreenshot("Story time");
        WaitForReward("all get up again", () =>
            !room.story.IsBookInHand && !room.figs.Exists(static figure => figure.AttachPoint == figure.assemblePoint));
    }

    void RideWithoutWheelchair()
    {
        var child = room.wheelChairFig;
        RepeatUntil("the child in the wheelchair rides", () => child.IsRiding, () =>
        {
            if (room.rockingHorse.attachPoint.Attached is Tottle_CLAS rider) TakeOffHorse(rider);
            else if (!child.WheelChairSpot.IsOccupiedBy(child)) RollTo(child.WheelChairSpot);
            else if (CanTouch(room.rockingHorse)) Tap(room.rockingHorse);
            Wait(.5f);
        });
        Wait(.3f);
        TakeScreenshot("A ride without wheels");
        RepeatUntil("it is back", () => !child.IsRiding, () =>
        {
            if (CanTouch(child.fakeWheelChair)) Tap(child.fakeWheelChair);
            Wait(.5f);
        });
    }

    void TakeOffHorse(Tottle_CLAS rider)
    {
        if (CanTouch(rider)) Drag(rider, Target.OnScreen(.42f, .6f));
    }

    void UseToiletWithWheelchair()
    {
        var toilet = room.toilet.wheelChairToiletSpot;
        RepeatUntil("the child is at the toilet", () => toilet.Attached is not null, () => RollTo(toilet));
        WaitForReward("it comes back with clean hands", () => toilet.IsAvailable);
        Wait(1.2f);
    }

    void RollTo(AttachPoint attachPoint)
    {
        var child = room.wheelChairFig;
        if (child is { IsIdle: true, IsBusy: false } && CanTouch(child)) Drag(child, Target.Beside(attachPoint, 0, .8f));
        Wait(.5f);
    }

    void RideHorse()
    {
        var saddle = room.rockingHorse.attachPoint;
        RepeatUntil("somebody sits on the horse", () => saddle.Attached is not null, () => SeatSomebodyOn(saddle));
        Tap(room.rockingHorse);
        Wait(.5f);
        TakeScreenshot("Hop, hop");
    }

    void UseToilet()
    {
        RepeatUntil("somebody sits on the toilet", () => room.toilet.toiletAttachPoint.Attached is not null, () =>
            SeatSomebodyOn(room.toilet.toiletAttachPoint));
        Wait(4);
        TakeScreenshot("A moment of peace");
        WaitForReward("the hands are washed", () => room.toilet.toiletAttachPoint.IsAvailable);
        Wait(1.2f);
    }

    /// <summary>Drags any free figure in the classroom to an attach point.</summary>
    void SeatSomebodyOn(AttachPoint attachPoint)
    {
        var freeFigures = room.figs.FindAll(figure => IsFree(figure) && figure.attachPoints.Contains(attachPoint)
            && figure.AttachPoint != room.rockingHorse.attachPoint && CanTouch(figure));
        if (freeFigures.Count > 0) Drag(PickRandom(freeFigures), attachPoint);
        Wait(.5f);

        static bool IsFree(Tottle_CLAS figure) => figure is { IsIdle: true, IsBusy: false };
    }
}
