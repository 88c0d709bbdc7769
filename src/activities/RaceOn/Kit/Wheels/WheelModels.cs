using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>Models of the ten kinds of wheels, for the right side of a car, and of their chassis.</summary>
static class WheelModels
{
    /// <summary>Models of all wheels, in the order of <see cref="CarSelector.WheelType"/>.</summary>
    public static IReadOnlyList<(Model Wheel, float Radius, Model Chassis)> All { get; } =
    [
        (CreatePlain(), Radius, WheelChassis.Create(Palette.Night.Mix(Palette.Milk, .5f), Palette.Honey)),
        (CreateOffRoad(), 1, WheelChassis.Create(Palette.Lagoon, Palette.Carrot)),
        (DoughnutWheel.Create(), Radius, WheelChassis.Create(Palette.Milk, Palette.Blossom)),
        (BiscuitWheel.Create(), Radius, WheelChassis.Create(Palette.Cocoa, Palette.Straw)),
        (OrangeWheel.Create(), Radius, WheelChassis.Create(Palette.Lime, Palette.Leaf)),
        (Cartwheel.Create(), .95f, WheelChassis.Create(Cartwheel.Wood, Palette.Poppy)),
        (FlowerWheel.Create(), Radius, WheelChassis.Create(Palette.Leaf, Palette.Lime)),
        (BeachBallWheel.Create(), Radius, WheelChassis.Create(Palette.Sky, Palette.Milk)),
        (GearWheel.Create(), Radius, WheelChassis.Create(Palette.Plum, Palette.Honey)),
        (LollipopWheel.Create(), Radius, WheelChassis.Create(Palette.Poppy, Palette.Milk)),
    ];

    public static (Model Wheel, float Radius, Model Chassis) Get(CarSelector.WheelType type) => All[(int)type - 1];

    static Model CreatePlain() => Model.Create(static mesh => mesh.AddWheel(Radius, thickness: .78f, Palette.Honey));

    static Model CreateOffRoad() => Model.Create(static mesh => mesh.AddWheel(radius: 1, thickness: .8f, Palette.Carrot, treadCount: 11));
}
