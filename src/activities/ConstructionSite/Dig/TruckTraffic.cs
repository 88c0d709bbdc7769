namespace Mobbi.ConstructionSite;

/// <summary>Spawns the quarry's trucks one after another. Each truck parks at the hole, and drives away once it is loaded.</summary>
sealed class TruckTraffic(DigItController site)
{
    const float DriveOnDelay = 2;
    const float DriveOnTime = 2.4f;
    const float DriveOffDelay = 1.2f;

    /// <summary>Speed of the loaded truck as it drives away, in units per second.</summary>
    const float DriveOffSpeed = 2.5f;

    bool isNewTruck = true;

    public Truck? ActiveTruck { get; private set; }

    /// <summary>Whether the truck is parked and can be loaded with boulders.</summary>
    public bool TruckReady { get; private set; }

    /// <summary>Spawns the first truck. Has no effect if there has already been one.</summary>
    public void Begin()
    {
        if (isNewTruck) site.RunCoroutine(TruckDriveOn());
    }

    /// <summary>Makes the loaded truck drive away, and then spawns the next truck.</summary>
    public void ReplaceTruck() => site.RunCoroutine(TruckDriveOff(ActiveTruck!));

    IEnumerator<Wait> TruckDriveOn()
    {
        isNewTruck = false;
        yield return Wait.Seconds(DriveOnDelay);
        var parkingPlace = site.truckDriveOnPoint;
        var truck = site.truckPrefab.Spawn(site.GetOffscreenPosition(parkingPlace), parkingPlace.Rotation).Require<Truck>();
        ActiveTruck = truck;
        PlayReversingBeeps();
        var start = truck.Transform.Position;
        var end = parkingPlace.Position;
        // The truck parks immediately if the player leaves the sub-scene.
        yield return site.Over(DriveOnTime, progress => truck.Transform.Position = Vector3.Lerp(start, end, progress),
            asLongAs: () => site.Object.Scene.IsOnScreen);
        truck.Transform.Position = end;
        TruckReady = true;
        site.PlayOneShot(site.truckHorn);
        truck.DriverWave();
    }

    void PlayReversingBeeps()
    {
        const int BeepCount = 3;
        const float BeepInterval = .75f;
        for (int i = 0; i < BeepCount; i++) site.CallAfter(BeepInterval * i, () => site.PlayOneShot(site.truckReverse));
    }

    IEnumerator<Wait> TruckDriveOff(Truck truck)
    {
        TruckReady = false;
        truck.DriveOff();
        site.PlayOneShot(site.truckHorn);
        site.PlayOneShot(site.engineStart);
        yield return Wait.Seconds(DriveOffDelay);
        var exit = site.GetOffscreenPosition(site.truckDriveOnPoint);
        float duration = Vector3.Distance(truck.Transform.Position, exit) / DriveOffSpeed;
        yield return truck.Transform.Fly(exit, duration);
        truck.Object.Destroy();
        ActiveTruck = null;
        site.RunCoroutine(TruckDriveOn());
    }
}
