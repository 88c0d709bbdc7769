namespace Mobbi.WorldAnimals;

/// <summary>Timer with a random duration.</summary>
struct RandomTimer
{
    float elapsed;
    float duration;

    public readonly bool IsOver => elapsed > duration;

    /// <summary>Starts the timer with a new random duration.</summary>
    /// <param name="min">Minimum duration, in seconds.</param>
    /// <param name="max">Maximum duration, in seconds.</param>
    public void Start(float min, float max)
    {
        elapsed = 0;
        duration = GameRandom.Range(min, max);
    }

    /// <summary>Restarts the timer with the same duration.</summary>
    public void Restart() => elapsed = 0;

    /// <summary>Makes the timer expire immediately.</summary>
    public void End() => elapsed = float.PositiveInfinity;

    /// <summary>Advances the timer by the duration of the current frame. Called once per frame.</summary>
    public void Advance() => elapsed += Time.Delta;
}
