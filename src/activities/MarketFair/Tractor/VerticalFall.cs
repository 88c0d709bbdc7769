namespace Mobbi.MarketFair;

/// <summary>Accelerated fall of a vegetable or a slice from the sky, straight down to the ground.</summary>
sealed class VerticalFall(Component component)
{
    const float Seconds = 1;

    Coroutine? falling;

    /// <summary>Starts the fall, and cancels the previous one.</summary>
    /// <param name="ground">Height at which the object lands.</param>
    /// <param name="onLanded">Called when the object has landed, but not if the fall was stopped.</param>
    public void Start(Vector3 start, float ground, Action onLanded)
    {
        component.Over(ref falling, Seconds, SetProgress, onComplete: onLanded);

        void SetProgress(float t) => component.Transform.Position = start with { Y = float.Lerp(start.Y, ground, t * t) };
    }

    public void Stop() => falling?.Stop();
}
