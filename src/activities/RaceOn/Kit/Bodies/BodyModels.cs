using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars;

/// <summary>3D models of the ten racing car bodies.</summary>
static class BodyModels
{
    /// <summary>
    /// 3D model of each car body, with the height of the attach point on its bonnet. The point is high enough for the car not to hide the
    /// mouth of a character riding there.
    /// </summary>
    static readonly Dictionary<BodyType, (Model Model, float BonnetHeight)> models = new()
    {
        [BodyType.Type_1] = (CometCar.Create(), BonnetHeight: 1),
        [BodyType.Type_2] = (SharkCar.Create(), BonnetHeight: 1.3f),
        [BodyType.Type_3] = (BananaCar.Create(), BonnetHeight: 1.55f),
        [BodyType.Type_4] = (BathtubCar.Create(), BonnetHeight: 1.2f),
        [BodyType.Type_5] = (ShoeCar.Create(), BonnetHeight: 1.45f),
        [BodyType.Type_6] = (HotDogCar.Create(), BonnetHeight: 1.5f),
        [BodyType.Type_7] = (BeeCar.Create(), BonnetHeight: 1.7f),
        [BodyType.Type_8] = (RocketCar.Create(), BonnetHeight: 1.45f),
        [BodyType.Type_9] = (CrocodileCar.Create(), BonnetHeight: .85f),
        [BodyType.Type_10] = (CatCar.Create(), BonnetHeight: 1.6f),
    };

    public static (Model Model, float BonnetHeight) Get(BodyType type) => models[type];
}
