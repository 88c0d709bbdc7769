namespace Mobbi.NumberTrain;

/// <summary>
/// Drives the train to a station on the shortest way round the loop. On the way, it prepares first the station and then, covered by steam,
/// the train. Then the train whistles and arrives.
/// </summary>
sealed class TrainDrive(Train train)
{
    /// <summary>Distance from the parking position at which the steam begins to cover the train, in units.</summary>
    const float SteamStartDistance = 25;

    /// <summary>Distance from the parking position at which the value of the steam is 1, in units.</summary>
    const float ThickSteamDistance = 10;

    /// <summary>Value of the steam from which on the station is prepared.</summary>
    const float PrepareStationSteam = .1f;

    /// <summary>Value of the steam from which on the train is prepared.</summary>
    const float PrepareTrainSteam = 1.2f;

    /// <summary>Value of the steam from which on the train whistles.</summary>
    const float WhistleSteam = 1.5f;

    /// <summary>Distance from the parking position at which the train has arrived, in units.</summary>
    const float ArrivalDistance = .02f;

    /// <summary>Distance from a station at which that is off the screen, in units.</summary>
    const float OffscreenDistance = 10;

    Coroutine? driving;

    // The station that has been prepared last. Null when the train has left it, so that it is prepared again for the next arrival.
    TrainStation? lastPreparedStation;

    // Whether this is not the first drive.
    bool hasRolledIn;

    // Velocity of the smoothed movement, in units per second.
    float speed;

    /// <summary>The station to which the train drives or at which it stands.</summary>
    public TrainStation Target { get; set; } = null!;

    /// <summary>The station at which the train arrived last, or null.</summary>
    public TrainStation? LastArrival { get; private set; }

    /// <inheritdoc cref="Train.SteamCover"/>
    public float SteamCover { get; private set; }

    /// <summary>Sets the initial speed of the next drive, in units per second.</summary>
    public float Speed { set => speed = value; }

    /// <summary>Stops the drive. The train stays where it is.</summary>
    public void Interrupt()
    {
        driving?.Stop();
        SteamCover = 0;
    }

    /// <summary>Starts the drive to a station.</summary>
    public void Go(TrainStation station) => train.Restart(ref driving, Drive(station));

    /// <summary>Checks whether the last station has to be prepared again. Called once per frame.</summary>
    public void UpdateReadiness()
    {
        if (lastPreparedStation is not { } station || station != LastArrival || station == Target) return;
        if (DistanceTo(station) > OffscreenDistance) lastPreparedStation = null;
    }

    float DistanceTo(TrainStation station) => MathF.Abs(station.TrainParkXPosition - train.Transform.Position.X);

    IEnumerator<Wait> Drive(TrainStation station)
    {
        // There is no steam before the first station, which is prepared in full view.
        bool hasSteam = hasRolledIn;
        hasRolledIn = true;
        if (Target is { } previous && previous != station && previous == LastArrival)
        {
            previous.TrainDeparted();
            // The departure makes the player release all bricks. If that completes the row, the train has to stay for the next one.
            if (!train.Interactable) yield break;
            CameraEffects.Instance?.SetCameraOffset(new(0, 0, -2), 2);
        }
        float targetX = NearestLapPosition(station.TrainParkXPosition);
        float loopLength = train.LoopLength;
        Target = station;
        while (true)
        {
            float x = Smooth.DampWithMaxSpeed(
                train.topSpeed, train.Transform.Position.X, targetX, ref speed, train.accelerationSmoothTime);
            int lapChange = GetLapChange(x, targetX);
            if (lapChange != 0)
            {
                train.LoopTeleportBy(lapChange * loopLength);
                Go(station);
                yield break;
            }
            float distance = MathF.Abs(x - targetX);
            float steam = (distance - SteamStartDistance) / (ThickSteamDistance - SteamStartDistance);
            SteamCover = hasSteam ? steam : 0;
            Prepare(station, steam);
            train.Transform.Position = train.Transform.Position with { X = x };
            if (distance < ArrivalDistance) break;
            yield return Wait.Frame;
        }
        SteamCover = 0;
        station.TrainArrived();
        LastArrival = station;
    }

    // Prepares the station and the train as soon as there is enough steam.
    void Prepare(TrainStation station, float steam)
    {
        if (station != lastPreparedStation && steam > PrepareStationSteam)
        {
            station.ResetStation();
            lastPreparedStation = station;
        }
        if (!station.TrainHasReset && steam > PrepareTrainSteam) station.ResetTrain();
        if (!station.TrainHasWhistled && steam > WhistleSteam) station.WhistleBeforeStation();
    }

    // Returns -1 if the train has passed the right end of the loop and has to continue at the left end, 1 for the opposite, or else 0.
    int GetLapChange(float x, float targetX)
    {
        float startX = train.Transform.Position.X;
        float halfGap = .5f * train.loopTransitionDistance;
        if (x > train.stations[^1].Transform.Position.X + halfGap && targetX > startX) return -1;
        if (x < train.stations[0].Transform.Position.X - halfGap && targetX < startX) return 1;
        return 0;
    }

    // Returns the position closest to the train that is equivalent to a parking position, because the track is a loop.
    float NearestLapPosition(float parkX)
    {
        float x = train.Transform.Position.X;
        float previousLapX = parkX - train.LoopLength;
        float nextLapX = parkX + train.LoopLength;
        if (MathF.Abs(x - previousLapX) < MathF.Abs(x - parkX)) return previousLapX;
        if (MathF.Abs(x - nextLapX) < MathF.Abs(x - parkX)) return nextLapX;
        return parkX;
    }
}
