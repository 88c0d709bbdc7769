namespace Mobbi.ConstructionSite.Tests;

/// <summary>Automated playthrough of the digger scene: digs up boulders until the truck is full and drives off.</summary>
sealed class DigPlaythrough() : Playthrough("ConstructionSite/Dig")
{
    protected override void Play()
    {
        var controller = Require<DigItController>();
        WaitUntil("a truck has parked", () => controller.TruckReady);
        RepeatUntil("the truck is full", () => !controller.TruckReady, () => Work(controller, controller.diggerArm), timeout: 300);
        Wait(2);
        WaitForReward("it drives off", () => !controller.TruckReady);
    }

    // Digs up the next boulder. Moves the digger to the second boulder of each truck by drag, and to the others by tap.
    void Work(DigItController controller, DiggerArm arm)
    {
        if (!controller.IsMiscObjectGone)
        {
            Wait(.8f);
            TakeScreenshot("What is that in the hole?");
            if (FindAll<DigItSpawnedObject>().Find(treasure => CanTouch(treasure)) is { } found) Tap(found);
            WaitUntil("it has been fetched", () => controller.IsMiscObjectGone);
        }
        bool isArmWaiting = arm.DigState is DiggerArm.DiggingState.DigWaiting or DiggerArm.DiggingState.DropWaiting;
        if (!controller.IsDigReady || arm.claw.IsDropping || !isArmWaiting) return;
        bool drags = arm.claw.BoulderCount == 1;
        Target bed = Target.Beside(arm.claw.truckBack, .5f);
        Target bottom = Target.Beside(arm.hole, 0, .4f);
        if (arm.IsHoldingBoulder && drags)
        {
            Drag(arm.rig.claw, onto: bottom.Named("the hole"), holdSeconds: 0);
            // The digger lifts the boulder out of the hole by itself and waits for the player.
            Wait(6);
            Drag(arm.rig.claw, onto: bed.Named("the truck"));
        }
        else if (arm.IsHoldingBoulder) Tap(controller.ActiveTruck!.container);
        else if (!arm.jackHammer.BoulderSpawned && arm.hole.State == DigHole.HoleState.Empty)
            Tap(PickRandom<Component>(arm.hole, arm.jackHammer));
        else if (drags) DragAlong(arm, [Target.Beside(arm.hole, 1.5f, 2.5f), bottom, bottom], secondsPerTarget: .5f);
        else Tap(arm.hole);
        Wait(.6f);
    }
}
