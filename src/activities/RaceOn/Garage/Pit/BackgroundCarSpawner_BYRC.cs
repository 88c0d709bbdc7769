namespace Mobbi.RacingCars;

/// <summary>
/// Spawns cars that drive past the garage, in groups of one, two and three in turn. Each car in a group has its own lane.
/// </summary>
public sealed class BackgroundCarSpawner_BYRC : Component
{
    const int Lanes = 5;
    const int MaxCars = 3;
    const float LaneWidth = 2;

    /// <summary>Distance between two cars in a group, in units.</summary>
    const float CarSpacing = 5;

    /// <summary>Prefab of the cars that drive past the garage, kept inactive in the scene.</summary>
    public BackgroundCar_BYRC backgroundCar = null!;

    int carCounter;

    public void StartDriveBy()
    {
        PlaySound(SFX.rcrs_car_passby);
        carCounter = carCounter % MaxCars + 1;
        List<int> freeLanes = [.. Enumerable.Range(0, Lanes)];
        for (int i = 0; i < carCounter; i++)
        {
            int lane = GameRandom.Pick(freeLanes);
            freeLanes.Remove(lane);
            InstantiateCar(CarSpacing * i, LaneWidth * (lane - Lanes / 2));
        }
    }

    public void InstantiateCar(float xOffset, float zOffset) =>
        backgroundCar.Object.Copy(parent: null, Transform.Position + new Vector3(xOffset, 0, zOffset), Quaternion.Identity, isActive: true);
}
