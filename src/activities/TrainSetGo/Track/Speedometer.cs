namespace Mobbi.TrainSetGo;

/// <summary>
/// Measures the speed of the train from its movement, because the speed at which it is driven differs from it while the train parks, is
/// dragged, or stands at a barrier.
/// </summary>
sealed class Speedometer(TrainController_TSG train)
{
    float lastDistance;

    /// <summary>Smoothed speed as a fraction of the top speed, from -1 (reversing) to 1.</summary>
    public float Speed { get; private set; }

    public void StartAt(float distanceOnTrack) => lastDistance = distanceOnTrack;

    /// <summary>Excludes a jump of the train from the measurement. Call this before the train jumps.</summary>
    public void SkipJumpTo(float distanceOnTrack) => lastDistance += distanceOnTrack - train.sSplinePosition;

    /// <summary>Measures the movement since the last call. Call this in each frame.</summary>
    public void Update()
    {
        const float SmoothingSeconds = .08f;
        if (Time.Delta == 0) return;
        float speed = Math.Clamp((train.sSplinePosition - lastDistance) / Time.Delta / train.sMaxSpeed, -1, 1);
        Speed = float.Lerp(speed, Speed, MathF.Exp(-Time.Delta / SmoothingSeconds));
        lastDistance = train.sSplinePosition;
    }
}
