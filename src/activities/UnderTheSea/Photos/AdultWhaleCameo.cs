namespace Mobbi.UnderTheSea;

/// <summary>
/// Adult whale that visits the photo scene. It belches or spouts water when tapped, can be dragged sideways, and eats food blocks that the
/// player holds up to its mouth.
/// </summary>
public sealed class AdultWhaleCameo : WhaleCameo
{
    public enum InteractionType { Eating, KnockBack, Belch, Squirt }

    const float rotSmoothTime = 1;
    const float yOffset = -.82f;
    const float maxDistance = 3.1f;

    /// <summary>Maximum squared distance between a food block and the whale's mouth for the whale to eat it, in square units.</summary>
    const float eatingDistance = .7f;

    public KeyframeCurve waterScaleAnimation = SeaEffects.GrowCurve;
    public Transform squirtingWater = null!;
    public Transform mouthPoint = null!;
    public BelchBubbles belchBubbles = null!;
    public SoundClip whaleCall = Sound.GetClip("whale_call");
    public SoundClip waterSquirt = Sound.GetClip("spout_big");
    public SoundClip burp = Sound.GetClip("burp_big");
    public SoundClip eatingSound = Sound.GetClip("chomp_big");
    public float surfaceLevel = 4.1f;

    WhaleFood? whaleFood;
    FeedingBlock? feedingBlock;
    bool eatingReady;

    public override SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.AdultWhale;

    /// <summary>
    /// Whether the whale is still making its entrance. False once it has reached its waiting position and turned towards the centre of the
    /// screen.
    /// </summary>
    public bool FirstEntrance { get; private set; }

    protected override float RestSeconds => 2.4f;

    WhaleMouth Mouth => field ??= new(animator);

    public void SetFood(WhaleFood food)
    {
        whaleFood = food;
        food.OnWhaleAppearance();
    }

    /// <summary>Sets the food block that the player is dragging. The whale does not leave in the meantime.</summary>
    /// <param name="block">Dragged food block, or null if there is none.</param>
    public void SetFeedingBlock(FeedingBlock? block)
    {
        feedingBlock = block;
        if (block is not null && !isExiting) ResetTimer();
    }

    public void KnockBack() => DoInteraction(InteractionType.KnockBack);

    public override void OnTap(PointerEvent pointer)
    {
        Sea.Play(SeaSounds.GetBubbleSound());
        DoInteraction(GameRandom.Happens(.5f) ? InteractionType.Belch : InteractionType.Squirt);
    }

    public override void Exit(SnapHappySeaController.Direction direction)
    {
        isExiting = true;
        ReleaseFood();
        var target = SnapHappySeaController.GetOffscreenPosition(Transform, direction, 10);
        StartSwimming(SwimToPosition(target, Vector3.Distance(Transform.Position, target) * .25f, Destroy));
    }

    public override void Destroy()
    {
        ReleaseFood();
        base.Destroy();
    }

    internal void SetAnimationSpeed(float speed) => animator.SetFloat("swimSpeed", speed);

    protected override void OnStarted()
    {
        base.OnStarted();
        belchBubbles.Mouth = mouthPoint;
        squirtingWater.Object.IsActive = false;
        Transform.Rotation = SnapHappySeaController.GetRotationToCentre(Transform);
        isPerformingInteraction = true;
        FirstEntrance = true;
        SwimToWaitingPosition(closerPoint: true, speedMultiplier: .4f, () => isPerformingInteraction = false);
    }

