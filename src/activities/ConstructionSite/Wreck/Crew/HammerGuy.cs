namespace Mobbi.ConstructionSite;

/// <summary>
/// Worker who clears away the bricks of a fallen tower. He jumps from brick to brick and drills each one away, along with the bricks still
/// connected to it.
/// </summary>
public sealed class HammerGuy : SiteWorker
{
    public SoundSource drillLoopSource = null!;
    public ParticleSystem dustParticles = null!;

    readonly BrickDrill drill;
    readonly DebrisRoute route;
    Vector3 initPos;

    public HammerGuy()
    {
        drill = new(this);
        route = new(this);
    }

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
        yield return Wait.For(route.JumpDown());
        yield return Wait.For(WalkTo(initPos, 2 * walkMaxSpeed, within: .2f));
        TurnToCamera();
    }

    IEnumerator<Wait> SmashBrickCoroutine(CharacterTask task, TowerBrick brick)
    {
        yield return task.WaitUntilReady();
        if (route.IsOutOfReach(brick)) yield return Wait.For(route.Approach(brick));
        if (!brick.IsAlive)
        {
            SmashClosestDebris(Controller.wreckTower.Transform.Position);
            yield break;
        }

        LeaveGround();
        var cluster = Controller.WreckedBricksList.FindConnected(brick);
        foreach (var part in cluster) part.rigidBody.FrozenAxes = Axes.MoveX | Axes.MoveZ;

        yield return Wait.For(route.HopOnto(brick));
        yield return Wait.For(drill.Run(task));
        foreach (var part in cluster.Where(static part => part.IsAlive)) CrumbleBrick(part);
        yield return Wait.NextFrame;
        SmashClosestDebris(Transform.Position);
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
