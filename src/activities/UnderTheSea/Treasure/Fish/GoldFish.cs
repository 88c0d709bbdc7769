namespace Mobbi.UnderTheSea;

/// <summary>The fish out of a chest. It follows the submarine, and at the end of the dive leaps beside the pier and swims off.</summary>
public sealed class GoldFish : UnderwaterFish
{
    // It leaps so far beside the berth: before the submarine, which is as golden, nobody would see it.
    const float Speed = 10;
    const float BowOffset = 3.6f;

    Vector3? leadVelocity;
    bool isAutoSwimming;

    protected override Vector3 Velocity => leadVelocity ?? base.Velocity;

    public void AutoSwim()
    {
        base.OnStarted();
        Rigidbody2D.IsDynamic = true;
        isAutoSwimming = true;
    }

    public void Surface(float delay) => Run(SurfaceCoroutine(delay));

    protected override void OnStarted() { }

    protected override void OnUpdate()
    {
        if (isAutoSwimming) base.OnUpdate();
    }

    Wait Leg(Vector3 target, float seconds, Func<float, float> ease, Func<float, Vector3> velocity)
    {
        var start = Transform.Position;
        return Over(seconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, ease(progress));
            leadVelocity = velocity(progress);
        });
    }

    Wait SwimStraightTo(Vector3 target, float slower)
    {
        var offset = target - Transform.Position;
        return Leg(target, slower * offset.Length() / Speed, Easing.Linear, _ => offset.Normalized() * Speed);
    }

    IEnumerator<Wait> SurfaceCoroutine(float delay)
    {
        yield return Wait.Seconds(delay);
        FishScarer.Instance.UnregisterFish(this);
        Rigidbody2D.IsDynamic = false;
        var water = SubmarineController.Instance.dockingRef.Position.Add(x: BowOffset) with { Z = Transform.Position.Z };
        yield return SwimStraightTo(water.Add(y: -10), slower: 2);
        yield return SwimStraightTo(water, slower: 1);
        yield return Leg(water.Add(y: 2), 1, Easing.Quadratic.Out, static progress => Blend.Slerp(Vector3.UnitY, Vector3.UnitX, progress));
        yield return Leg(water, 1, Easing.Quadratic.In, static progress => Blend.Slerp(Vector3.UnitX, -Vector3.UnitY, progress));
        yield return Over(1, progress =>
        {
            float levelled = Easing.Cubic.Out(progress);
            Transform.Position = water.Add(x: 10 * Easing.Quadratic.In(progress)) with { Y = float.Lerp(water.Y, -2, levelled) };
            leadVelocity = 5 * Blend.Slerp(-Vector3.UnitY, Vector3.UnitX, levelled);
        });
        Object.Destroy();
    }
}
