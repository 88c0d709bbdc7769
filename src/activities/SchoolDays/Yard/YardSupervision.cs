namespace Mobbi.SchoolDays;

/// <summary>
/// Tracks the figures in the schoolyard: silences the bell once they have arrived, returns strays to their home positions, and calls the
/// kids in after the break.
/// </summary>
sealed class YardSupervision(SceneController_BELL yard)
{
    /// <summary>Distance from the centre of the schoolyard beyond which a figure may be off-screen, in units.</summary>
    const float YardHalfWidth = 6;

    /// <summary>
    /// Checks for arrivals, returns strays, or calls the kids in, depending on the state of the school bell. Called every frame.
    /// </summary>
    public void Update()
    {
        switch (yard.bell.CurrentBellState)
        {
            case RecessAlarm_BELL.BellStates.KidsLeavingScene:
                CallKidsInside();
                break;
            case RecessAlarm_BELL.BellStates.KidsOnScene:
                ReturnDistantFigures();
                break;
            default:
                StopBellAfterArrival();
                break;
        }
    }

    void CallKidsInside()
    {
        // Launches the rocket if children are inside, and has no effect during the launch.
        yard.rocket.LaunchSequence();
        // All children are called again, because some may have been interrupted on their way, or were on a ride when the bell rang.
        foreach (var kid in yard.kids)
            if (kid is { IsOnScene: true, IsBusy: false, IsOnRide: false }) kid.LeaveSceneLate();
        if (!yard.kids.Exists(static kid => kid.IsOnScene)) yard.bell.AllKidsLeavedScene();
    }

    /// <summary>Sends idle figures that have strayed off-screen back to their home positions.</summary>
    void ReturnDistantFigures()
    {
        foreach (var figure in yard.AllCharacters)
        {
            if (figure is not { IsIdle: true, IsBusy: false, IsAttached: false, IsOnRide: false }) continue;
            if (MathF.Abs(figure.Transform.Position.X) > YardHalfWidth) figure.GoToStandingPoint();
        }
    }

    void StopBellAfterArrival()
    {
        if (!yard.bell.IsRinging) return;
        bool hasEveryoneArrived = yard.teacher.IsOnScene && yard.kids.TrueForAll(static kid => kid.IsOnScene);
        if (!hasEveryoneArrived) return;
        yard.bell.AllKidsOnScene();
        yard.ResetTimeout();
    }
}
