namespace Mobbi.NumberTrain;

/// <summary>
/// Drives the train to a station by the shorter way around the loop. On the way, it resets the station, swaps the carriages under cover of
/// steam, and makes the train whistle before it arrives.
/// </summary>
sealed class TrainDrive(Train train)
{
    /// <summary>Distance from the parking position at which steam begins to cover the train, in units.</summary>
    const float SteamStartDistance = 25;

    /// <summary>Distance from the parking position at which <see cref="SteamCover"/> reaches 1, in units.</summary>
    const float ThickSteamDistance = 10;

    /// <summary>Minimum <see cref="SteamCover"/> at which the station is reset for the arrival.</summary>
    const float StationPreparationSteamCover = .1f;

    /// <summary>Minimum <see cref="SteamCover"/> at which the train gets the carriages for the station, hidden by the steam.</summary>
    const float TrainPreparationSteamCover = 1.2f;

    /// <summary>Minimum <see cref="SteamCover"/> at which the train whistles.</summary>
    const float WhistleSteamCover = 1.5f;

    /// <summary>Maximum distance from the parking position at which the train counts as arrived, in units.</summary>
    const float ArrivalDistance = .02f;

    /// <summary>Distance from the train beyond which a station counts as off-screen, in units.</summary>
    const float OffscreenDistance = 10;

    Coroutine? driving;

    // Last station that has been prepared. Null after the train has left it, so that it is prepared again for the next arrival.
    TrainStation? lastPreparedStation;

    // Whether the train has completed its first drive, in which it enters the screen.
    bool hasEnteredScreen;

    // Velocity of the train's smoothed movement, in units per second.
    float speed;

    // X coordinate at which the current drive ends. On the loop, there are several equivalent parking positions for each station.
    float targetX;

    /// <summary>Station that the train is heading for or has stopped at. Null before the scene sets it.</summary>
    public TrainStation? Target { get; set; }

    /// <summary>Station where the train last arrived, or null.</summary>
    public TrainStation? LastArrival { get; private set; }

    /// <inheritdoc cref="Train.SteamCover"/>
    public float SteamCover { get; private set; }

    /// <summary>Sets the initial speed of the train's next drive, in units per second.</summary>
    public void SetInitialSpeed(float value) => speed = value;

    /// <summary>Stops the train where it is.</summary>
    public void StopDriving()
    {
        driving?.Stop();
        SteamCover = 0;
    }

    /// <summary>Starts driving the train to a station.</summary>
    public void StartDrive(TrainStation station) => train.Restart(ref driving, DriveToStation(station));

    /// <summary>Marks the last station to be reset for its next visit, once the train has left it behind. Called once per frame.</summary>
    public void ClearDepartedStation()
    {
        if (lastPreparedStation is not { } station || station != LastArrival || station == Target) return;
        if (GetDistanceTo(station) > OffscreenDistance) lastPreparedStation = null;
    }

    float GetDistanceTo(TrainStation station) => MathF.Abs(station.TrainParkXPosition - train.Transform.Position.X);

    IEnumerator<Wait> DriveToStation(TrainStation station)
    {
        // The first station is prepared without steam, in full view.
        bool hasSteam = hasEnteredScreen;
        hasEnteredScreen = true;
        if (train.CurrentStation is { } departure && departure != station && !TryDepart(departure)) yield break;
        Target = station;
        targetX = FindNearestParkingPosition(station);
        while (true)
        {
            float x = GetNextPosition();
            if (TryJumpToOtherEnd(station, x)) x = GetNextPosition();
            float distance = MathF.Abs(x - targetX);
            float steam = (distance - SteamStartDistance) / (ThickSteamDistance - SteamStartDistance);
            SteamCover = hasSteam ? steam : 0;
            PrepareForArrival(station, steam);
            train.Transform.Position = train.Transform.Position with { X = x };
            if (distance < ArrivalDistance) break;
            yield return Wait.NextFrame;
        }
        SteamCover = 0;
        station.TrainArrived();
        LastArrival = station;
    }

    // Makes the train leave a station. Returns false if the train has to stay.
    bool TryDepart(TrainStation departure)
    {
        departure.TrainDeparted();
        // On departure, the player's bricks are released. If a released brick completes the row, the train must stay for the next row.
        if (!train.Interactable) return false;
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -2), duration: 2);
        return true;
    }

    float GetNextPosition() =>
        Smooth.DampWithMaxSpeed(train.topSpeed, train.Transform.Position.X, targetX, ref speed, train.accelerationSmoothTime);

    // Moves the train to the other end of the loop if its next position is beyond the end of the track. Returns whether it has jumped.
    bool TryJumpToOtherEnd(TrainStation station, float nextX)
    {
        float jump = train.Track.GetJump(nextX, movement: targetX - train.Transform.Position.X);
        if (jump == 0) return false;
        train.LoopTeleportBy(jump);
        targetX = FindNearestParkingPosition(station);
        return true;
    }

    float FindNearestParkingPosition(TrainStation station) =>
        train.Track.GetNearestRepetition(station.TrainParkXPosition, train.Transform.Position.X);

    // Prepares the station and the train for the arrival as soon as there is enough steam.
    void PrepareForArrival(TrainStation station, float steam)
    {
        if (station != lastPreparedStation && steam > StationPreparationSteamCover)
        {
            station.ResetStation();
            lastPreparedStation = station;
        }
        if (!station.TrainHasReset && steam > TrainPreparationSteamCover) station.ResetTrain();
        if (!station.TrainHasWhistled && steam > WhistleSteamCover) station.WhistleBeforeStation();
    }
}
