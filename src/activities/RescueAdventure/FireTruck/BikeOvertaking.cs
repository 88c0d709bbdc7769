namespace Mobbi.RescueAdventure;

/// <summary>
/// Makes the police bike overtake the fire engine once per trip, after a delay, if the fire engine is slow. The delay doubles if the player
/// has already made some progress.
/// </summary>
sealed class BikeOvertaking(FireTruck truck)
{
    /// <summary>Delay before the police bike overtakes, in seconds.</summary>
    const float DelaySeconds = 4.5f;

    /// <summary>Trip progress at which the delay doubles, from 0 to 1.</summary>
    const float LateProgress = .12f;

    Coroutine? overtaking;

    /// <summary>Starts the delay before the police bike overtakes. Has no effect after the first call of a trip.</summary>
    public void StartOnce()
    {
        if (overtaking is null) truck.Restart(ref overtaking, OvertakeAfterDelay());
    }

    public void Stop() => overtaking?.Stop();

    /// <summary>Allows the police bike to overtake again on the next trip.</summary>
    public void Reset()
    {
        Stop();
        overtaking = null;
    }

    IEnumerator<Wait> OvertakeAfterDelay()
    {
        yield return Wait.Seconds(DelaySeconds);
        if (truck.Progress >= LateProgress) yield return Wait.Seconds(DelaySeconds);
        if (truck.CurrentSpeed < FireTruck.FirstTapSpeed) truck.game.policeBike.Overtake();
        truck.OnBoardingOver = true;
    }
}
