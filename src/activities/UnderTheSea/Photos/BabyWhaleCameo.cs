namespace Mobbi.UnderTheSea;

/// <summary>
/// Baby whale that visits the photo scene. When tapped, it darts away, blows bubbles or leaps out of the water. If the player drops the
/// diver next to it, it circles her.
/// </summary>
public sealed class BabyWhaleCameo : WhaleCameo
{
    public enum InteractionType { DartForward, Belch, Flip }

    const float rotSmoothTime = .45f;
    const float zPos = 1.13f;
    internal const float surfaceLevel = -.5f;

    /// <summary>Distance within which the baby whale scares the diver away, in units.</summary>
    const float ScareDistance = 3.5f;

    /// <summary>Minimum y coordinate for an upward flick to make the baby whale leap out of the water, in world space.</summary>
    const float flipTriggerLevel = -2.75f;

    /// <summary>Minimum upward movement between two drag samples to make the baby whale leap out of the water, in units.</summary>
    const float flipTriggerTolerance = .2f;

    /// <summary>Emission rate of the baby whale's bubble trail at normal speed, in bubbles per unit of distance.</summary>
    const float NormalTrail = 1;

    /// <summary>Emission rate of the baby whale's bubble trail at high speed, in bubbles per unit of distance.</summary>
    internal const float DenseTrail = 2;

    public ParticleSystem[] pSystem = [];
    public ParticleSystem pSystemFart = null!;
    public Transform circleCentre = null!;
    public float dragAngleOffset = -5;
    public SoundClip befroreWaterJumpOut = SeaSounds.Book.GetClip("rising");
    public SoundClip winkClip = Sound.GetClip("baby_whale_call");
    public SoundClip waterJumpOut = Sound.GetClip("splash_small");
    public SoundClip waterJumpIn = Sound.GetClip("splash_big");
    public SoundClip whaleFart = Sound.GetClip("fart_small");
    public SoundClip whaleCorkscrew = Sound.GetClip("bubbles_long");

    public override SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.BabyWhale;

    protected override float RestSeconds => 4.5f;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (IsAvailable) turns.Cancel();
    }

    public override void OnTap(PointerEvent pointer)
    {
        if (!IsAvailable) return;
        Sea.Play(SeaSounds.GetBubbleSound());
        DoInteraction(GameRandom.Pick(Enum.GetValues<InteractionType>()));
    }

    public void CircleDiver()
    {
        if (!IsAvailable || IsDragged) return;
        StopSwimming();
        turns.Cancel();
        ResetTimer();
        Perform(Circle());
    }

    public override void Exit(SnapHappySeaController.Direction direction)
    {
        isExiting = true;
        animator.SetTrigger("Corkscrew");
        Sea.Play(whaleCorkscrew);
        StartSwimming(SwimToPosition(SnapHappySeaController.GetOffscreenPosition(Transform, direction, 10), duration: 4, Destroy));
    }

    public void DoInteraction(InteractionType type)
    {
        ResetTimer();
        switch (type)
        {
            case InteractionType.DartForward:
                DartAway();
                break;
            case InteractionType.Belch:
                BlowBubbles();
                break;
            case InteractionType.Flip:
                StopSwimming();
                Perform(FlipSequence());
                break;
        }
    }

    internal void EyeWink(float seconds)
    {
        animator.SetTrigger("Wink");
        CloseEyesFor(seconds);
        Sea.Play(winkClip);
    }

    /// <summary>Sets the emission rate of the baby whale's bubble trail.</summary>
    /// <param name="density">Bubbles per unit of distance.</param>
    internal void SetTrailDensity(float density)
    {
        foreach (var trail in pSystem) trail.RateOverDistance = density;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Transform.Rotation = SnapHappySeaController.GetRotationToCentre(Transform);
        SwimToWaitingPosition(closerPoint: true, speedMultiplier: .4f);
    }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var thisDrag = dragGeneration.StartNew();
        var dragRotation = Transform.Rotation;
        var drag = new PointerFollower(Transform, pointer, draggingPlane);
        var displacementTracker = new DisplacementTracker(Transform.Position);
        IsDragged = true;
        while (thisDrag.IsCurrent && IsHeldBy(pointer))
        {
            ResetTimer();
            drag.Update();
            bool isFast = drag.IsFasterThan(FastDrag, FastDrag);
            if (isFast) dragRotation = SeaEffects.GetDragRotation(drag.Velocity, drag.Position - Transform.Position, dragAngleOffset);
            Transform.TurnTowards(dragRotation, ref snapRotVelocityDrag, snapSmoothTimeDrag);
            Transform.Position = drag.Position with { Y = Math.Clamp(drag.Position.Y, floorLevel, surfaceLevel) };
            displacementTracker.AddSample(Transform.Position);
            bool isPulledUp = displacementTracker.Displacement.Y > flipTriggerTolerance;
            if (Transform.Position.Y > flipTriggerLevel && isPulledUp)
            {
                DoInteraction(InteractionType.Flip);
                break;
            }
            yield return Wait.NextFrame;
        }
        if (thisDrag.IsCurrent) DragEnd(pointer);
    }

    protected override IEnumerator<Wait> SwimToPosition(Vector3 target, float duration, Action? onComplete)
    {
        var start = Transform.Position;
        var heading = Transform.GetHeading(target - Transform.Position);
        yield return Over(duration, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress);
            TurnTowards(heading, rotSmoothTime);
        });
        if (Transform.DistanceTo(Sea.snapHappyDiver.Transform) < ScareDistance) Sea.snapHappyDiver.SwimAway();
        animator.SetTrigger("Chuckle");
        TurnTo();
        onComplete?.Invoke();
    }

    void DartAway()
    {
        Sea.Play(whaleCorkscrew);
        CloseEyesFor(2.2f);
        SwimToWaitingPosition(closerPoint: false, speedMultiplier: .3f);
        Perform(TapInteractionCoroutine("Corkscrew", seconds: 3.6f));
    }

    void BlowBubbles()
    {
        PlaySoundAfter(.5f, whaleFart);
        CallAfter(.5f, () => CloseEyesFor(.55f));
        pSystemFart.Play();
        // The press may have stopped the baby whale while it was turning.
        TurnTo();
        Perform(TapInteractionCoroutine("Belch", seconds: 1));
    }

    IEnumerator<Wait> TapInteractionCoroutine(string trigger, float seconds)
    {
        animator.SetTrigger(trigger);
        yield return Wait.Seconds(seconds);
        ResetTimer();
    }

    IEnumerator<Wait> Circle()
    {
        CloseEyesFor(2.4f);
        SetTrailDensity(DenseTrail);
        Sea.Play(whaleCorkscrew);
        yield return new DiverOrbit(this, Sea.snapHappyDiver.Transform).Play();
        SetTrailDensity(NormalTrail);
        SwimToWaitingPosition(closerPoint: false, speedMultiplier: .6f);
    }

    IEnumerator<Wait> FlipSequence()
    {
        yield return Wait.For(new BabyWhaleLeap(this).Play());
        SwimToWaitingPosition(closerPoint: true, speedMultiplier: .6f);
        SetTrailDensity(NormalTrail);
        yield return Wait.Seconds(2);
    }
}
