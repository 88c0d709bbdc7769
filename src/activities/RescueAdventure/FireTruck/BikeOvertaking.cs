namespace Mobbi.RescueAdventure;

/// <summary>
/// Makes the police bike overtake a slow fire engine once per trip, after a delay. The delay is doubled if the player has already driven
/// some distance by then.
/// </summary>
sealed class BikeOvertaking(FireTruck truck)
{
    /// <summary>Delay before the police bike overtakes, in seconds.</summary>
    const float DelaySeconds = 4.5f;

    /// <summary>Trip progress from which the delay is doubled, from 0 to 1.</summary>
    const float LateProgress = .12f;

    Coroutine? overtaking;

    /// <summary>Starts the delay, unless it has already been started during this trip.</summary>
    public void StartOnce()
    {
        if (overtaking is null) truck.Restart(ref overtaking, OvertakeAfterDelay());
    }

    public void Stop() => overtaking?.Stop();

    /// <summary>Allows the police bike to overtake again. Called at the start of a trip.</summary>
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
