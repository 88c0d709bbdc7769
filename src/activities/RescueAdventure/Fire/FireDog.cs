namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the dog of the fire brigade. If the player taps it near the hydrant, it pees on the hydrant. After too many hits by water,
/// it runs away.
/// </summary>
public sealed class FireDog : Dog
{
    /// <summary>Maximum distance from the hydrant at which a tap makes the dog pee, in units.</summary>
    const float HydrantDistance = 2;

    /// <summary>Distance from its home position within which the dog counts as having returned, in units.</summary>
    const float HomeDistance = .1f;

    public Transform hydrantTransform = null!;

    /// <summary>Home position of the dog, beside the hydrant.</summary>
    public Transform besideHydrant = null!;

    /// <summary>Minimum distance of the dragged dog from the hydrant, in units.</summary>
    public float minDistanceFromHydrant = 1.8f;

    public SoundClip peeingClip = null!;

    /// <summary>Object pool for the puddles that the dog leaves at the hydrant.</summary>
    public Puddles puddles = null!;

    /// <summary>Whether the dog is standing still, sitting or peeing.</summary>
    public bool IsResting => animator.IsInState("Idle") || animator.IsInState("Pee") || animator.IsInState("Sit");

    /// <summary>Side of the hydrant on which the dog's home position is: 1 for the right side, -1 for the left side.</summary>
    float HydrantSide => besideHydrant.Position.X >= hydrantTransform.Position.X ? 1 : -1;

    public bool IsCloseToHydrant() =>
        SnapPeg is null && Vector3.Distance(Transform.Position, hydrantTransform.Position) < HydrantDistance;

    /// <summary>Makes the dog flinch. Called when the door of the fire station hits it.</summary>
    public void FlinchFromDoor() => animator.SetTrigger("DoorHit");

    public override void OnTap(PointerEvent eventData)
    {
        StopBehaviour();
        if (IsCloseToHydrant()) Restart(ref behaviour, PeeOnHydrant());
        // Makes the dog run back if it has been stopped off the screen.
        else if (!Camera.GetCameraOf(this).IsInView(Transform.Position)) RunBack();
        else base.OnTap(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (IsClumsyTap(eventData)) OnTap(eventData);
    }

    public override void RunAway(Transform awayFromTransform)
    {
        base.RunAway(awayFromTransform);
        Restart(ref behaviour, RunAwayAndBack(awayFromTransform));
        FireGameController.Instance.ActorRunningAway(this);
    }

    public override void RunBack()
    {
        base.RunBack();
        Restart(ref behaviour, RunToHydrant());
    }

    protected override void OnLateUpdate()
    {
        KeepOffHydrant();
        base.OnLateUpdate();
    }

    // Keeps the dragged dog in front of the hydrant, at the minimum distance.
    void KeepOffHydrant()
    {
        Vector3 position = Transform.Position;
        Vector3 hydrant = hydrantTransform.Position;
        if (!isDragged || (position - hydrant).With(y: 0).Length() >= minDistanceFromHydrant) return;
        float sideOffset = position.X - hydrant.X;
        float depthOffset = MathF.Sqrt(minDistanceFromHydrant * minDistanceFromHydrant - sideOffset * sideOffset);
        Transform.Position = position with { Z = hydrant.Z - depthOffset };
    }

    IEnumerator<Wait> RunAwayAndBack(Transform water)
    {
        yield return Wait.For(escape.RunAwayFrom(water));
        yield return Wait.For(RunToHydrant());
    }

    IEnumerator<Wait> RunToHydrant()
    {
        yield return Wait.For(escape.RunBackTo(besideHydrant, HomeDistance));
        PlayOnce(GameRandom.Happens(.5f) ? moanClip : barkClip);
        TurnToCamera();
    }

    IEnumerator<Wait> PeeOnHydrant()
    {
        float side = HydrantSide;
        float size = Transform.LocalScale.Y;
        var approach = new HydrantApproach(this, side, zPos);
        Stand();
        try
        {
            ObjectOfInterest = hydrantTransform;
            yield return Wait.For(approach.Walk());
            yield return Wait.For(approach.Turn());
            ObjectOfInterest = null;
            // Mirrors the dog, so that it always lifts the leg next to the hydrant.
            Transform.LocalScale = new(side * size, size, size);
            yield return Wait.For(Pee(side));
            while (!IsIdle()) yield return Wait.NextFrame;
        }
        finally
        {
            CurrentWalkSpeed = 0;
            ObjectOfInterest = null;
            LookAround();
            Transform.LocalScale = new(size);
        }
    }

    IEnumerator<Wait> Pee(float side)
    {
        const int PuddleCount = 9;
        animator.SetTrigger("Pee");
        PlayOnce(peeingClip);
        yield return Wait.Seconds(.6f);
        for (int i = 0; i < PuddleCount; i++)
        {
            AddPuddle(side);
            yield return Wait.Seconds(.1f);
        }
    }

    void AddPuddle(float side)
    {
        var position = Transform.Position + Transform.Right * (side * .5f);
        puddles.AddPuddle((position + GameRandom.PointInSphere() * .2f) with { Y = floorLevel });
    }
}
