namespace Mobbi.PlayHouse;

/// <summary>Coroutines that move transforms along an arc.</summary>
static class TransformFlights
{
    /// <summary>
    /// Coroutine that moves a transform in an arc to a target's position and rotation. The target may move during the flight.
    /// </summary>
    /// <param name="arcHeight">Height of the arc, in units. Zero for a straight line.</param>
    public static IEnumerator<Wait> FlyTo(Transform transform, Transform target, float seconds, float arcHeight,
        Func<float, float>? ease = null, Action? onComplete = null)
    {
        var startPosition = transform.Position;
        var startRotation = transform.Rotation;
        yield return Wait.Over(seconds, progress =>
        {
            float t = ease?.Invoke(progress) ?? progress;
            var position = Vector3.Lerp(startPosition, target.Position, t).Add(y: arcHeight * Curves.Arc(progress, 0, 1));
            transform.SetPose(position, Blend.Lerp(startRotation, target.Rotation, t));
        }, onComplete: onComplete);
    }
}
