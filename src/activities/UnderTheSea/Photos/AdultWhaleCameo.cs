namespace Mobbi.UnderTheSea;

/// <summary>The big whale. It belches or spouts when it is tapped, is dragged sideways, and eats the blocks that are held to it.</summary>
public sealed class AdultWhaleCameo : WhaleCameo
{
    public enum InteractionType { Eating, KnockBack, Belch, Squirt }

    const float rotSmoothTime = 1;
    const float yOffset = -.82f;
    const float maxDistance = 3.1f;

    /// <summary>Squared distances of a block from the mouth.⧉2</summary>
    const float eatingDistance = .7f;
    const float nearEatingDistance = 4.2f;

    public KeyCurve waterScaleAnimation = SeaEffects.Grow;
    public Transform squirtingWater = null!;
    public Transform mouthPoint = null!;
    public BelchBubbles belchBubbles = null!;
    public SoundClip whaleCall = Sound.Clip("whale_call");
    public SoundClip waterSquirt = Sound.Clip("spout_big");
    public SoundClip burp = Sound.Clip("burp_big");
    public SoundClip eatingSound = Sound.Clip("chomp_big");
    public float surfaceLevel = 4.1f;

    WhaleFood? whaleFood;
    FeedingBlock? feedingBlock;
    bool eatingReady;
    float openMouth;

    public override SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.AdultWhale;

    /// <summary>Until it has swum in and turned to the middle.</summary>
    public bool FirstEntrance { get; private set; }

    public void SetFood(WhaleFood food)
    {
        whaleFood = food;
        food.OnWhaleAppearance();
    }

    /// <summary>The block that the child is dragging, or none. While there is one, the whale stays.</summary>
    public void SetFeedingBlock(FeedingBlock? block)
    {
        feedingBlock = block;
        if (block is not null && !isExiting) ResetTimer();
    }

    public void KnockBack() => DoInteraction(InteractionType.KnockBack);

    public override void OnTap(PointerEvent eventData)
    {
        Sea.Play(SeaSounds.Blub());
        DoInteraction(Chance.Happens(.5f) ? InteractionType.Belch : InteractionType.Squirt);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        SwimBackAfter(2.4f);
    }

    public override void Exit(SnapHappySeaController.Direction direction)
    {
        isExiting = true;
        PutFoodAway();
        var target = SnapHappySeaController.OffscreenPosition(Transform, direction, 10);
        Swim(SwimToPosition(target, Vector3.Distance(Transform.Position, target) * .25f, Destroy));
    }

    public override void Destroy()
    {
        PutFoodAway();
        base.Destroy();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        belchBubbles.Mouth = mouthPoint;
        squirtingWater.Object.IsActive = false;
        Transform.Rotation = SnapHappySeaController.FacingCentre(Transform);
        isPerformingInteraction = true;
        FirstEntrance = true;
        SwimToWaitingPosition(closerPoint: true, .4f, () => isPerformingInteraction = false);
    }

