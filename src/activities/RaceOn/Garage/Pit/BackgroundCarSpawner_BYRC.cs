namespace Mobbi.RacingCars;

/// <summary>Sends one, two and three cars past in turn, each in a lane of its own.</summary>
public sealed class BackgroundCarSpawner_BYRC : Component
{
    const int Lanes = 5;
    const int MaxCars = 3;
    const float LaneWidth = 2;
    const float Gap = 5;

    /// <summary>Asleep, to be copied.</summary>
    public BackgroundCar_BYRC backgroundCar = null!;

    int carCounter;

    public void StartDriveBy()
    {
        PlaySound(SFX.rcrs_car_passby);
        carCounter = carCounter % MaxCars + 1;
        List<int> lanes = [.. Enumerable.Range(0, Lanes)];
        for (int i = 0; i < carCounter; i++)
        {
            int lane = Chance.Pick(lanes);
            lanes.Remove(lane);
            InstantiateCar(Gap * i, LaneWidth * (lane - Lanes / 2));
        }
    }

    public void InstantiateCar(float xOffset, float zOffset) =>
        backgroundCar.Object.Copy(null, Transform.Position + new Vector3(xOffset, 0, zOffset), Quaternion.Identity, isActive: true);
}
