using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>Builds the prefabs of all car parts that the player can choose.</summary>
sealed class CarPartPrefabs(Scene scene)
{
    /// <summary>Yaw of cars and car parts in pictures, in degrees.</summary>
    public const float PictureYaw = 132;

    /// <summary>Adds all car part prefabs, and offers them on the selection panel.</summary>
    public void AddTo(BuildACarSelectionPanel panel)
    {
        var basesByType = CarBases.All.Values.ToDictionary(static carBase => carBase.Type, AddBase);
        panel.smallCarBases = [basesByType[BaseType.Small]];
        panel.carBases = [.. basesByType.Values.Except(panel.smallCarBases)];
        panel.smallCarTops = AddTops(static top => top.IsSmall);
        panel.carTops = AddTops(static top => !top.IsSmall && !top.IsTall);
        panel.vanTops = AddTops(static top => top.Type is TopType.Van_Surf or TopType.Van_Camper or TopType.Van_Bakery);
        panel.truckTops = AddTops(static top => top.Type is TopType.Truck_Excavator or TopType.Truck_Fire or TopType.Truck_Garbage);
    }

    List<BuildACarCarComponent> AddTops(Func<CarTop, bool> filter) => [.. CarTops.All.Values.Where(filter).Select(AddTop)];

    BuildACarCarComponent AddBase(CarBase design)
    {
        var carBase = AddPart<BuildACarCarComponentBase>(design);
        carBase.componentTypeBase = carBase.Require<ComponentType_Base>();
        carBase.dustParticleGroup = scene.Add(CarDust.Effect, new(0, .1f, -2), parent: carBase.Transform);
        carBase.dustParticleGroup.Require<ParticleSystem>().PlaysOnStart = true;
        return carBase;
    }

    BuildACarCarComponent AddTop(CarTop design)
    {
        var carTop = AddPart<BuildACarCarComponentTop>(design);
        carTop.componentTypeTop = carTop.Require<ComponentType_Top>();
        return carTop;
    }

    T AddPart<T>(IPrefab prefab) where T : BuildACarCarComponent, new()
    {
        var sceneObject = scene.Add(prefab);
        sceneObject.IsActive = false;
        var item = sceneObject.Add<DraggableItem>();
        item.dragRotation = new(0, 90, 0);
        item.snapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        var part = sceneObject.Add<T>();
        part.SnapHole = item.snapHole;
        part.componentImage = new Portrait(prefab) { Width = 256, Yaw = PictureYaw }.CreateTexture();
        return part;
    }
}