    /// <summary>Makes the whale eat a food block in front of its mouth, or open its mouth as a block comes closer.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (isPerformingInteraction || !IsIdle()) return;
        float? squaredFoodDistance = GetSquaredFoodDistance();
        if (eatingReady && squaredFoodDistance < eatingDistance) DoInteraction(InteractionType.Eating);
        else Mouth.OpenFor(squaredFoodDistance);
    }

    protected override void HandleTurned()
    {
        SetAnimationSpeed(.5f);
        if (!FirstEntrance)
        {
            base.HandleTurned();
            return;
        }
        CallAfter(.4f, () =>
        {
            FirstEntrance = false;
            ResetTimer();
        });
    }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var thisDrag = dragGeneration.StartNew();
        var drag = new PointerFollower(Transform, pointer, draggingPlane);
        float dragDirection = Transform.GetFacingSide();
        IsDragged = true;
        while (thisDrag.IsCurrent && IsHeldBy(pointer))
        {
            ResetTimer();
            drag.Update();
            bool isFast = MathF.Abs(drag.Velocity.X) > FastDrag;
            if (isFast) dragDirection = MathF.Sign(drag.Velocity.X);
            SetAnimationSpeed(isFast ? 2 : 1);
            Transform.TurnTowards(Swimming.GetSideViewRotation(dragDirection), ref snapRotVelocityDrag, snapSmoothTimeDrag);
            Transform.Position = drag.Position with { Y = Transform.Position.Y };
            yield return Wait.NextFrame;
        }
        SetAnimationSpeed(.5f);
        if (thisDrag.IsCurrent) DragEnd(pointer);
    }

    protected override IEnumerator<Wait> SwimToPosition(Vector3 target, float duration, Action? onComplete)
    {
        ResetTimer();
        target.Y += yOffset;
        var start = Transform.Position;
        var heading = Transform.GetHeading(target - Transform.Position);
        bool hasScaredDiver = false;
        SetAnimationSpeed(1);
        yield return Over(duration, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress);
            TurnTowards(heading, rotSmoothTime);
            if (!hasScaredDiver) hasScaredDiver = TryScareDiverAway();
        });
        SetAnimationSpeed(.75f);
        TurnTo();
        ResetTimer();
        eatingReady = true;
        onComplete?.Invoke();
    }

    /// <summary>
    /// Returns the squared distance between the whale's mouth and the dragged food block in the xy plane, or null if there is no block.
    /// </summary>
    float? GetSquaredFoodDistance()
    {
        if (isExiting || !feedingBlock.IsAlive()) return null;
        return (feedingBlock.Transform.Position - mouthPoint.Position).AsVector2().LengthSquared();
    }

    /// <summary>
    /// Scares the diver away if she is close to the whale and the player is not dragging her. Returns whether she swims away.
    /// </summary>
    bool TryScareDiverAway()
    {
        var diver = Sea.snapHappyDiver;
        bool isClose = Transform.DistanceTo(diver.Transform) < maxDistance;
        if (!isClose || diver.IsDragged) return false;
        diver.SwimAway();
        return true;
    }

    void ReleaseFood()
    {
        whaleFood.AliveOrNull()?.OnWhaleDisappearance();
        whaleFood = null;
    }

    void DoInteraction(InteractionType type)
    {
        if (!IsAvailable || IsDragged) return;
        ResetTimer();
        Mouth.Close();
        switch (type)
        {
            case InteractionType.Belch:
                Perform(Belch(bubbleDelay: .3f, soundDelay: .4f, duration: 2), timerDelay: 2);
                break;
            case InteractionType.KnockBack:
                Perform(Belch(bubbleDelay: .6f, soundDelay: .5f, duration: 1.2f), timerDelay: 4.6f);
                break;
            case InteractionType.Eating:
                Perform(Eat(), timerDelay: 3.8f);
                break;
            case InteractionType.Squirt:
                Perform(Squirt(), timerDelay: 8);
                break;
        }
    }

    /// <summary>Runs an interaction, during which the whale ignores touches.</summary>
    /// <param name="timerDelay">Delay before the whale's departure timer is restarted, in seconds.</param>
    void Perform(IEnumerator<Wait> interaction, float timerDelay)
    {
        Perform(interaction);
        CallAfter(timerDelay, ResetTimer);
    }

    IEnumerator<Wait> Belch(float bubbleDelay, float soundDelay, float duration)
    {
        animator.SetTrigger("Belch");
        ReleaseBubbles(bubbleDelay, soundDelay);
        CloseEyesFor(1.6f);
        yield return Wait.Seconds(duration);
    }

    IEnumerator<Wait> Eat()
    {
        Sea.Play(eatingSound);
        animator.SetTrigger("Eating");
        feedingBlock!.RemoveBlock();
        feedingBlock = null;
        CloseEyesFor(1.5f);
        yield return Wait.Seconds(1.15f);
        ReleaseBubbles(bubbleDelay: .2f, soundDelay: .4f);
        yield return Wait.Seconds(2);
    }

    void ReleaseBubbles(float bubbleDelay, float soundDelay)
    {
        belchBubbles.Belch(bubbleDelay);
        PlaySoundAfter(soundDelay, burp);
    }

    /// <summary>
    /// Makes the whale rise to the surface, spout water and dive again. If this interrupts a swim, the whale then resumes it.
    /// </summary>
    IEnumerator<Wait> Squirt()
    {
        bool wasSwimming = IsSwimming;
        StopSwimming();
        yield return Wait.For(new WhaleSpout(this).Play());
        Sea.Play(whaleCall);
        yield return Wait.Seconds(2);
        ResetTimer();
        if (wasSwimming) SwimToWaitingPosition(closerPoint: true, speedMultiplier: .6f);
    }
}
