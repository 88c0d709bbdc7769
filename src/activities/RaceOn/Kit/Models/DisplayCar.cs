using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Prefab of a complete, non-interactive car for images such as the play set's image in the menu.</summary>
sealed record DisplayCar(CarSelector.BodyType Body, CarSelector.WheelType Wheels, CarSelector.CharacterType Driver) : IPrefab
{
    public string Name => $"{Body} on {Wheels}";

    public void Build(SceneObject sceneObject)
    {
        var (wheel, radius, chassis) = WheelModels.Get(Wheels);
        var mirroredWheel = wheel.Mirrored();
        sceneObject.AddPart("Chassis", chassis);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle })
        {
            sceneObject.AddPart("Wheel", wheel, new(WheelOffset, radius, z));
            sceneObject.AddPart("Wheel", mirroredWheel, new(-WheelOffset, radius, z));
        }
        sceneObject.AddPart("Body", new CarBodyPrefab(Body).Model, new(0, DeckHeight, 0));
        var head = HeadPrefabs.Drivers[Driver];
        var driver = sceneObject.AddChild("Driver", new(0, SeatHeight, -SeatOffset), new(0, 180, 0)).WithModel(head.Model, head.Skin);
        HeadPrefab.ShowFace(driver);
    }
}
