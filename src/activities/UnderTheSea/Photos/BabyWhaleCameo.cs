namespace Mobbi.UnderTheSea;

/// <summary>The calf. It darts off, lets off bubbles or leaps out of the water, and circles a diver who is let go beside it.</summary>
public sealed class BabyWhaleCameo : WhaleCameo
{
    public enum InteractionType { DartForward, Belch, Flip }

    const float rotSmoothTime = .45f;
    const float zPos = 1.13f;
    const float surfaceLevel = -.5f;
    const float ScareDistance = 3.5f;

    /// <summary>Above this height, a drag that rises faster than that much in a sample makes it leap.⧉2</summary>
    const float flipTriggerLevel = -2.75f;
    const float flipTriggerTolerance = .2f;

    public ParticleSystem[] pSystem = [];
    public ParticleSystem pSystemFart = null!;
    public Transform circleCentre = null!;
    public float dragAngleOffset = -5;
    public SoundClip befroreWaterJumpOut = SeaSounds.Book.Clip("rising");
    public SoundClip winkClip = Sound.Clip("baby_whale_call");
    public SoundClip waterJumpOut = Sound.Clip("splash_small");
    public SoundClip waterJumpIn = Sound.Clip("splash_big");
    public SoundClip whaleFart = Sound.Clip("fart_small");
    public SoundClip whaleCorkscrew = Sound.Clip("bubbles_long");

