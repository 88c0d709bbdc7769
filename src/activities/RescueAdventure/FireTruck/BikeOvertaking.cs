namespace Mobbi.RescueAdventure;

/// <summary>
/// Lets the police bike pass the fire engine once in each trip, after a delay. The delay is longer if the player has started early.
/// </summary>
sealed class BikeOvertaking(FireTruck truck)
{
    /// <summary>Delay before the police bike can pass, in seconds.</summary>
    const float DelaySeconds = 4.5f;

    /// <summary>Progress of the trip from which the police bike waits twice as long, from 0 to 1.</summary>
    const float LateProgress = .12f;

    Coroutine? overtaking;

    /// <summary>Starts the delay, unless it has already been started in this trip.</summary>
    public void StartOnce()
    {
        if (overtaking is null) truck.Restart(ref overtaking, OvertakeAfterDelay());
    }

    public void Stop() => overtaking?.Stop();

    /// <summary>Allows the police bike to pass again. Called at the beginning of a trip.</summary>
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
