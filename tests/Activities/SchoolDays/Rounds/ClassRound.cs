namespace Mobbi.SchoolDays.Tests;

/// <summary>
/// Automated playthrough of the classroom: counts to nine with the objects from the cupboard, and in between listens to a story, rides the
/// rocking horse, and uses the toilet.
/// </summary>
sealed class ClassRound() : Round("SchoolDays/Class")
{
    SceneController_CLAS room = null!;

    CountingGame Game => room.counting;

    protected override void Play()
    {
        room = Require<SceneController_CLAS>();
        WaitUntil("the camera looks at the class", () =>
            room.toilet.toiletAttachPoint.IsAvailable && room.toilet.wheelChairToiletSpot.IsAvailable);
        Count(to: 3);
        Wait(8.5f);
        Show("Here is more to count");
        Story();
        UseWheelchair();
        Ride();
        Toilet();
        var confetti = ListenFor(Audio_SchoolDays.SFX.default_fireworks_mixed);
        Count(to: 10);
        Reward("confetti for nine", confetti);
    }

    void Count(int to)
    {
        Until("they have flown off", () => Game.CurrentRound >= to || to > 9 && Game.CurrentRound == 1 && Game.PlacedCount == 0, () =>
        {
            int round = Game.CurrentRound;
            if (!room.door.IsOpen)
            {
                if (!room.door.IsSwinging) Tap(AnyOf<Component>(room.door, Game.numberCallingBlock));
                Wait(.6f);
                return;
            }
            if (Game.WaitingObject is not { } prop || !CanTouch(prop)
                || Game.Spots.Find(static attachPoint => attachPoint.IsAvailable) is not { } attachPoint)
                return;
            // An object that was released too early lies on the floor, from where it can be dragged.
            if (prop.AttachPoint is null || AnyOf(true, false)) Drag(prop, attachPoint);
            else
            {
                Tap(prop);
                WaitUntil("it has landed", () => Game.WaitingObject != prop || prop.AttachPoint == Game.templateOriginalPoint);
            }
            if (round == Game.CurrentRound) return;
            Wait(.5f);
            if (round is 2 or 5 or 9) Show($"{round} are there");
        }, atMost: 500);
    }

    void Story()
    {
        var told = ListenFor(Audio_SchoolDays.VO.sd_classroom_story_loop);
        Until("the teacher reads", told, () =>
        {
            if (!room.story.IsReading && CanTouch(room.story.book)) Tap(room.story.book);
            Wait(3);
        });
        Wait(2);
        Show("Story time");
        Reward("all get up again", () =>
            !room.story.IsReading && !room.figs.Exists(static figure => figure.AttachPoint == figure.assemblePoint));
    }

    // Lifts the child in the wheelchair onto the rocking horse, and then moves the child to the toilet.
    void UseWheelchair()
    {
        var child = room.wheelChairFig;
        var horse = room.rockingHorse;
        var toilet = room.toilet.wheelChairToiletSpot;
        Until("the child in the wheelchair rides", () => child.IsRiding, () =>
        {
            if (horse.attachPoint.Attached is Tottle_CLAS rider)
            {
                if (CanTouch(rider)) Drag(rider, Target.OnScreen(.42f, .6f));
            }
            else if (!child.WheelChairSpot.IsOccupiedBy(child)) Roll(child.WheelChairSpot);
            else if (CanTouch(horse)) Tap(horse);
            Wait(.5f);
        });
        Wait(.3f);
        Show("A ride without wheels");
        Until("it is back", () => !child.IsRiding, () =>
        {
            if (CanTouch(child.fakeWheelChair)) Tap(child.fakeWheelChair);
            Wait(.5f);
        });
        Until("the child is at the toilet", () => toilet.Attached is not null, () => Roll(toilet));
        Reward("it comes back with clean hands", () => toilet.IsAvailable);
        Wait(1.2f);

        void Roll(AttachPoint attachPoint)
        {
            if (child is { IsIdle: true, IsBusy: false } && CanTouch(child)) Drag(child, attachPoint);
            Wait(.5f);
        }
    }

    void Ride()
    {
        var saddle = room.rockingHorse.attachPoint;
        Until("somebody sits on the horse", () => saddle.Attached is not null, () => Seat(saddle));
        Tap(room.rockingHorse);
        Wait(.5f);
        Show("Hop, hop");
    }

    void Toilet()
    {
        Until("somebody sits on the toilet", () => room.toilet.toiletAttachPoint.Attached is not null, () =>
            Seat(room.toilet.toiletAttachPoint));
        Wait(4);
        Show("A moment of peace");
        Reward("the hands are washed", () => room.toilet.toiletAttachPoint.IsAvailable);
        Wait(1.2f);
    }

    void Seat(AttachPoint attachPoint)
    {
        var free = room.figs.FindAll(figure => figure is { IsIdle: true, IsBusy: false } && figure.attachPoints.Contains(attachPoint)
            && figure.AttachPoint != room.rockingHorse.attachPoint && CanTouch(figure));
        if (free.Count > 0) Drag(AnyOf(free), attachPoint);
        Wait(.5f);
    }
}
