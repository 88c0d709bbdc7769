using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm.Tests;

/// <summary>
/// Automated playthrough of the strawberry field: waters the plants until all strawberries are ripe, and serves each customer the number
/// ordered.
/// </summary>
sealed class StrawberriesPlaythrough() : Playthrough("Farm/Strawberries")
{
    ScrumptiousStrawberriesController patch = null!;

    protected override void Play()
    {
        patch = Require<ScrumptiousStrawberriesController>();
        RepeatUntil("all berries are ripe", () => patch.CurrentCameraState == CameraState.Customer, Water);
        // There may be no customer at the moment, because the last one of the day has just left.
        RepeatUntil("somebody has ordered", () => patch.plates.IsPlateReady, Water);
        // Sometimes waits for the idle prompt first.
        Wait(PickRandom(0, 9));
        RepeatUntil("the last berry is eaten", () => patch.CurrentCameraState == CameraState.Growing, Serve, timeout: 400);
        Wait(1.4f);
        TakeScreenshot("The plants celebrate");
        WaitForReward("new seeds are sown", () => patch.strawberryPlants.All(plant => plant.IsSeed));
    }

    void Water()
    {
        var can = patch.wateringCan;
        var thirsty = Array.Find(patch.strawberryPlants, plant => !plant.IsFullyGrown);
        if (!CanTouch(can) || can.IsPouring || thirsty is null) return;
        if (thirsty == patch.strawberryPlants[0])
            Drag(can, onto: Target.Beside(thirsty, 1.4f, 2.4f), "the plant is ripe", () => thirsty.IsFullyGrown);
        else Tap(can);
        Wait(.8f);
    }

    void Serve()
    {
        if (patch.plates is not { IsPlateReady: true, IsPlateFull: false } plates) return;
        if (FindAll<AttachedStrawberry>().Find(berry => !plates.Contains(berry) && !berry.IsMoving && CanTouch(berry)) is not { } ripe)
            return;
        if (PickRandom(true, false)) Tap(ripe);
        else Drag(ripe, onto: Target.Point(() => plates.plate2D.Position, "the plate"));
        if (!plates.IsPlateFull) return;
        Wait(1.1f);
        TakeScreenshot("Munch, munch");
    }
}
