namespace Mobbi.WorldAnimals;

/// <summary>Timer that is over after a random time.</summary>
struct RandomTimer
{
    float elapsed;
    float duration;

    public readonly bool IsOver => elapsed > duration;

    /// <summary>Starts the timer with a new random duration between two limits, in seconds.</summary>
    public void Start(float min, float max)
    {
        elapsed = 0;
        duration = GameRandom.Range(min, max);
    }

    /// <summary>Starts the timer again, with the same duration.</summary>
    public void StartAgain() => elapsed = 0;

    /// <summary>Ends the timer immediately.</summary>
    public void End() => elapsed = float.PositiveInfinity;

    /// <summary>Called once per frame.</summary>
    public void Advance() => elapsed += Time.Delta;
}
