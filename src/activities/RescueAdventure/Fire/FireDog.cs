namespace Mobbi.RescueAdventure;

/// <summary>The dog of the brigade. A tap near the hydrant gives it an idea, and much water makes it run.</summary>
public sealed class FireDog : Dog
{
    /// <summary>Within this distance of the hydrant it has that idea.</summary>
    const float HydrantDistance = 2;

    /// <summary>Within this distance of its place it has run back.</summary>
    const float HomeDistance = .1f;

    public Transform hydrantTransform = null!;

    /// <summary>Its place, on the side of the hydrant on which it stays in the picture.</summary>
    public Transform besideHydrant = null!;

    /// <summary>A finger brings it no nearer, and it needs a little less than that.</summary>
    public float minDistanceFromHydrant = 1.8f;

    public SoundClip peeingClip = null!;

    public Puddles puddles = null!;

    float Side => besideHydrant.Position.X >= hydrantTransform.Position.X ? 1 : -1;

    public bool IsCloseToHydrant() =>
        SnapPeg is null && Vector3.Distance(Transform.Position, hydrantTransform.Position) < HydrantDistance;

    public override void OnTap(PointerEvent eventData)
    {
        StopBehaviour();
        if (IsCloseToHydrant()) Restart(ref behaviour, PeeOnHydrant());
        // Held up on its way out of the picture, it would stay there.
        else if (!Camera.For(this).IsInView(Transform.Position)) RunBack();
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

    // Toward the viewer, and never behind it.
    protected override void OnLateUpdate()
    {
        Vector3 position = Transform.Position;
        Vector3 hydrant = hydrantTransform.Position;
        float sideOffset = position.X - hydrant.X;
        float max = minDistanceFromHydrant;
        if (isDragged && (position - hydrant).With(y: 0).Length() < max)
            Transform.Position = position with { Z = hydrant.Z - MathF.Sqrt(max * max - sideOffset * sideOffset) };
        base.OnLateUpdate();
    }

    IEnumerator<Wait> RunAwayAndBack(Transform water)
    {
        yield return Wait.For(escape.AwayFrom(water));
        yield return Wait.For(RunToHydrant());
    }

    IEnumerator<Wait> RunToHydrant()
    {
        yield return Wait.For(escape.BackTo(besideHydrant, HomeDistance));
        PlayOnce(Chance.Happens(.5f) ? moanClip : barkClip);
        TurnToCamera();
    }

    IEnumerator<Wait> PeeOnHydrant()
    {
        const float Aside = 20;
        float side = Side;
        float size = Transform.LocalScale.Y;
        float turnSpeed = 0;
        float speed = CurrentWalkSpeed;
        var hydrant = hydrantTransform.Position;
        var position = new Vector3(hydrant.X + side * minDistanceFromHydrant * .8f, floorLevel, zPos);
        Stand();
        try
        {
            ObjectOfInterest = hydrantTransform;
            while (MathF.Abs(Transform.Position.X - hydrant.X) < minDistanceFromHydrant)
            {
                Walk(new(side, 0, 0));
                yield return Wait.Frame;
            }
            while (Vector3.DistanceSquared(Transform.Position, position) > .05f)
            {
                Walk(position - Transform.Position);
                yield return Wait.Frame;
            }
            var targetRotation = Angle.LookRotation(Vector3.Transform(-Vector3.UnitZ, Angle.Euler(0, -side * Aside, 0)));
            CurrentWalkSpeed = walkMaxSpeed;
            while (Angle.Between(Transform.Forward, Vector3.Transform(Vector3.UnitZ, targetRotation)) > 5)
            {
                Turn(targetRotation);
                yield return Wait.Frame;
            }
            CurrentWalkSpeed = 0;
            ObjectOfInterest = null;
            // The leg that it lifts is the one at the hydrant.
            Transform.LocalScale = new(side * size, size, size);
            animator.SetTrigger("Pee");
            PlayOnce(peeingClip);
            yield return Wait.Seconds(.6f);
            for (int i = 0; i < 9; i++)
            {
                var under = Transform.Position + Transform.Right * (side * .5f);
                puddles.Add((under + Chance.InSphere() * .2f) with { Y = floorLevel });
                yield return Wait.Seconds(.1f);
            }
            while (!IsIdle()) yield return Wait.Frame;
        }
        finally
        {
            CurrentWalkSpeed = 0;
            ObjectOfInterest = null;
            LookAround();
            Transform.LocalScale = new(size);
        }

        void Walk(Vector3 direction)
        {
            Turn(Angle.LookRotation(direction.With(y: 0)));
            speed = Math.Clamp(speed + acceleration * Time.Delta, 0, walkMaxSpeed);
            CurrentWalkSpeed = speed;
            Transform.Position += Transform.Forward * (speed * Time.Delta);
        }

        void Turn(Quaternion targetRotation) =>
            Transform.Rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, targetRotation, ref turnSpeed, .2f);
    }
}
