namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for the worker who clears away the bricks of a fallen tower. He jumps from brick to brick and drills each one away, together
/// with the bricks that are still connected to it.
/// </summary>
public sealed class HammerGuy : SiteWorker
{
    /// <summary>Maximum distance from which the worker jumps onto a brick, in units.</summary>
    const float HopReach = 3;

    /// <summary>Time after which the worker jumps onto the brick from any distance, in seconds, because his path may be blocked.</summary>
    const float MaxWalkSeconds = 2;

    const float HopTime = .5f;

    /// <summary>Acceleration with which the worker jumps down from a brick, in units per second squared.</summary>
    const float FallAcceleration = 20;

    public SoundSource drillLoopSource = null!;
    public ParticleSystem dustParticles = null!;

    readonly BrickDrill drill;
    Vector3 initPos;

    public HammerGuy() => drill = new(this);

    static KeepOnWreckingActivityController Controller => KeepOnWreckingActivityController.Instance;

    protected override void OnStarted()
    {
        base.OnStarted();
        initPos = Transform.Position;
    }

    /// <summary>
    /// Makes the worker drill away the brick of the fallen tower that is nearest to a position. If no bricks are left, he returns to his
    /// place.
    /// </summary>
    public void SmashClosestDebris(Vector3 refPos)
    {
        // A dragged worker continues when the player releases him.
        if (isDragged) return;
        var brick = Controller.WreckedBricksList.FindNextToClear(refPos);
        StartTask(task => brick is null ? ReturnToSafetyCoroutine(task) : SmashBrickCoroutine(task, brick));
    }

    IEnumerator<Wait> ReturnToSafetyCoroutine(CharacterTask task)
    {
        yield return task.WaitUntilReady();
        yield return Wait.For(JumpDown());
        yield return Wait.For(WalkTo(initPos, 2 * walkMaxSpeed, within: .2f));
        TurnToCamera();
    }

    IEnumerator<Wait> JumpDown()
    {
        if (Transform.Position.Y > floorLevel + .1f) animator.SetTrigger("Jump");
        for (float speed = 0; Transform.Position.Y > floorLevel; speed += FallAcceleration * Time.Delta)
        {
            Transform.Position = Transform.Position.Add(y: -speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        Transform.Position = Transform.Position with { Y = floorLevel };
    }

    IEnumerator<Wait> SmashBrickCoroutine(CharacterTask task, TowerBrick brick)
    {
        yield return task.WaitUntilReady();
        if (IsOutOfReach(brick)) yield return Wait.For(Approach(brick));
        if (!brick.IsAlive)
        {
            SmashClosestDebris(Controller.wreckTower.Transform.Position);
            yield break;
        }

        LeaveGround();
        var cluster = Controller.WreckedBricksList.FindConnected(brick);
        foreach (var part in cluster) part.rigidBody.FrozenAxes = Axes.MoveX | Axes.MoveZ;

        yield return Wait.For(HopOnto(brick));
        yield return Wait.For(drill.Run(task));
        foreach (var part in cluster.Where(static part => part.IsAlive)) CrumbleBrick(part);
        yield return Wait.NextFrame;
        SmashClosestDebris(Transform.Position);
    }

    bool IsOutOfReach(TowerBrick brick) => brick.IsAlive && !IsNear(brick.Transform.Position, HopReach);

    IEnumerator<Wait> Approach(TowerBrick brick)
    {
        yield return Wait.For(JumpDown());
        for (float time = 0; time < MaxWalkSeconds && IsOutOfReach(brick); time += Time.Delta)
        {
            WalkTowardBrick(brick);
            yield return Wait.NextFrame;
            if (RequiredWalker.HasArrived) break;
        }
    }

    void WalkTowardBrick(TowerBrick brick)
    {
        var destination = WalkArea.FindFor(Object.Scene)?.FindNearestFree(brick.Transform.Position) ?? Transform.Position;
        SetWalkDestination(destination, 2 * walkMaxSpeed);
    }

    IEnumerator<Wait> HopOnto(TowerBrick brick)
    {
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        animator.SetTrigger("Jump");
        yield return Over(HopTime, progress =>
        {
            // Follows the brick, which may still be moving.
            var bounds = brick.modelRenderer.Bounds;
            var top = bounds.Centre with { Y = bounds.Max.Y };
            var position = Vector3.Lerp(startPosition, top, progress).Add(y: .5f * Curves.Arc(progress, 0, 1));
            var endRotation = Angle.LookRotation((top - startPosition).With(y: 0));
            Transform.SetPose(position, Blend.Lerp(startRotation, endRotation, Easing.Quadratic.Out(progress)));
        }, asLongAs: () => brick.IsAlive);
    }

    static void CrumbleBrick(TowerBrick brick)
    {
        Controller.dustParticles.Transform.Position = brick.modelRenderer.Bounds.Centre;
        Controller.dustParticles.Emit(4);
        brick.Clear();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!isInAir) SmashClosestDebris(Transform.Position);
    }

    public override void Land() => SmashClosestDebris(Transform.Position);

    public override void OnTap(PointerEvent eventData)
    {
        if (!isInAir) WaveAt(Camera.GetCameraOf(this).Transform);
    }
}
