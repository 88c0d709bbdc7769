namespace Mobbi.ConstructionSite.Tests;

sealed class DigRound() : Round("ConstructionSite/Dig")
{
    protected override void Play()
    {
        var site = Require<DigItController>();
        WaitUntil("a truck has parked", () => site.TruckReady);
        Until("the truck is full", () => !site.TruckReady, () => Work(site, site.diggerArm), atMost: 300);
        Wait(2);
        Reward("it drives off", () => !site.TruckReady);
    }

    // The second boulder of each truck is fetched by dragging, the others by tapping.
    void Work(DigItController site, DiggerArm arm)
    {
        if (!site.IsMiscObjectGone)
        {
            Wait(.8f);
            Show("What is that in the hole?");
            if (All<DigItSpawnedObject>().Find(treasure => CanTouch(treasure)) is { } found) Tap(found);
            WaitUntil("it has been fetched", () => site.IsMiscObjectGone);
        }
        if (!site.IsDigReady || arm.load.IsDropping
            || arm.DigState is not (DiggerArm.DiggingState.DigWaiting or DiggerArm.DiggingState.DropWaiting)) return;
        bool drags = arm.load.BoulderCount == 1;
        Target bed = Target.Beside(arm.load.truckBack, .5f);
        Target bottom = Target.Beside(arm.hole, 0, .4f);
        if (arm.IsHoldingBoulder && drags)
        {
            Drag(arm.rig.claw, onto: bottom.Named("the hole"), holdFor: 0);
            // Left there with the boulder, the digger lifts it and beckons.
            Wait(6);
            Drag(arm.rig.claw, onto: bed.Named("the truck"));
        }
        else if (arm.IsHoldingBoulder) Tap(site.ActiveTruck!.container);
        else if (!arm.jackHammer.BoulderSpawned && arm.hole.State == DigHole.HoleState.Empty)
            Tap(AnyOf<Component>(arm.hole, arm.jackHammer));
        else if (drags) DragAlong(arm, [Target.Beside(arm.hole, 1.5f, 2.5f), bottom, bottom], .5f);
        else Tap(arm.hole);
        Wait(.6f);
    }
}
