namespace Mobbi.ConstructionSite;

/// <summary>Jumps from one piece of wreckage to the next and drills it away, with all that is still joined to it.</summary>
public sealed class HammerGuy : SiteWorker
{
    /// <summary>From so far he jumps onto a brick.</summary>
    const float HopReach = 3;

    /// <summary>Seconds after which he jumps from wherever he is: the way may be blocked.</summary>
    const float MaxWalkSeconds = 2;

    const float HopTime = .5f;
    const float DrillTime = .5f;

    public SoundSource drillLoopSource = null!;
    public ParticleSystem dustParticles = null!;

    Vector3 initPos;
    Tweener? drillFade;

    static KeepOnWreckingActivityController Site => KeepOnWreckingActivityController.Instance;

    /// <summary>A brick, and all that unbroken joints lead to from it.</summary>
    public static HashSet<TowerBrick> ClusterOf(TowerBrick towerBrick, List<TowerBrick> allBricks)
    {
        HashSet<TowerBrick> cluster = [];
        AddConnectedBricksToList(towerBrick);
        return cluster;

        void AddConnectedBricksToList(TowerBrick brick)
        {
            if (!cluster.Add(brick)) return;
            foreach (var joint in brick.Object.GetAll<FixedJoint>())
                if (joint.IsEnabled && joint.ConnectedBody.OrNull()?.Get<TowerBrick>() is { } lower) AddConnectedBricksToList(lower);
            foreach (var upper in allBricks.FindAll(other => other.RestsOn(brick))) AddConnectedBricksToList(upper);
        }
    }

    public void SmashClosestDebris(Vector3 refPos)
    {
        // In a child's hand he waits: he looks for work when he is put down.
        if (isDragged) return;
        var debris = Site.WreckedBricksList;
        var top = debris.MinBy(brick => Vector3.DistanceSquared(brick.Transform.Position, refPos));
        while (top is not null && debris.Find(brick => brick.RestsOn(top)) is { } above) top = above;
        Do(task => top is null ? ReturnToSafetyCoroutine(task) : SmashBrickCoroutine(task, top));
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!isInAir) SmashClosestDebris(Transform.Position);
    }

    public override void Land() => SmashClosestDebris(Transform.Position);

    public override void OnTap(PointerEvent eventData)
    {
        if (!isInAir) WaveAt(Camera.For(this).Transform);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        initPos = Transform.Position;
    }

    IEnumerator<Wait> JumpDown()
    {
        if (Transform.Position.Y > floorLevel + .1f) animator.SetTrigger("Jump");
        for (float speed = 0; Transform.Position.Y > floorLevel; speed += 20 * Time.Delta)
        {
            Transform.Position = Transform.Position.Add(y: -speed * Time.Delta);
            yield return Wait.Frame;
        }
        Transform.Position = Transform.Position with { Y = floorLevel };
    }

    IEnumerator<Wait> SmashBrickCoroutine(CharacterTask task, TowerBrick brick)
    {
        yield return task.Idle();
        if (brick.IsAlive && !IsNear(brick.Transform.Position, HopReach))
        {
            yield return Wait.For(JumpDown());
            for (float time = 0; time < MaxWalkSeconds && brick.IsAlive && !IsNear(brick.Transform.Position, HopReach); time += Time.Delta)
            {
                WalkToward(WalkArea.Of(Object.Scene)?.Nearest(brick.Transform.Position) ?? Transform.Position, 2 * walkMaxSpeed);
                yield return Wait.Frame;
                if (RequiredWalker.HasArrived) break;
            }
        }
        if (!brick.IsAlive)
        {
            SmashClosestDebris(Site.wreckTower.Transform.Position);
            yield break;
        }
        LeaveGround();
        var cluster = ClusterOf(brick, Site.WreckedBricksList);
        foreach (var part in cluster) part.rigidBody.FrozenAxes = Axes.MoveX | Axes.MoveZ;
        yield return Wait.For(HopOnto(brick));
        task.Reservations.Acquire(drillLoopSource, StopDrilling);
        yield return Wait.For(Drill());
        task.Reservations.Release(drillLoopSource);
        foreach (var part in cluster.Where(static part => part.IsAlive)) Crumble(part);
        yield return Wait.Frame;
        SmashClosestDebris(Transform.Position);
    }

    IEnumerator<Wait> HopOnto(TowerBrick brick)
    {
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        animator.SetTrigger("Jump");
        yield return Over(HopTime, progress =>
        {
            var bounds = brick.look.Bounds;
            var top = bounds.Centre with { Y = bounds.Max.Y };
            Transform.SetPose(Vector3.Lerp(start, top, progress).Add(y: .5f * Curves.Arc(progress, 0, 1)),
                Blend.Lerp(rotation, Angle.LookRotation((top - start).With(y: 0)), Easing.Quadratic.Out(progress)));
        }, asLongAs: () => brick.IsAlive);
    }

    IEnumerator<Wait> Drill()
    {
        drillFade?.Kill();
        drillLoopSource.Pitch = 1;
        drillLoopSource.Volume = 1;
        drillLoopSource.Play();
        animator.SetBool("isHammering", true);
        for (float time = 0; time < DrillTime - .01f; time += .1f)
        {
            dustParticles.Emit(2);
            yield return Wait.Seconds(.1f);
        }
    }

    void StopDrilling()
    {
        animator.SetBool("isHammering", false);
        drillFade = Tweening.Value(this, 1, 0, .25f, rest => drillLoopSource.Volume = drillLoopSource.Pitch = rest)
            .WhenDone(drillLoopSource.Pause);
    }

    static void Crumble(TowerBrick brick)
    {
        Site.dustParticles.Transform.Position = brick.look.Bounds.Centre;
        Site.dustParticles.Emit(4);
        brick.Clear();
    }

    IEnumerator<Wait> ReturnToSafetyCoroutine(CharacterTask task)
    {
        yield return task.Idle();
        yield return Wait.For(JumpDown());
        yield return Wait.For(WalkTo(initPos, 2 * walkMaxSpeed, within: .2f));
        TurnToCamera();
    }
}
