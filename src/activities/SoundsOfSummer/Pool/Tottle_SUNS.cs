namespace Mobbi.SoundsOfSummer;

/// <summary>A guest of the party: dances, slides and swims.</summary>
public sealed class Tottle_SUNS : Tottle_SOSU
{
    const float DanceDelay = 2;

    public SOSUSUNSSlide Slide = null!;

    double danceStartTime = double.PositiveInfinity;
    bool isDancing;

    public SoundsOfSummerSwimmingBehavior Swimming { get; private set; } = null!;

    /// <summary>Neither in the water nor on anything.</summary>
    public bool IsFreeOnDeck => this is { IsAttached: false, IsDragging: false, IsInAir: false }
        && !Swimming.IsOverWater && !Slide.HasRider(this);

    static SceneController_SUNS Pool => SceneController_SUNS.Instance;

    public void DanceAfter(float seconds) => danceStartTime = Time.Now + seconds;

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

    protected override void OnCreated()
    {
        base.OnCreated();
        Swimming = this.Require<SoundsOfSummerSwimmingBehavior>();
    }

    protected override void HandleTap()
    {
        if (Swimming.IsSwimming) Swimming.BasicSplash(.2f);
        else if (Slide.topAttachpoint.IsOccupiedBy(this)) Slide.GoDownSlide(this);
        else
        {
            base.HandleTap();
            DanceAfter(DanceDelay);
        }
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        DanceAfter(DanceDelay);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool dances = Pool.IsDiscoParty && Time.Now >= danceStartTime && IsIdle && !IsBusy && !Swimming.IsSwimming;
        if (dances == isDancing) return;
        isDancing = dances;
        animator.SetBool(PoolMoves.IsDancing, dances);
        CanLookAround = !dances;
    }
}
