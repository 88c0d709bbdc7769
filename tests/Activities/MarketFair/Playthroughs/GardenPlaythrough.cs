namespace Mobbi.MarketFair.Tests;

/// <summary>
/// Automated playthrough of the vegetable garden: gives a plant rain, water and sun until its vegetable is ripe, and has all vegetables
/// carried away.
/// </summary>
sealed class GardenPlaythrough() : Playthrough("MarketFair/Garden")
{
    LEGCSceneController controller = null!;

    protected override void Play()
    {
        controller = Require<LEGCSceneController>();
        WaitForSeeds();
        RepeatUntil("nothing ripe is left over", () => controller.GrownVeggies.Count == 0, PickVegetable);
        GrowVegetable();
        HarvestBeds();
        RepeatUntil("the next one sows", () => controller.IsReadyToGrow, () => Wait(.5f));
    }

    void WaitForSeeds() => RepeatUntil("seeds are in the earth", () => controller.IsReadyToGrow, () =>
    {
        Wait(.9f);
        TakeScreenshot("Here come the seeds");
        // A gardener who is dragged keeps the seeds.
        var gardener = FindActiveGardener();
        bool canDrag = gardener is not null && controller.plantSequence.IsSeed(gardener.Held) && CanTouch(gardener);
        if (canDrag && HappensOnceInThreeTimes()) Drag(gardener!, Target.OnScreen(.8f, .2f));
    });

    bool HappensOnceInThreeTimes() => PickRandom(true, false, false);

    MarketFairTottle? FindActiveGardener() => controller.figs.Find(static gardener => gardener.Object.IsActive);

    void GrowVegetable()
    {
        var tune = ListenFor("mus_mf_sting");
        RepeatUntil("something is ripe", () => controller.GrownVeggies.Count > 0, CareForPlants);
        WaitForReward("it gets its tune", tune);
        Wait(2.6f);
        TakeScreenshot("Hooray");
    }

    void HarvestBeds()
    {
        var planted = controller.growSystem.GrowingVeggies.ToList();
        RepeatUntil("all is carried off", () => AreBedsEmpty() || HasNextSowingBegun(), () =>
        {
            if (controller.GrownVeggies.Count > 0) PickVegetable();
            else CareForPlants();
        });

        bool AreBedsEmpty() => !planted.Exists(controller.growSystem.GrowingVeggies.Contains);
        bool HasNextSowingBegun() => !controller.IsReadyToGrow;
    }

    void PickVegetable()
    {
        var gardener = FindActiveGardener()!;
        if (!gardener.IsIdle || gardener.IsBusy) Wait(.6f);
        else if (controller.GrownVeggies.FirstOrDefault(veggie => CanTouch(veggie)) is { } ripe) Tap(ripe);
        else Drag(gardener, Target.OnScreen(.88f, .15f));
        TakeScreenshot("Off to the fair");
    }

    void CareForPlants()
    {
        var targetsAboveBeds = controller.growSystem.crops.Select(static crop => Target.Beside(crop.plinth, 0, 3.5f));
        if (PickRandom(true, false)) Tap(controller.rainBrick);
        else DragAlong(controller.rainBrick, [.. targetsAboveBeds], secondsPerTarget: .6f);
        Wait(.8f);
        TakeScreenshot("Rain");
        Tap(controller.waterBrick);
        Wait(1.6f);
        TakeScreenshot("A drink");
        WaitUntil("the can is back", () => !controller.waterBrick.IsAutoWatering);
        Tap(controller.sunBrick);
        Wait(.6f);
        TakeScreenshot("And sun");
        Wait(1.4f);
    }
}
