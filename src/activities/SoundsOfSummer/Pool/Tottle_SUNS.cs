namespace Mobbi.SoundsOfSummer;

/// <summary>Guest of the pool party, who dances, slides and swims.</summary>
public sealed class Tottle_SUNS : Tottle_SOSU
{
    /// <summary>Delay before the guest resumes dancing after a tap or a drag, in seconds.</summary>
    const float DanceDelay = 2;

    public SOSUSUNSSlide Slide = null!;

    /// <summary>Game time from which the guest may dance during the disco, in seconds. Null until a dance is first scheduled.</summary>
    double? danceStartTime;
    bool isDancing;

    public SoundsOfSummerSwimmingBehavior Swimming { get; private set; } = null!;

    /// <summary>Whether the guest is standing on the terrace, and not being dragged, sliding or swimming.</summary>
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
