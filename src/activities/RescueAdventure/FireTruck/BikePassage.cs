namespace Mobbi.RescueAdventure;

/// <summary>
/// Lets the police bike pass the fire engine once in each trip, after a delay. The delay is longer if the player has started early.
/// </summary>
sealed class BikePassage(FireTruck truck)
{
    /// <summary>Delay before the police bike can pass, in seconds.</summary>
    const float DelaySeconds = 4.5f;

    /// <summary>Progress of the trip from which the police bike waits twice as long, from 0 to 1.</summary>
    const float LateProgress = .12f;

    Coroutine? passage;

    /// <summary>Starts the delay, unless it has already been started in this trip.</summary>
    public void BeginOnce()
    {
        if (passage is null) truck.Restart(ref passage, LetBikePass());
    }

    public void Stop() => passage?.Stop();

    /// <summary>Allows the police bike to pass again. Called at the beginning of a trip.</summary>
    public void Reset()
    {
        Stop();
        passage = null;
    }

    IEnumerator<Wait> LetBikePass()
    {
        yield return Wait.Seconds(DelaySeconds);
        if (truck.Progress >= LateProgress) yield return Wait.Seconds(DelaySeconds);
        if (truck.CurrentSpeed < FireTruck.FirstTapSpeed) truck.game.policeBike.Overtake();
        truck.OnBoardingOver = true;
    }
}
