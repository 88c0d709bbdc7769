namespace Mobbi.Farm.Tests;

/// <summary>
/// Automated playthrough of the farm at bedtime: builds a bed with taps, closes its door and watches the dream. In the meantime, makes a
/// waiting sheep jump over the fence.
/// </summary>
sealed class BedtimePlaythrough() : Playthrough("Farm/Bedtime")
{
    TimeForBedSceneController bedtime = null!;

    TimeForBedBuildBlueprint? Bed => bedtime.buildController.ActiveBuild;

    protected override void Play()
    {
        bedtime = Require<TimeForBedSceneController>();
        WaitUntil("an animal is on its way to bed", () => bedtime is { ActiveAnimal: not null, IsInCelebrationSequence: false });
        var animal = bedtime.ActiveAnimal!;
        int starCount = bedtime.stars.StarCount;

        RepeatUntil("it is in its bed", () => animal.IsInBed, TakeBuildingStep);
        RepeatUntil("it dreams", () => bedtime.IsInCelebrationSequence, TuckIn);
        Wait(3.2f);
        TakeScreenshot("Its dream");
        Wait(3);
        TakeScreenshot("The dream becomes a star");
        if (FindAll<DreamStar>().Find(star => CanTouch(star)) is { } star) Tap(star);
        WaitForReward("the star hangs in the sky", () => bedtime.stars.StarCount != starCount);
        WaitUntil("the next animal comes", () => bedtime.ActiveAnimal != animal);
    }

    void TakeBuildingStep()
    {
        if (bedtime.thoughtBubble.largeCopy is { IsOpen: true }) Tap(Target.OnScreen(.5f, .5f));
        else if (FindJumpingSheep() is { } sheep)
        {
            Tap(sheep);
            Wait(.7f);
            TakeScreenshot("A sheep jumps");
        }
        else if (Bed is { IsBuildComplete: false, FullyExploded: true, TappedBlock: null } bed) PlaceBrick(bed);
    }

    // Returns a sheep that jumps over the fence when it is tapped, or null.
    SecondarySheep? FindJumpingSheep()
    {
        var sheep = bedtime.secondaryCharacterController.ActiveSheep;
        return sheep is not null && sheep.IsJumpReady() && CanTouch(sheep) ? sheep : null;
    }

    void PlaceBrick(TimeForBedBuildBlueprint bed)
    {
        if (bed.buildComponenets.Any(IsMisplaced)) PutAside(FindBrickToPutAside(bed));
        else
        {
            var fitting = bed.buildComponenets.Where(bed.CorrectTapOption).Where(static brick => brick.Interactable).ToList();
            if (fitting.Find(brick => CanTouch(brick)) is { } next) Tap(next);
            else if (fitting.Count > 0) PutAside(fitting[0]);
        }
        Wait(.6f);
    }

    static bool IsMisplaced(FreeBuildKiroBrick brick) => brick.IsClicked && !brick.IsCorrectlyPlaced;

    // Returns the highest misplaced brick that can be removed. If there is none, returns the highest removable brick.
    static FreeBuildKiroBrick? FindBrickToPutAside(TimeForBedBuildBlueprint bed)
    {
        var free = bed.buildComponenets.Where(static brick => brick is { IsClicked: true, IsAnchoredBlocked: false }).ToList();
        var misplaced = free.FindAll(IsMisplaced);
        return (misplaced.Count > 0 ? misplaced : free).MaxBy(static brick => brick.Transform.Position.Y);
    }

    // Drags a component to the side. If a brick or figure covers it, drags that object away instead.
    void PutAside(Component? component)
    {
        if (component is not null && !CanTouch(component) && ObjectInFrontOf(component) is { } other)
            component = (Component?)other.Get<KiroBrick>() ?? other.Get<HumanBrick>();
        if (component is not null && CanTouch(component)) Drag(component, onto: Target.OnScreen(PickRandom(.15f, .8f), .3f));
    }

    void TuckIn()
    {
        if (!Bed!.IsDoorOpen) return;
        // Sometimes waits for the idle prompt first.
        Wait(PickRandom(3.5f, 9));
        TakeScreenshot("Fast asleep");
        Tap(Bed.buildComponenets[^1]);
    }
}
