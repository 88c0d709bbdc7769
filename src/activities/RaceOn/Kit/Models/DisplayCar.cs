using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>A whole car for pictures. It only looks like one.</summary>
sealed record DisplayCar(CarSelector.BodyType Body, CarSelector.WheelType Wheels, CarSelector.CharacterType Driver) : IPrefab
{
    public string Name => $"{Body} on {Wheels}";

    public void Build(SceneObject sceneObject)
    {
        var (wheel, radius, chassis) = WheelModels.All[(int)Wheels - 1];
        var left = wheel.Mirrored();
        sceneObject.AddPart("Chassis", chassis);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle })
        {
            sceneObject.AddPart("Wheel", wheel, new(WheelOffset, radius, z));
            sceneObject.AddPart("Wheel", left, new(-WheelOffset, radius, z));
        }
        sceneObject.AddPart("Body", new RacingBody(Body).Model, new(0, DeckHeight, 0));
        var head = HeadModels.Drivers[(int)Driver - 1];
        HeadPrefab.ShowFace(sceneObject.AddChild("Driver", new(0, Seat, -SeatOffset), new(0, 180, 0)).WithModel(head.Model, head.Skin));
    }
}
