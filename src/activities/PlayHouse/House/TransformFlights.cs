namespace Mobbi.PlayHouse;

/// <summary>Building blocks of the house's routines.</summary>
static class TransformFlights
{
    /// <summary>From where it is to a pose that may move meanwhile, in a bow so high.</summary>
    public static IEnumerator<Wait> FlyTo(Transform transform, Transform target, float seconds, float bow, Func<float, float>? ease = null,
        Action? onComplete = null)
    {
        var from = transform.Position;
        var rotation = transform.Rotation;
        yield return Wait.Over(seconds, progress =>
        {
            float way = ease?.Invoke(progress) ?? progress;
            transform.SetPose(Vector3.Lerp(from, target.Position, way).Add(y: bow * Curves.Arc(progress, 0, 1)),
                Blend.Lerp(rotation, target.Rotation, way));
        }, onComplete: onComplete);
    }
}
