using static Mobbi.RacingCars.CarSelector;
using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D models of the ten racing car wheels, for the right side of a car, and of the chassis.</summary>
static class WheelModels
{
    static readonly Dictionary<WheelType, (Model Wheel, float Radius, Model Chassis)> models = new()
    {
        [WheelType.Type_1] = (CreatePlain(), Radius, WheelChassis.Create(Palette.Night.Mix(Palette.Milk, .5f), Palette.Honey)),
        [WheelType.Type_2] = (CreateOffRoad(), 1, WheelChassis.Create(Palette.Lagoon, Palette.Carrot)),
        [WheelType.Type_3] = (DoughnutWheel.Create(), Radius, WheelChassis.Create(Palette.Milk, Palette.Blossom)),
        [WheelType.Type_4] = (BiscuitWheel.Create(), Radius, WheelChassis.Create(Palette.Cocoa, Palette.Straw)),
        [WheelType.Type_5] = (OrangeWheel.Create(), Radius, WheelChassis.Create(Palette.Lime, Palette.Leaf)),
        [WheelType.Type_6] = (Cartwheel.Create(), .95f, WheelChassis.Create(Cartwheel.Wood, Palette.Poppy)),
        [WheelType.Type_7] = (FlowerWheel.Create(), Radius, WheelChassis.Create(Palette.Leaf, Palette.Lime)),
        [WheelType.Type_8] = (BeachBallWheel.Create(), Radius, WheelChassis.Create(Palette.Sky, Palette.Milk)),
        [WheelType.Type_9] = (GearWheel.Create(), Radius, WheelChassis.Create(Palette.Plum, Palette.Honey)),
        [WheelType.Type_10] = (LollipopWheel.Create(), Radius, WheelChassis.Create(Palette.Poppy, Palette.Milk)),
    };

    public static (Model Wheel, float Radius, Model Chassis) Get(WheelType type) => models[type];

    static Model CreatePlain() => Model.Create(static mesh => mesh.AddWheel(Radius, thickness: .78f, Palette.Honey));

    static Model CreateOffRoad() => Model.Create(static mesh => mesh.AddWheel(radius: 1, thickness: .8f, Palette.Carrot, treadCount: 11));
}
