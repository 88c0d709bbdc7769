namespace Mobbi.MarketFair;

/// <summary>Spawns the vegetables to weigh, and drops them onto the scale.</summary>
sealed class VegetableDelivery(WATW_SceneController controller)
{
    /// <summary>Duration of the vegetable's drop onto the scale, in seconds.</summary>
    const float LandTime = .4f;

    int veggieIndex;

    public WATW_VeggieBrick CreateNext()
    {
        var prefab = controller.veggiesPrefabs[veggieIndex].Object;
        var veggie = prefab.Copy(position: controller.veggieRespawn.Position, rotation: controller.veggieRespawn.Rotation, isActive: true)
            .Require<WATW_VeggieBrick>();
        veggieIndex = (veggieIndex + 1) % controller.veggiesPrefabs.Count;
        return veggie;
    }

    /// <summary>Drops a vegetable onto the scale from above the screen. The player cannot touch it while it is falling.</summary>
    public void DropOntoScale(WATW_VeggieBrick veggie)
    {
        controller.brickBuildingController.Take(veggie);
        veggie.PickUp();
        veggie.IsTouchable = false;
        var scale = controller.veggieAttachpoint;
        veggie.SetOriginPoint(scale);
        veggie.Transform.MoveTo(scale.Transform.Position, LandTime).WhenDone(() =>
        {
            veggie.AttachToPoint(scale);
            veggie.SetOriginPoint(scale);
            Sound.PlayIfIdle(SFX.default_spring_02, controller.Transform);
        });
    }
}
