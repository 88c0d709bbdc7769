namespace Mobbi.TrainSetGo;

/// <summary>
/// Measures the actual speed of the train from its movement. The driving speed differs from it while the train is parking, being dragged or
/// held at a barrier.
/// </summary>
sealed class Speedometer(TrainController_TSG train)
{
    float lastDistance;

    /// <summary>Smoothed speed, as a fraction of the top speed, from -1 (reversing) to 1.</summary>
    public float Speed { get; private set; }

    public void StartAt(float distanceOnTrack) => lastDistance = distanceOnTrack;

    /// <summary>Excludes a teleport of the train from the measurement. Call this before the train moves.</summary>
    /// <param name="distanceOnTrack">Target position on the line, from 0 to 1.</param>
    public void SkipJumpTo(float distanceOnTrack) => lastDistance += distanceOnTrack - train.sSplinePosition;

    /// <summary>Updates the speed from the movement since the last call. Call this every frame.</summary>
    public void Update()
    {
        const float SmoothingSeconds = .08f;
        if (Time.Delta == 0) return;
        float speed = Math.Clamp((train.sSplinePosition - lastDistance) / Time.Delta / train.sMaxSpeed, -1, 1);
        Speed = float.Lerp(speed, Speed, MathF.Exp(-Time.Delta / SmoothingSeconds));
        lastDistance = train.sSplinePosition;
    }
}
