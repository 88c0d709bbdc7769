namespace Mobbi.SoundsOfSummer;

/// <summary>Component for a guest of the pool party who dances, slides and swims.</summary>
public sealed class Tottle_SUNS : Tottle_SOSU
{
    /// <summary>Delay after a tap or a drag before the guest dances again, in seconds.</summary>
    const float DanceDelay = 2;

    public SOSUSUNSSlide Slide = null!;

    /// <summary>
    /// Earliest time at which the guest may dance while the disco is on, in seconds of game time. Null until one is planned.
    /// </summary>
    double? danceStartTime;
    bool isDancing;

    public SoundsOfSummerSwimmingBehavior Swimming { get; private set; } = null!;

    /// <summary>Whether the guest stands on the terrace, and is not being dragged, sliding or swimming.</summary>
    public bool IsFreeOnDeck
    {
        get
        {
            bool isStanding = !IsAttached && !IsDragging && !IsInAir;
            return isStanding && !Swimming.IsOverWater && !Slide.HasRider(this);
        }
    }

    static SceneController_SUNS Controller => SceneController_SUNS.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        Swimming = this.Require<SoundsOfSummerSwimmingBehavior>();
    }

    public void StartDancingAfter(float seconds) => danceStartTime = Time.Now + seconds;

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        Sound.PlayIfIdle(SFX.default_brick_click_01, Transform);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        Sound.PlayIfIdle(SFX.default_brick_un_click, Transform);
        base.HandleDetachedFromPoint(point);
    }

    protected override void HandleTap()
    {
        if (Swimming.IsSwimming)
        {
            Swimming.BasicSplash(.2f);
            return;
        }
        if (Slide.topAttachpoint.IsOccupiedBy(this))
        {
            Slide.GoDownSlide(this);
            return;
        }
        base.HandleTap();
        StartDancingAfter(DanceDelay);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        StartDancingAfter(DanceDelay);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool canDance = IsIdle && !IsBusy && !Swimming.IsSwimming;
        bool shouldDance = Controller.IsDiscoParty && Time.Now >= danceStartTime && canDance;
        if (shouldDance == isDancing) return;
        isDancing = shouldDance;
        animator.SetBool(PoolAnimators.IsDancing, isDancing);
        CanLookAround = !isDancing;
    }
}
