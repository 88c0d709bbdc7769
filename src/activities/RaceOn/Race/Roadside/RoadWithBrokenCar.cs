namespace Mobbi.RacingCars;

/// <summary>A stretch on which somebody has broken down.</summary>
public sealed class RoadWithBrokenCar : Road_GPRX
{
    public BrokenDownCar_GPRX[] brokenCarPrefabs = [];
    public Transform[] carSpawnPositions = [];

    /// <summary>What the car is put on.</summary>
    public Transform roadParentTransform = null!;

    public BrokenDownCar_GPRX BrokenCar { get; private set; } = null!;

    protected override void OnCreated() => BrokenCar = Chance.Pick(brokenCarPrefabs).Object
        .Copy(roadParentTransform, Chance.Pick(carSpawnPositions).Position, Angle.Euler(0, Chance.Range(0, 360f), 0), isActive: true)
        .Require<BrokenDownCar_GPRX>();
}
