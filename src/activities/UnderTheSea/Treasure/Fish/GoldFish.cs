namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for a goldfish from a treasure chest. It follows the submarine. At the end of the dive, it leaps out of the water next to the
/// pier and swims away.
/// </summary>
public sealed class GoldFish : UnderwaterFish
{
    const float Speed = 10;

    /// <summary>
    /// Horizontal distance between the docked submarine and the position at which the goldfish leaps, in units. In front of the submarine,
    /// the goldfish would be hard to see, because both have the same colour.
    /// </summary>
    const float BowOffset = 3.6f;

    /// <summary>Velocity of the fish while a coroutine moves it, or null while it moves by physics.</summary>
    Vector3? scriptedVelocity;

    bool isAutoSwimming;

    protected override Vector3 Velocity => scriptedVelocity ?? base.Velocity;

    /// <summary>Makes the fish follow the submarine, driven by physics forces.</summary>
    public void AutoSwim()
    {
        BeginSwimming();
        Rigidbody2D.IsDynamic = true;
        isAutoSwimming = true;
    }

    /// <summary>Makes the fish leap out of the water next to the pier, swim away and disappear.</summary>
    /// <param name="delay">Delay before the fish starts, in seconds.</param>
    public void Surface(float delay) => RunCoroutine(SurfaceCoroutine(delay));

    /// <summary>Does nothing, because the fish only begins to swim when it has left the treasure chest.</summary>
    protected override void OnStarted() { }

    protected override void OnUpdate()
    {
        if (isAutoSwimming) base.OnUpdate();
    }

    Wait MoveTo(Vector3 target, float seconds, Func<float, float> ease, Func<float, Vector3> getVelocity)
    {
        var start = Transform.Position;
        return Over(seconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, ease(progress));
            scriptedVelocity = getVelocity(progress);
        });
    }

    Wait SwimStraightTo(Vector3 target, float durationFactor)
    {
        var offset = target - Transform.Position;
        return MoveTo(target, durationFactor * offset.Length() / Speed, Easing.Linear, _ => offset.Normalized() * Speed);
    }

    IEnumerator<Wait> SurfaceCoroutine(float delay)
    {
        yield return Wait.Seconds(delay);
        FishScarer.Instance.UnregisterFish(this);
        Rigidbody2D.IsDynamic = false;
        var surfacePoint = SubmarineController.Instance.dockingRef.Position.Add(x: BowOffset) with { Z = Transform.Position.Z };
        yield return SwimStraightTo(surfacePoint.Add(y: -10), durationFactor: 2);
        yield return SwimStraightTo(surfacePoint, durationFactor: 1);
        yield return MoveTo(surfacePoint.Add(y: 2), seconds: 1, Easing.Quadratic.Out,
            static progress => Blend.Slerp(Vector3.UnitY, Vector3.UnitX, progress));
        yield return MoveTo(surfacePoint, seconds: 1, Easing.Quadratic.In,
            static progress => Blend.Slerp(Vector3.UnitX, -Vector3.UnitY, progress));
        yield return SwimAway(surfacePoint);
        Object.Destroy();
    }

    Wait SwimAway(Vector3 surfacePoint) => Over(1, progress =>
    {
        float levelling = Easing.Cubic.Out(progress);
        float height = float.Lerp(surfacePoint.Y, -2, levelling);
        Transform.Position = surfacePoint.Add(x: 10 * Easing.Quadratic.In(progress)) with { Y = height };
        scriptedVelocity = 5 * Blend.Slerp(-Vector3.UnitY, Vector3.UnitX, levelling);
    });
}
