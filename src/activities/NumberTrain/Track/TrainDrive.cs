namespace Mobbi.NumberTrain;

/// <summary>
/// How the train gets to a station: the shortest way round, and past it all that has to happen on the way. Far off the station is made
/// ready, then, behind the steam, the train for it; it whistles, and arrives.
/// </summary>
sealed class TrainDrive(Train train)
{
    /// <summary>Units before the station where steam begins, and where it is thick.⧉2</summary>
    const float SteamStartDistance = 25;
    const float ThickSteamDistance = 10;

    /// <summary>The thickness from which the station is made ready, the train, and from which it whistles.⧉3</summary>
    const float PrepareStationSteam = .1f;
    const float PrepareTrainSteam = 1.2f;
    const float WhistleSteam = 1.5f;

    /// <summary>Nearer than this it has arrived.</summary>
    const float ArrivalDistance = .02f;

    /// <summary>Further away than this from a station that it has left, that is made ready anew for its return.</summary>
    const float OffscreenDistance = 10;

    Coroutine? driving;
    TrainStation? lastPreparedStation;
    bool hasRolledIn;

    // Kept by the smoothing.
    float speed;

    public TrainStation Target { get; set; } = null!;

    public TrainStation? LastArrival { get; private set; }

    public float SteamCover { get; private set; }

    public float Speed { set => speed = value; }

    public void Interrupt()
    {
        driving?.Stop();
        SteamCover = 0;
    }

    public void Go(TrainStation station) => train.Restart(ref driving, Drive(station));

    /// <summary>Once a frame.</summary>
    public void UpdateReadiness()
    {
        if (lastPreparedStation is { } left && left == LastArrival && left != Target
            && DistanceTo(left) > OffscreenDistance) lastPreparedStation = null;
    }

    float DistanceTo(TrainStation station) => MathF.Abs(station.TrainParkXPosition - train.Transform.Position.X);

    IEnumerator<Wait> Drive(TrainStation station)
    {
        // Nobody has to be surprised by the very first station.
        bool isHidden = hasRolledIn;
        bool hasReadied = false;
        hasRolledIn = true;
        if (Target is { } left && left != station && left == LastArrival)
        {
            left.TrainDeparted();
            // What fingers had to let go there was the last of its row: the train stays for the show.
            if (!train.Interactable) yield break;
            CameraEffects.Instance?.SetCameraOffset(new(0, 0, -2), 2);
        }
        float goal = NearestLapPosition(station.TrainParkXPosition);
        float loop = train.LoopLength;
        Target = station;
        while (true)
        {
            float from = train.Transform.Position.X;
            float x = Smooth.DampWithMaxSpeed(train.topSpeed, from, goal, ref speed, train.accelerationSmoothTime);
            float halfGap = .5f * train.loopTransitionDistance;
            int round = x > train.stations[^1].Transform.Position.X + halfGap && goal > from ? -1
                : x < train.stations[0].Transform.Position.X - halfGap && goal < from ? 1 : 0;
            if (round != 0)
            {
                train.LoopTeleportBy(round * loop);
                Go(station);
                yield break;
            }
            float rest = MathF.Abs(x - goal);
            float cover = (rest - SteamStartDistance) / (ThickSteamDistance - SteamStartDistance);
            SteamCover = isHidden ? cover : 0;
            if (!hasReadied && station != lastPreparedStation && cover > PrepareStationSteam)
            {
                station.ResetStation();
                hasReadied = true;
                lastPreparedStation = station;
            }
            if (!station.TrainHasReset && cover > PrepareTrainSteam) station.ResetTrain();
            if (!station.TrainHasWhistled && cover > WhistleSteam) station.WhistleBeforeStation();
            train.Transform.Position = train.Transform.Position with { X = x };
            if (rest < ArrivalDistance) break;
            yield return Wait.Frame;
        }
        SteamCover = 0;
        station.TrainArrived();
        LastArrival = station;
    }

    float NearestLapPosition(float park)
    {
        float x = train.Transform.Position.X;
        float loop = train.LoopLength;
        if (MathF.Abs(x - (park - loop)) < MathF.Abs(x - park)) return park - loop;
        return MathF.Abs(x - park) > MathF.Abs(x - (park + loop)) ? park + loop : park;
    }
}
