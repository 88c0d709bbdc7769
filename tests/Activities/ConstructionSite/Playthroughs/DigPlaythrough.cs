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

    // Takes the next step with the digger: digs up a boulder, or loads it onto the truck. Uses drags for the second boulder of each truck,
    // and taps for the others.
    void Work(DigItController controller, DiggerArm arm)
    {
        if (!controller.IsMiscObjectGone) WatchTreasureBeingFetched(controller);
        bool isArmWaiting = arm.DigState is DiggerArm.DiggingState.DigWaiting or DiggerArm.DiggingState.DropWaiting;
        if (!controller.IsDigReady || arm.claw.IsDropping || !isArmWaiting) return;
        bool usesDragging = arm.claw.BoulderCount == 1;
        if (arm.IsHoldingBoulder && usesDragging) DragBoulderIntoTruck(arm);
        else if (arm.IsHoldingBoulder) Tap(controller.ActiveTruck!.container);
        else Dig(arm, usesDragging);
        Wait(.6f);
    }

    void WatchTreasureBeingFetched(DigItController controller)
    {
        Wait(.8f);
        TakeScreenshot("What is that in the hole?");
        if (FindAll<DigItSpawnedObject>().Find(treasure => CanTouch(treasure)) is { } found) Tap(found);
        WaitUntil("it has been fetched", () => controller.IsMiscObjectGone);
    }

    // Drops the boulder back into the hole. The digger then picks it up by itself, and waits for the player.
    void DropBoulderIntoHole(DiggerArm arm)
    {
        const float PickUpSeconds = 6;
        Drag(arm.rig.claw, onto: GetHoleBottom(arm).Named("the hole"), holdSeconds: 0);
        Wait(PickUpSeconds);
    }

    void DragBoulderIntoTruck(DiggerArm arm)
    {
        DropBoulderIntoHole(arm);
        Drag(arm.rig.claw, onto: Target.Beside(arm.claw.truckBack, .5f).Named("the truck"));
    }

    void Dig(DiggerArm arm, bool usesDragging)
    {
        var holeBottom = GetHoleBottom(arm);
        bool isHoleFinished = !arm.jackHammer.BoulderSpawned && arm.hole.State == DigHole.HoleState.Empty;
        if (isHoleFinished) Tap(PickRandom<Component>(arm.hole, arm.jackHammer));
        else if (usesDragging) DragAlong(arm, [Target.Beside(arm.hole, 1.5f, 2.5f), holeBottom, holeBottom], secondsPerTarget: .5f);
        else Tap(arm.hole);
    }

    static Target GetHoleBottom(DiggerArm arm) => Target.Beside(arm.hole, 0, .4f);
}
