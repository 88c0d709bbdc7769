namespace Mobbi.TrainSetGo;

/// <summary>Tells every ten seconds that the dog might come.</summary>
public class DogSpawnTimer_TWSH : Component
{
    const float timeOutPeriod = 10;

    DelayedCall? timer;

    public event Action? OnTimerComplete;

    /// <summary>Starts, or starts again with a whole period.</summary>
    public void ResetTimer()
    {
        Stop();
        timer = CallEvery(timeOutPeriod, () => OnTimerComplete?.Invoke());
    }

    public void Stop() => timer?.Cancel();
}
