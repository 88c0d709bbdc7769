namespace Mobbi.RacingCars;

/// <summary>Models of the ten car bodies.</summary>
static class BodyModels
{
    /// <summary>
    /// Models of all car bodies, in the order of <see cref="CarSelector.BodyType"/>, with the heights of the attach points on their
    /// bonnets. The points are so high that no part of the car hides the mouth of a character who rides there.
    /// </summary>
    public static IReadOnlyList<(Model Model, float BonnetHeight)> All { get; } =
    [
        (CometCar.Create(), BonnetHeight: 1),
        (SharkCar.Create(), BonnetHeight: 1.3f),
        (BananaCar.Create(), BonnetHeight: 1.15f),
        (BathtubCar.Create(), BonnetHeight: 1.2f),
        (ShoeCar.Create(), BonnetHeight: 1.45f),
        (HotDogCar.Create(), BonnetHeight: 1.5f),
        (BeeCar.Create(), BonnetHeight: 1.5f),
        (RocketCar.Create(), BonnetHeight: 1.45f),
        (CrocodileCar.Create(), BonnetHeight: .85f),
        (CatCar.Create(), BonnetHeight: 1.6f),
    ];
}
