namespace Mobbi.TrainSetGo;

/// <summary>Keeps track of the last station that the train was at, and finds the next one in either direction.</summary>
sealed class StationRoute(TrainController_TSG train)
{
    int currentStationIndex;
    bool didExitRight;

    TrainStationTrigger_TSG[] Stations => train.trainStationTriggers;

    /// <summary>Initialises the route of a train that starts between stations, as if it had just left the station on its left.</summary>
    public void StartBetweenStations()
    {
        float x = train.Transform.Position.X;
        int passed = Stations.Count(station => station.Transform.Position.X < x);
        currentStationIndex = Math.Max(passed - 1, 0);
        didExitRight = passed > 0;
    }

    public void Enter(TrainStationTrigger_TSG station) => currentStationIndex = Array.IndexOf(Stations, station);

    // Compares positions, because the speed does not show the direction if the player has dragged the train out.
    public void Exit(TrainStationTrigger_TSG station) => didExitRight = train.Transform.Position.X > station.Transform.Position.X;

    /// <summary>
    /// Returns the next station in the given direction. This can be the station that the train has just left, if it lies in that direction.
    /// </summary>
    /// <param name="direction">1 for right, -1 for left.</param>
    public TrainStationTrigger_TSG GetNextStation(int direction)
    {
        bool isCurrentStationBehind = didExitRight == (direction > 0);
        if (!isCurrentStationBehind) return Stations[currentStationIndex];
        return Stations[(currentStationIndex + direction + Stations.Length) % Stations.Length];
    }
}
