namespace Mobbi.PlayHouse.Tests;

/// <summary>
/// Automated playthrough of the bedroom: bounces on the bed, dances in the toy house, listens to a story, and sleeps until the alarm clock
/// rings.
/// </summary>
class BedroomPlaythrough() : HousePlaythrough("Bedroom")
{
    BedroomController room = null!;

    BedroomKid Kid => room.kid;

    Vector3 PlaceBesideBed => new(2, 0, Kid.dragZ);

    protected override void Play()
    {
        room = Require<BedroomController>();
        Dance();
        BounceOnBed();
        RepeatUntil("the kid is in bed", () => Kid.State != BedroomKidState.AwakeOutOfBed,
            () => Carry(Kid, Kid.bed.childPeg.Transform.Position));
        if (room.Parent is { } parent) Read(parent);
        Sleep();
        RingAlarmClock();
    }

    void BounceOnBed()
    {
        RepeatUntil("the kid bounces on the bed", () => Kid.Bouncing.IsBouncing, () =>
        {
            if (Kid.bed.adultPeg.AttachedItem is Animal sitter) Carry(sitter, PlaceBesideBed);
            Carry(Kid, Kid.bed.childPeg.Transform.Position with { Y = 2.2f, Z = Kid.dragZ });
        });
        Wait(.4f);
        TakeScreenshot("Bouncing on the bed");
        WaitUntil("she stands", () => !Kid.Bouncing.IsBouncing);
    }

    void Sleep()
    {
        RepeatUntil("she sleeps", () => Kid.State == BedroomKidState.Sleeping, () =>
        {
            if (Kid.State == BedroomKidState.AwakeInBed) Tap(Kid);
        });
        WaitForReward("she dreams", () => Kid.dreamSequence.IsFullyOpen);
        Wait(1);
    }

    void RingAlarmClock()
    {
        // The alarm clock moves, so a tap may miss it and is repeated.
        RepeatUntil("the alarm clock rings", () => Kid.State != BedroomKidState.Sleeping, () => Tap(room.clock));
        WaitForReward("the alarm clock has woken her", () => Kid.State == BedroomKidState.AwakeInBed);
    }

    void Dance()
    {
        var door = Require<MiniPlayhouseDoor>();
        ShutKidIn(door);
        WaitForReward("she dances", () => Kid.animator!.IsInState("Dancing"));
        RepeatUntil("the door is open", () => door.IsOpen && !door.IsSwinging, () =>
        {
            if (!door.IsSwinging) Tap(door);
        });
    }

    void ShutKidIn(MiniPlayhouseDoor door)
    {
        var inside = door.snapPegs[0];
        RepeatUntil("the kid is shut in the toy house", IsReadyToDance, () =>
        {
            if (door.IsSwinging) return;
            if (Kid.IsHoldingGuitar && CanTouch(room.bedroomGuitar)) PutGuitarAway();
            else MoveDoorOrFigure(door, inside);
        });

        // Whether the kid is behind the closed door of the toy house, without the guitar. With the guitar, the kid would play instead of
        // dancing.
        bool IsReadyToDance() => Kid.Seat == inside && !Kid.IsHoldingGuitar && !door.IsOpen && !door.IsSwinging;
    }

    // Takes the next step to get the kid behind the closed door: opens or closes the door, takes another figure out, or puts the kid in.
    void MoveDoorOrFigure(MiniPlayhouseDoor door, BaseSnapPeg inside)
    {
        var figureInside = inside.AttachedItem as Component;
        // A half-open door hides the figure behind it. It must be closed before it can be opened completely.
        bool isFigureHidden = figureInside is not null && !CanTouch(figureInside);
        if (!door.IsOpen || Kid.Seat == inside || isFigureHidden) Tap(door);
        else if (figureInside is not null) Carry(figureInside, PlaceBesideBed);
        else Carry(Kid, inside.Transform.Position);
    }

    void Read(BedroomAdult parent)
    {
        RepeatUntil("the parent reads", () => parent.IsHoldingBook, () =>
        {
            if (parent.IsHoldingGuitar) PutGuitarAway();
            else if (CanTouch(room.storyBook)) Tap(room.storyBook);
            else Carry(FindObstacle(), new(-4, 0, Kid.dragZ));
            Wait(.5f);
        });
        TakeScreenshot("A story");
    }

    void PutGuitarAway() => Drag(room.bedroomGuitar, Target.OnScreen(.6f, .8f));

    Component FindObstacle() => new Component[] { Require<BedroomTeddy>(), room.Parent! }
        .MinBy(component => Vector3.Distance(component.Transform.Position, room.storyBook.Transform.Position))!;
}
