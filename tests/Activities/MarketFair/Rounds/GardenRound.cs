namespace Mobbi.MarketFair.Tests;

/// <summary>
/// Automated playthrough of the vegetable garden: gives a plant rain, water and sun until its vegetable is ripe, and has all vegetables
/// carried off.
/// </summary>
sealed class GardenRound() : Round("MarketFair/Garden")
{
    LEGCSceneController garden = null!;

    protected override void Play()
    {
        garden = Require<LEGCSceneController>();
        Until("seeds are in the earth", () => garden.IsReadyToGrow, () =>
        {
            Wait(.9f);
            Show("Here come the seeds");
            // A gardener who is dragged keeps the seeds.
            var gardener = garden.figs.Find(static fig => fig.Object.IsActive);
            bool canDrag = gardener is not null && garden.plantSequence.IsSeed(gardener.Held) && CanTouch(gardener);
            if (canDrag && AnyOf(true, false, false)) Drag(gardener!, Target.OnScreen(.8f, .2f));
        });
        Until("nothing ripe is left over", () => garden.GrownVeggies.Count == 0, PickVegetable);
        var tune = ListenFor("mus_mf_sting");
        Until("something is ripe", () => garden.GrownVeggies.Count > 0, CareForPlants);
        Reward("it gets its tune", tune);
        Wait(2.6f);
        Show("Hooray");
        var planted = garden.growSystem.GrowingList.ToList();
        Until("all is carried off", AreBedsEmpty, () =>
        {
            if (garden.GrownVeggies.Count > 0) PickVegetable();
            else CareForPlants();
        });
        Until("the next one sows", () => garden.IsReadyToGrow, () => Wait(.5f));

        bool AreBedsEmpty() => !planted.Exists(garden.growSystem.GrowingList.Contains) || !garden.IsReadyToGrow;
    }

    void PickVegetable()
    {
        var fig = garden.figs.Find(static fig => fig.Object.IsActive)!;
        if (!fig.IsIdle || fig.IsBusy) Wait(.6f);
        else if (garden.GrownVeggies.FirstOrDefault(veggie => CanTouch(veggie)) is { } ripe) Tap(ripe);
        else Drag(fig, Target.OnScreen(.88f, .15f));
        Show("Off to the fair");
    }

    void CareForPlants()
    {
        var targetsAboveBeds = garden.growSystem.crops.Select(static crop => Target.Beside(crop.plinth, 0, 3.5f));
        if (AnyOf(true, false)) Tap(garden.rainBrick);
        else DragAlong(garden.rainBrick, [.. targetsAboveBeds], secondsEach: .6f);
        Wait(.8f);
        Show("Rain");
        Tap(garden.waterBrick);
        Wait(1.6f);
        Show("A drink");
        WaitUntil("the can is back", () => !garden.waterBrick.IsWateringAlone);
        Tap(garden.sunBrick);
        Wait(.6f);
        Show("And sun");
        Wait(1.4f);
    }
}
