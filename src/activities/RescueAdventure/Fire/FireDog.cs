namespace Mobbi.RescueAdventure;

/// <summary>Dog of the fire brigade. Tapping it near the hydrant makes it pee there. Too much water makes it run away.</summary>
public sealed class FireDog : Dog
{
    /// <summary>Maximum distance from the hydrant for a tap to make the dog pee, in units.</summary>
    const float HydrantDistance = 2;

    /// <summary>Arrival distance for the dog's return to its home position, in units.</summary>
    const float HomeDistance = .1f;

    public Transform hydrantTransform = null!;

    /// <summary>Home position of the dog beside the hydrant.</summary>
    public Transform besideHydrant = null!;

    /// <summary>Minimum distance between the dragged dog and the hydrant, in units.</summary>
    public float minDistanceFromHydrant = 1.8f;

    public SoundClip peeingClip = null!;

    /// <summary>Pool for the puddles that the dog leaves at the hydrant.</summary>
    public Puddles puddles = null!;

    /// <summary>Whether the dog is standing still, sitting or peeing.</summary>
    public bool IsResting => animator.IsInState("Idle") || animator.IsInState("Pee") || animator.IsInState("Sit");

    /// <summary>Side of the hydrant where the dog's home position is: 1 for right, -1 for left.</summary>
    float HydrantSide => besideHydrant.Position.X >= hydrantTransform.Position.X ? 1 : -1;

    public bool IsCloseToHydrant() =>
        SnapPeg is null && Vector3.Distance(Transform.Position, hydrantTransform.Position) < HydrantDistance;

    /// <summary>Plays the dog's flinch animation. Called when the door of the fire station hits the dog.</summary>
    public void FlinchFromDoor() => animator.SetTrigger("DoorHit");

    public override void OnTap(PointerEvent eventData)
    {
        StopBehaviour();
        if (IsCloseToHydrant()) Restart(ref behaviour, PeeOnHydrant());
        // Makes the dog run back if it has been stopped off the screen.
        else if (!Camera.GetCameraOf(this).IsInView(Transform.Position)) RunBack();
        else base.OnTap(eventData);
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
