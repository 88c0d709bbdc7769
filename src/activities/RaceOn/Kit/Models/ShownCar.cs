using static Mobbi.RacingCars.CarMeasure;

namespace Mobbi.RacingCars;

/// <summary>A whole car for pictures. It only looks like one.</summary>
sealed record ShownCar(CarSelector.BodyType Body, CarSelector.WheelType Wheels, CarSelector.CharacterType Driver) : IPrefab
{
    public string Name => $"{Body} on {Wheels}";

    public void Build(SceneObject thing)
    {
        var (wheel, radius, chassis) = WheelModels.All[(int)Wheels - 1];
        var left = wheel.Mirrored();
        thing.AddPart("Chassis", chassis);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle })
        {
            thing.AddPart("Wheel", wheel, new(Aside, radius, z));
            thing.AddPart("Wheel", left, new(-Aside, radius, z));
        }
        thing.AddPart("Body", new RacingBody(Body).Model, new(0, Deck, 0));
        var head = HeadModels.Drivers[(int)Driver - 1];
        HeadDesign.ShowFace(thing.AddChild("Driver", new(0, Seat, -SeatBack), new(0, 180, 0)).WithModel(head.Model, head.Skin));
    }
}
