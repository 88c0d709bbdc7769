namespace Mobbi.ConstructionSite;

/// <summary>Movement of the worker who clears away a fallen tower. He walks, and jumps from brick to brick.</summary>
sealed class DebrisRoute(HammerGuy worker)
{
    /// <summary>Maximum distance at which the worker can jump onto a brick, in units.</summary>
    const float HopReach = 3;

    /// <summary>
    /// Maximum time that the worker walks before he jumps onto the brick from any distance, in seconds. His path may be blocked.
    /// </summary>
    const float MaxWalkSeconds = 2;

    /// <summary>Minimum distance between the worker's jump and the centre of the crane, in units.</summary>
    const float CraneDistance = 1.6f;

    const float HopTime = .5f;

    /// <summary>Downward acceleration of the worker when he jumps off a brick, in units per second squared.</summary>
    const float FallAcceleration = 20;

    Transform Transform => worker.Transform;

    /// <summary>
    /// Returns whether a brick is too far away to jump onto, or behind the crane. Returns false if the brick has been destroyed.
    /// </summary>
    public bool IsOutOfReach(TowerBrick brick) =>
        brick.IsAlive && (!worker.IsNear(brick.Transform.Position, HopReach) || IsBehindCrane(brick.Transform.Position));

    /// <summary>Returns whether a jump from the worker to a position would lead through the crane.</summary>
    bool IsBehindCrane(Vector3 position)
    {
        var jump = (position - Transform.Position).With(y: 0);
        var toCrane = (KeepOnWreckingActivityController.Instance.wreckingCrane.Transform.Position - Transform.Position).With(y: 0);
        float progress = Vector3.Dot(toCrane, jump) / jump.LengthSquared();
        return progress is > 0 and < 1 && (toCrane - progress * jump).Length() < CraneDistance;
    }

    /// <summary>Coroutine that makes the worker jump down to the ground.</summary>
    public IEnumerator<Wait> JumpDown()
    {
        if (Transform.Position.Y > worker.floorLevel + .1f) worker.animator.SetTrigger("Jump");
        for (float speed = 0; Transform.Position.Y > worker.floorLevel; speed += FallAcceleration * Time.Delta)
        {
            Transform.Position = Transform.Position.Add(y: -speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        Transform.Position = Transform.Position with { Y = worker.floorLevel };
    }

    /// <summary>Coroutine that makes the worker walk towards a brick until he can jump onto it.</summary>
    public IEnumerator<Wait> Approach(TowerBrick brick)
    {
        yield return Wait.For(JumpDown());
        for (float time = 0; time < MaxWalkSeconds && IsOutOfReach(brick); time += Time.Delta)
        {
            WalkToward(brick);
            yield return Wait.NextFrame;
            if (worker.Walker.HasArrived) break;
        }
    }

    void WalkToward(TowerBrick brick)
    {
        var destination = WalkArea.FindFor(worker.Object.Scene)?.FindNearestFree(brick.Transform.Position) ?? Transform.Position;
        worker.SetWalkDestination(destination, 2 * worker.walkMaxSpeed);
    }

    /// <summary>Coroutine that makes the worker jump onto a brick, which may still be moving.</summary>
    public IEnumerator<Wait> HopOnto(TowerBrick brick)
    {
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        worker.animator.SetTrigger("Jump");
        yield return worker.Over(HopTime, progress =>
        {
            var bounds = brick.modelRenderer.Bounds;
            var top = bounds.Centre with { Y = bounds.Max.Y };
            var position = Vector3.Lerp(startPosition, top, progress).Add(y: .5f * Curves.Arc(progress, 0, 1));
            var endRotation = Angle.LookRotation((top - startPosition).With(y: 0));
            Transform.SetPose(position, Blend.Lerp(startRotation, endRotation, Easing.Quadratic.Out(progress)));
        }, asLongAs: () => brick.IsAlive);
    }
}
