namespace Mobbi.MarketFair;

/// <summary>Accelerated vertical fall of a vegetable or a slice from the sky.</summary>
sealed class VerticalFall(Component component)
{
    const float Seconds = 1;

    Coroutine? falling;

    /// <summary>Starts a fall, and cancels any previous one.</summary>
    /// <param name="ground">Height where the object lands.</param>
    /// <param name="onLanded">Called on landing, but not if the fall is stopped.</param>
    public void Start(Vector3 start, float ground, Action onLanded)
    {
        component.Over(ref falling, Seconds, SetProgress, onComplete: onLanded);

        void SetProgress(float t) => component.Transform.Position = start with { Y = float.Lerp(start.Y, ground, t * t) };
    }

    public void Stop() => falling?.Stop();
}
