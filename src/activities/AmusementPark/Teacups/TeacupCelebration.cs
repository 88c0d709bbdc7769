namespace Mobbi.AmusementPark;

/// <summary>Celebration sequence after a completed round of the teacup game: a ride with music, then the riders' departure.</summary>
sealed class TeacupCelebration(
    SpinningTeacupsSceneController game, BalloonStands stands, RiderQueue queue, PhotographerVisits photographerVisits)
{
    const float CloseUpDistance = 9;

    /// <summary>Delay between the departures of two riders, in seconds.</summary>
    const float DepartureInterval = .4f;

    /// <summary>Starts the celebration sequence.</summary>
    /// <param name="winners">Riders whose balloons match their teacups.</param>
    /// <param name="onComplete">Called when the riders have left their teacups.</param>
    public void Begin(List<TeacupTottle> winners, Action onComplete)
    {
        game.PlayAudio(SpinningTeacupsSceneController.AudioId.Celebrate);
        game.PlayStarSound();
        photographerVisits.EndVisit();
        if (game.IsActiveScene) ZoomToRide();
        game.lightBrick.TurnOn();
        SetSparkling(true);
        stands.ClearHoldPoints();
        stands.ReleaseBalloonsInTurn();
        foreach (var winner in winners) winner.Celebrate();
        game.ride.PerformCelebrationRotation(SpinningTeacupsSceneController.RideTime, SpinningTeacupsSceneController.RideTurns,
            () => game.RunCoroutine(MakeWinnersLeave(winners, onComplete)));
    }

    void ZoomToRide()
    {
        var target = game.ride.Transform.Position + new Vector3(0, 1, 0);
        CameraEffects.Instance?.ZoomFocus(target, CloseUpDistance, duration: 8, smoothTime: 1.5f, resetSmoothTime: 1.5f);
    }

    void SetSparkling(bool isSparkling)
    {
        foreach (var cup in game.teacups) cup.SetParticleRate(isSparkling ? 1 : 0);
    }

    IEnumerator<Wait> MakeWinnersLeave(List<TeacupTottle> winners, Action onComplete)
    {
        game.ride.SetInteractive(false);
        foreach (var winner in winners)
        {
            queue.UnsubscribeFrom(winner);
            winner.ResetNeck();
        }
        game.ForEachInTurn(winners, DepartureInterval, MakeWinnerLeave);
        yield return Wait.Seconds(1);
        game.ride.RotateToNearestCup();
        game.ResetTimeout();
        SetSparkling(false);
        yield return Wait.Seconds(2);
        onComplete();
    }

    void MakeWinnerLeave(TeacupTottle winner)
    {
        winner.ReleaseBalloon(withSadness: false);
        winner.StartTask(task => Leave(task, winner));
    }

    IEnumerator<Wait> Leave(FigureTask task, TeacupTottle winner)
    {
        try
        {
            yield return task.HopTo(() => game.jumpOutPoint, height: RiderQueue.JumpHeight);
            yield return task.Seek(game.exitPoint, stoppingDistance: .25f, doRun: true);
        }
        finally
        {
            winner.Object.IsActive = false;
        }
    }
}
