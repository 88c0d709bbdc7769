using Mobbi;
using Mobbi.Farm;

namespace Toybox.Activities.Tests;

/// <summary>Builds a bed by taps alone, shuts its door and watches the dream. A sheep that waits meanwhile is let over the fence.</summary>
sealed class BedtimeRound() : Round("Farm/Bedtime")
{
    TimeForBedSceneController bedtime = null!;

    TimeForBedBuildBlueprint? Bed => bedtime.buildController.ActiveBuild;

    protected override void Play()
    {
        bedtime = Require<TimeForBedSceneController>();
        WaitUntil("an animal is on its way to bed", () => bedtime is { ActiveAnimal: not null, IsInCelebrationSequence: false });
        var animal = bedtime.ActiveAnimal!;
        int stars = bedtime.stars.StarCount;

        Until("it is in its bed", () => animal.IsInBed, Build);
        Until("it dreams", () => bedtime.IsInCelebrationSequence, TuckIn);
        Wait(3.2f);
        Show("Its dream");
        Wait(3);
        Show("The dream becomes a star");
        if (All<DreamStar>().Find(star => CanTouch(star)) is { } star) Tap(star);
        Reward("the star hangs in the sky", () => bedtime.stars.StarCount != stars);
        WaitUntil("the next animal comes", () => bedtime.ActiveAnimal != animal);
    }

    void Build()
    {
        if (bedtime.thoughtBubble.largeCopy is { IsOpen: true }) Tap(Target.InPicture(.5f, .5f));
        else if (bedtime.secondaryCharacterController.ActiveSheep is { } sheep && sheep.IsJumpReady() && CanTouch(sheep))
        {
            Tap(sheep);
            Wait(.7f);
            Show("A sheep jumps");
        }
        else if (Bed is { IsBuildComplete: false, FullyExploded: true, TappedBlock: null } bed) PlaceBrick(bed);
    }

    void PlaceBrick(TimeForBedBuildBlueprint bed)
    {
        var astray = bed.buildComponenets.Where(brick => brick.IsClicked && !brick.IsCorrectlyPlaced).ToList();
        if (astray.Count > 0)
        {
            // What is in the way comes down, from the top.
            PutAside(bed.buildComponenets.Where(static brick => brick is { IsClicked: true, IsAnchoredBlocked: false })
                .MaxBy(brick => (astray.Contains(brick), brick.Transform.Position.Y)));
        }
        else if (bed.buildComponenets.Where(bed.CorrectTapOption).Where(static one => one.Interactable).ToList() is [var first, ..] fitting)
        {
            if (fitting.Find(one => CanTouch(one)) is { } next) Tap(next);
            else PutAside(first);
        }
        Wait(.6f);
    }

    // First of all what lies, or who stands, before it.
    void PutAside(Component? component)
    {
        if (component is not null && !CanTouch(component) && InTheWayOf(component) is { } other)
            component = (Component?)other.Get<KiroBrick>() ?? other.Get<HumanBrick>();
        if (component is not null && CanTouch(component)) Drag(component, onto: Target.InPicture(AnyOf(.15f, .8f), .3f));
    }

    void TuckIn()
    {
        if (!Bed!.IsDoorOpen) return;
        // Some have to be invited.
        Wait(AnyOf(3.5f, 9));
        Show("Fast asleep");
        Tap(Bed.buildComponenets[^1]);
    }
}