    // The nearer a block, the wider the mouth; without one it closes slowly.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (isPerformingInteraction || !IsIdle()) return;
        if (isExiting || !feedingBlock.IsAlive()) openMouth = openMouth.MoveToward(0, .5f * Time.Delta);
        else
        {
            float dist = (feedingBlock.Transform.Position - mouthPoint.Position).AsVector2().LengthSquared();
            if (dist < eatingDistance && eatingReady)
            {
                DoInteraction(InteractionType.Eating);
                return;
            }
            if (dist < nearEatingDistance) openMouth = 1 - MathF.Round(dist / nearEatingDistance, 2);
        }
        animator.SetLayerWeight(1, 1);
        animator.SetFloat("openMouth", openMouth);
    }

    protected override void HandleTurned()
    {
        AnimateSpeed(.5f);
        if (!FirstEntrance) base.HandleTurned();
        else CallAfter(.4f, () =>
        {
            FirstEntrance = false;
            ResetTimer();
        });
    }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent eventData)
    {
        var run = drags.Next();
        var hand = new VelocityTracker(Transform.Position);
        float dragDirection = Transform.Side();
        var offset = Transform.Position - eventData.PointOnPlane(draggingPlane);
        IsDragged = true;
        while (run.IsNewest && IsHeldBy(eventData))
        {
            ResetTimer();
            var position = (eventData.PointOnPlane(draggingPlane) + offset) with { Y = Transform.Position.Y };
            hand.Update(position);
            bool isFast = MathF.Abs(hand.Velocity.X) > FastDrag;
            if (isFast) dragDirection = MathF.Sign(hand.Velocity.X);
            AnimateSpeed(isFast ? 2 : 1);
            Transform.Steer(Swimming.SideViewRotation(dragDirection), ref snapRotVelocityDrag, snapSmoothTimeDrag);
            Transform.Position = position;
            yield return Wait.Frame;
        }
        AnimateSpeed(.5f);
        if (run.IsNewest) DragEnd(eventData);
    }

    protected override IEnumerator<Wait> SwimToPosition(Vector3 target, float duration, Action? thenWhat)
    {
        ResetTimer();
        target.Y += yOffset;
        var start = Transform.Position;
        var heading = Transform.Heading(target - Transform.Position);
        bool hasChased = false;
        AnimateSpeed(1);
        yield return Over(duration, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress);
            Transform.Steer(heading, ref rotVelocity, rotSmoothTime);
            if (!hasChased && !Sea.snapHappyDiver.IsDragged && Transform.DistanceTo(Sea.snapHappyDiver.Transform) < maxDistance)
            {
                hasChased = true;
                Sea.snapHappyDiver.SwimAway();
            }
        });
        AnimateSpeed(.75f);
        TurnTo();
        ResetTimer();
        eatingReady = true;
        thenWhat?.Invoke();
    }

    void AnimateSpeed(float speed) => animator.SetFloat("swimSpeed", speed);

    void PutFoodAway()
    {
        whaleFood.OrNull()?.OnWhaleDisappearance();
        whaleFood = null;
    }

    void DoInteraction(InteractionType type)
    {
        if (!IsFree || IsDragged) return;
        ResetTimer();
        animator.SetLayerWeight(1, openMouth = 0);
        var (steps, staysFor) = type switch
        {
            InteractionType.Belch => (Belch(bubbles: .3f, burpAfter: .4f, seconds: 2), 2),
            InteractionType.KnockBack => (Belch(bubbles: .6f, burpAfter: .5f, seconds: 1.2f), 4.6f),
            InteractionType.Eating => (Eat(), 3.8f),
            _ => (Squirt(), 8f),
        };
        isPerformingInteraction = true;
        Run(steps);
        CallAfter(staysFor, ResetTimer);
    }

    IEnumerator<Wait> Belch(float bubbles, float burpAfter, float seconds)
    {
        animator.SetTrigger("Belch");
        belchBubbles.Belch(bubbles);
        EyesClosed(1.6f);
        PlayAfter(burpAfter, burp);
        yield return Wait.Seconds(seconds);
        isPerformingInteraction = false;
    }

    IEnumerator<Wait> Eat()
    {
        Sea.Play(eatingSound);
        animator.SetTrigger("Eating");
        feedingBlock!.RemoveBlock();
        feedingBlock = null;
        EyesClosed(1.5f);
        yield return Wait.Seconds(1.15f);
        belchBubbles.Belch(.2f);
        PlayAfter(.4f, burp);
        yield return Wait.Seconds(2);
        isPerformingInteraction = false;
    }

    IEnumerator<Wait> Squirt()
    {
        Vector3 start = Transform.Position;
        Vector3 top = start with { Y = surfaceLevel - .5f };
        bool wasOnItsWay = IsSwimming;
        StopSwimming();
        animator.SetBool("Squirting", true);
        animator.SetTrigger("Surface");
        yield return Over(1.4f, progress => Transform.Position = Vector3.Lerp(start, top, progress));

        Sea.water.Splash(top, new(0, MathF.Abs(start.Y - surfaceLevel) * 1.5f));
        Sea.ZoomFocus(top.Add(y: 2.5f), distance: 22, duration: 2);
        animator.SetTrigger("SquirtWater");
        PlayAfter(.25f, waterSquirt);
        PlayAfter(.15f, whaleCall);
        Run(Spout());
        yield return Wait.Seconds(1.4f);

        AnimateSpeed(1);
        yield return Over(2, progress => Transform.Position = Vector3.Lerp(top, start, progress));
        AnimateSpeed(.5f);
        animator.SetBool("Squirting", false);
        animator.SetTrigger("Happy");
        Sea.Play(whaleCall);
        yield return Wait.Seconds(2);
        ResetTimer();
        isPerformingInteraction = false;
        if (wasOnItsWay) SwimToWaitingPosition(closerPoint: true, .6f);
    }

    IEnumerator<Wait> Spout()
    {
        const float Tall = 1.45f;
        yield return Wait.Seconds(.4f);
        Sea.SplashAt(Transform.Position.Add(y: .3f));
        EyesClosed(1.3f);
        squirtingWater.Object.IsActive = true;
        yield return Over(.6f, progress => squirtingWater.LocalScale = new(Tall * waterScaleAnimation.Evaluate(progress)));
        yield return Wait.Seconds(.5f);
        yield return Over(.4f, progress => squirtingWater.LocalScale = new(float.Lerp(Tall, .01f, progress)));
        squirtingWater.Object.IsActive = false;
    }
}
