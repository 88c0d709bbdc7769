namespace Mobbi.TrainSetGo;

/// <summary>
/// Takes the train to another station when the player taps a navigation button. From a station, the train first drives off; between
/// stations, it teleports behind a cloud transition.
/// </summary>
sealed class StationTravel(TrainController_TSG train, StationRoute route)
{
    const float WipeSeconds = 3;

    // Delays between a departure and the return of the navigation buttons, in seconds.
    const float ExitSecondsToRight = 2;
    const float ExitSecondsToLeft = 3;

    static SceneController_TSG MainScene => SceneController_TSG.Instance;

    /// <summary>Starts the cloud transition for a train that travels in the given direction.</summary>
    /// <param name="direction">1 for right, -1 for left.</param>
    public static void StartCloudWipe(int direction)
    {
        if (direction > 0) MainScene.CloudTransitionRightToLeft(WipeSeconds);
        else MainScene.CloudTransitionLeftToRight(WipeSeconds);
    }

    /// <summary>Makes the train drive out of its station or, between stations, teleport to the next one.</summary>
    /// <param name="direction">1 for right, -1 for left.</param>
    public void Start(int direction)
    {
        if (train.IsParking || !train.IsInStation && MainScene.IsCloudTransitionRunning) return;
        MainScene.HideNavigationUI();
        train.StopSpeedChanges();
        train.RunCoroutine(train.IsInStation ? DriveOff(direction) : SkipToNextStation(direction));
    }

    IEnumerator<Wait> DriveOff(int direction)
    {
        train.sSpeed = direction * train.sMaxSpeed;
        yield return Wait.UnscaledSeconds(direction > 0 ? ExitSecondsToRight : ExitSecondsToLeft);
        MainScene.RestoreNavigationUI();
    }

    IEnumerator<Wait> SkipToNextStation(int direction)
    {
        var station = route.GetNextStation(direction);
        StartCloudWipe(direction);
        while (MainScene is { IsCloudTransitionRunning: true, IsScreenCoveredByClouds: false }) yield return Wait.NextFrame;
        // The train has kept rolling, and may have reached a station in the meantime.
        if (train.IsInStation) yield break;
        train.CancelParking();
        train.TeleportAndPark(train.GetClosestDistanceOnTrack(station.parkingPoint.Position));
    }
}
