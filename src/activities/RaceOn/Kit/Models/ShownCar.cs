using static Mobbi.RacingCars.CarMeasure;

namespace Mobbi.RacingCars;

/// <summary>A whole car for pictures. It only looks like one.</summary>
sealed record ShownCar(CarSelector.BodyType Body, CarSelector.WheelType Wheels, CarSelector.CharacterType Driver) : IDesign
{
    public string Name => $"{Body} on {Wheels}";

    public void Furnish(SceneObject thing)
    {
        var (wheel, radius, chassis) = WheelModels.All[(int)Wheels - 1];
        var left = wheel.Mirrored();
        thing.Part("Chassis", chassis);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle })
        {
            thing.Part("Wheel", wheel, new(Aside, radius, z));
            thing.Part("Wheel", left, new(-Aside, radius, z));
        }
        thing.Part("Body", new RacingBody(Body).Model, new(0, Deck, 0));
        var head = HeadModels.Drivers[(int)Driver - 1];
        HeadDesign.ShowFace(thing.Child("Driver", new(0, Seat, -SeatBack), new(0, 180, 0)).Showing(head.Model, head.Skin));
    }
}
