namespace Mobbi.UnderTheSea;

/// <summary>
/// Farewell of a goldfish at the end of a dive. The fish leaps out of the water next to the pier, swims off-screen and disappears.
/// </summary>
sealed class GoldFishFarewell(GoldFish fish)
{
    /// <summary>Speed at which the fish swims to the spot where it leaps, in units per second.</summary>
    const float Speed = 10;

    /// <summary>
    /// Horizontal distance between the docked submarine and the goldfish's leap, in units. Directly in front of the submarine, the goldfish
    /// would be hard to see, because both have the same colour.
    /// </summary>
    const float BowOffset = 3.6f;

    /// <summary>Depth at which the fish starts its vertical ascent, in units.</summary>
    const float AscentDepth = 10;

    const float LeapHeight = 2;

    Transform Transform => fish.Transform;

    public IEnumerator<Wait> Play(float delay)
    {
        yield return Wait.Seconds(delay);
        FishScarer.Instance.UnregisterFish(fish);
        fish.Rigidbody2D.IsDynamic = false;
        var surfacePoint = SubmarineController.Instance.dockingRef.Position.Add(x: BowOffset) with { Z = Transform.Position.Z };
        yield return SwimStraightTo(surfacePoint.Add(y: -AscentDepth), durationFactor: 2);
        yield return SwimStraightTo(surfacePoint, durationFactor: 1);
        yield return MoveTo(surfacePoint.Add(y: LeapHeight), seconds: 1, Easing.Quadratic.Out,
            static progress => Blend.Slerp(Vector3.UnitY, Vector3.UnitX, progress));
        yield return MoveTo(surfacePoint, seconds: 1, Easing.Quadratic.In,
            static progress => Blend.Slerp(Vector3.UnitX, -Vector3.UnitY, progress));
        yield return SwimAway(surfacePoint);
        fish.Object.Destroy();
    }

    Wait SwimStraightTo(Vector3 target, float durationFactor)
    {
        var offset = target - Transform.Position;
        return MoveTo(target, durationFactor * offset.Length() / Speed, Easing.Linear, _ => offset.Normalized() * Speed);
    }

    Wait MoveTo(Vector3 target, float seconds, Func<float, float> ease, Func<float, Vector3> getVelocity)
    {
        var start = Transform.Position;
        return fish.Over(seconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, ease(progress));
            fish.ScriptedVelocity = getVelocity(progress);
        });
    }

    /// <summary>Makes the fish dive and accelerate to the right until it is off-screen.</summary>
    Wait SwimAway(Vector3 surfacePoint)
    {
        const float Distance = 10;
        const float SwimmingHeight = -2;
        const float VisibleSpeed = 5;
        return fish.Over(1, progress =>
        {
            float levelling = Easing.Cubic.Out(progress);
            float height = float.Lerp(surfacePoint.Y, SwimmingHeight, levelling);
            Transform.Position = surfacePoint.Add(x: Distance * Easing.Quadratic.In(progress)) with { Y = height };
            fish.ScriptedVelocity = VisibleSpeed * Blend.Slerp(-Vector3.UnitY, Vector3.UnitX, levelling);
        });
    }
}