    public override SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.BabyWhale;

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zPos));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (IsFree) turnToken.Cancel();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsFree) return;
        Sea.Play(SeaSounds.Blub());
        // A tap chooses among the first three.
        DoInteraction((InteractionType)Chance.Range(0, 3));
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        SwimBackAfter(4.5f);
    }

    public void CircleDiver()
    {
        if (!IsFree || IsDragged) return;
        StopSwimming();
        turnToken.Cancel();
        ResetTimer();
        Run(Circle(Sea.snapHappyDiver.Transform));
    }

    public override void Exit(SnapHappySeaController.Direction direction)
    {
        isExiting = true;
        animator.SetTrigger("Corkscrew");
        Sea.Play(whaleCorkscrew);
        Swim(SwimToPosition(SnapHappySeaController.OffscreenPosition(Transform, direction, 10), 4, Destroy));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Transform.Rotation = SnapHappySeaController.FacingCentre(Transform);
        SwimToWaitingPosition(closerPoint: true, .4f);
    }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent eventData)
    {
        var run = drags.Next();
        var dragRotation = Transform.Rotation;
        var offset = Transform.Position - eventData.PointOnPlane(draggingPlane);
        var hand = new VelocityTracker(Transform.Position);
        var sampled = new DisplacementTracker(Transform.Position);
        IsDragged = true;
        while (run.IsNewest && IsHeldBy(eventData))
        {
            ResetTimer();
            var position = eventData.PointOnPlane(draggingPlane) + offset;
            hand.Update(position);
            if (MathF.Abs(hand.Velocity.X) > FastDrag || MathF.Abs(hand.Velocity.Y) > FastDrag)
                dragRotation = Swimming.SideViewRotation(hand.Velocity.X >= 0 ? 1 : -1,
                    Swimming.Pitch(position - Transform.Position) + dragAngleOffset);
            Transform.Steer(dragRotation, ref snapRotVelocityDrag, snapSmoothTimeDrag);
            Transform.Position = position with { Y = Math.Clamp(position.Y, floorLevel, surfaceLevel) };
            sampled.Follow(Transform.Position);
            if (Transform.Position.Y > flipTriggerLevel && sampled.Displacement.Y > flipTriggerTolerance)
            {
                DoInteraction(InteractionType.Flip);
                break;
            }
            yield return Wait.Frame;
        }
        if (run.IsNewest) DragEnd(eventData);
    }

    protected override IEnumerator<Wait> SwimToPosition(Vector3 target, float duration, Action? thenWhat)
    {
        var start = Transform.Position;
        var heading = Transform.Heading(target - Transform.Position);
        yield return Over(duration, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress);
            Transform.Steer(heading, ref rotVelocity, rotSmoothTime);
        });
        if (Transform.DistanceTo(Sea.snapHappyDiver.Transform) < ScareDistance) Sea.snapHappyDiver.SwimAway();
        animator.SetTrigger("Chuckle");
        TurnTo();
        thenWhat?.Invoke();
    }

    public void DoInteraction(InteractionType type)
    {
        ResetTimer();
        switch (type)
        {
            case InteractionType.DartForward:
                Sea.Play(whaleCorkscrew);
                EyesClosed(2.2f);
                SwimToWaitingPosition(closerPoint: false, .3f);
                Run(TapInteractionCoroutine("Corkscrew", 3.6f));
                break;
            case InteractionType.Belch:
                PlayAfter(.5f, whaleFart);
                CallAfter(.5f, () => EyesClosed(.55f));
                pSystemFart.Play();
                Run(TapInteractionCoroutine("Belch", 1));
                break;
            case InteractionType.Flip:
                StopSwimming();
                Run(FlipSequence());
                break;
        }
    }

    void EyeWink(float seconds)
    {
        animator.SetTrigger("Wink");
        EyesClosed(seconds);
        Sea.Play(winkClip);
    }

    void ParticleChange(float amount)
    {
        foreach (var trail in pSystem) trail.RateOverDistance = amount;
    }

    IEnumerator<Wait> TapInteractionCoroutine(string trigger, float seconds)
    {
        animator.SetTrigger(trigger);
        isPerformingInteraction = true;
        yield return Wait.Seconds(seconds);
        ResetTimer();
        isPerformingInteraction = false;
    }

    IEnumerator<Wait> FlipSequence()
    {
        isPerformingInteraction = true;
        var above = Transform.Position with { Y = surfaceLevel };
        var noseUp = Swimming.SideViewRotation(Transform.Side(), -90);
        float depth = surfaceLevel - Transform.Position.Y;
        float side = -Transform.Side();
        ParticleChange(2);
        Sea.Play(befroreWaterJumpOut);
        while (Transform.Position.Y < surfaceLevel)
        {
            Transform.Steer(noseUp, ref rotVelocity, .4f);
            Transform.MoveForward(2.5f * Math.Clamp(Vector3.Distance(Transform.Position, above), .4f, 2.45f));
            yield return Wait.Frame;
        }

        Sea.SplashAt(Transform.Position);
        Sea.water.Splash(Transform.Position + Transform.Forward, new(0, depth));
        Sea.Play(waterJumpOut);
        ParticleChange(0);
        for (float speed = 2.5f, peak = Transform.Position.Y + 3; Transform.Position.Y < peak; speed = speed.MoveToward(1, Time.Delta))
        {
            Somersault(rise: 2 * speed, degrees: 4);
            Sea.ZoomFocus(Transform.Position, distance: 20, duration: 1);
            yield return Wait.Frame;
        }
        yield return Over(.3f, _ => Somersault(rise: .4f / .3f, degrees: 1));
        EyeWink(.6f);
        yield return Wait.Seconds(.65f);
        while (Transform.Position.Y > surfaceLevel)
        {
            Somersault(rise: -6, degrees: 1);
            yield return Wait.Frame;
        }

        Sea.SplashAt(Transform.Position.Add(x: side * .6f));
        Sea.Play(waterJumpIn);
        var home = Sea.babyWhalePositions.PickByDistance(Transform.Position, nearest: true);
        for (float speed = 3; Transform.Position.Y > Sea.babyWhalePositions[0].Position.Y + 1.5f;
            speed = speed.MoveToward(2.5f, Time.Delta))
        {
            Transform.Steer(home - Transform.Position, ref rotVelocity, .75f);
            Transform.MoveForward(speed);
            yield return Wait.Frame;
        }
        SwimToWaitingPosition(closerPoint: true, .6f);
        ParticleChange(1);
        yield return Wait.Seconds(2);
        isPerformingInteraction = false;
    }

    // One frame of a leap: units a second upward, and degrees backward.
    void Somersault(float rise, float degrees)
    {
        Transform.Position += new Vector3(0, rise * Time.Delta, 0);
        Transform.Rotate(x: -degrees);
    }

    IEnumerator<Wait> Circle(Transform diver)
    {
        const float Radius = 1.65f, DegreesAFrame = 3.8f;
        isPerformingInteraction = true;
        float side = Transform.Side();
        EyesClosed(2.4f);
        ParticleChange(2);
        Sea.Play(whaleCorkscrew);
        yield return Over(1.5f, _ =>
        {
            float yaw = Transform.Heading(diver.Position - Transform.Position).ToEuler().Y;
            Transform.Steer(Angle.Euler(0, yaw - 75 * side, 0), ref rotVelocity, .3f);
            var centre = circleCentre.Position;
            var orbited = centre + Vector3.Transform(Transform.Position - centre, Angle.Euler(0, DegreesAFrame * side, 0));
            Transform.Position = diver.Position + (orbited - diver.Position).Normalized() * Radius;
        });
        ParticleChange(1);
        SwimToWaitingPosition(closerPoint: false, .6f);
        isPerformingInteraction = false;
    }
}
