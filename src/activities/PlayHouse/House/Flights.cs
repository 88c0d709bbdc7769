namespace Mobbi.PlayHouse;

/// <summary>Building blocks of the house's routines.</summary>
static class Flights
{
    /// <summary>From where it is to a pose that may move meanwhile, in a bow so high.</summary>
    public static IEnumerator<Wait> To(Transform thing, Transform target, float seconds, float bow, Func<float, float>? ease = null,
        Action? then = null)
    {
        var (from, turned) = (thing.Position, thing.Rotation);
        yield return Wait.Over(seconds, share =>
        {
            float way = ease?.Invoke(share) ?? share;
            thing.SetPose(Vector3.Lerp(from, target.Position, way).Add(y: bow * Curves.Arc(share, 0, 1)),
                Blend.Lerp(turned, target.Rotation, way));
        }, done: then);
    }
}
