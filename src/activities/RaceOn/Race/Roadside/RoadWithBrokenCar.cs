namespace Mobbi.RacingCars;

/// <summary>Road segment with a random broken-down car at the roadside.</summary>
public sealed class RoadWithBrokenCar : Road_GPRX
{
    public BrokenDownCar_GPRX[] brokenCarPrefabs = [];
    public Transform[] carSpawnPositions = [];

    /// <summary>Parent of the broken-down car.</summary>
    public Transform roadParentTransform = null!;

    public BrokenDownCar_GPRX BrokenCar { get; private set; } = null!;

    protected override void OnCreated()
    {
        var template = GameRandom.Pick(brokenCarPrefabs).Object;
        var position = GameRandom.Pick(carSpawnPositions).Position;
        var rotation = Angle.Euler(0, GameRandom.Range(0, 360f), 0);
        BrokenCar = template.Copy(roadParentTransform, position, rotation, isActive: true).Require<BrokenDownCar_GPRX>();
    }
}
