using static Mobbi.RacingCars.CarMeasure;

namespace Mobbi.RacingCars;

/// <summary>A whole car for pictures. It only looks like one.</summary>
sealed record ShownCar(CarSelector.BodyType Body, CarSelector.WheelType Wheels, CarSelector.CharacterType Driver) : IPrefab
{
    public string Name => $"{Body} on {Wheels}";

    public void Build(SceneObject sceneObject)
    {
        var (wheel, radius, chassis) = WheelModels.All[(int)Wheels - 1];
        var left = wheel.Mirrored();
        sceneObject.AddPart("Chassis", chassis);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle })
        {
            sceneObject.AddPart("Wheel", wheel, new(Aside, radius, z));
            sceneObject.AddPart("Wheel", left, new(-Aside, radius, z));
        }
        sceneObject.AddPart("Body", new RacingBody(Body).Model, new(0, Deck, 0));
        var head = HeadModels.Drivers[(int)Driver - 1];
        HeadDesign.ShowFace(sceneObject.AddChild("Driver", new(0, Seat, -SeatBack), new(0, 180, 0)).WithModel(head.Model, head.Skin));
    }
}
