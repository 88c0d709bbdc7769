using Mobbi.Paths;

namespace Mobbi.SchoolDays;

/// <summary>
/// The big blue whale: a slide down its nose, seats on its fin and on its tail, which spins, and a hatch with bubbles behind it.
/// </summary>
public sealed class WhaleController_BELL : Component
{
    const float RideSeconds = .75f;
    const float SpinSeconds = 1;

    /// <summary>From the top to the bottom.</summary>
    public WayPath path = null!;

    /// <summary>Whoever is put there slides down.</summary>
    public AttachPoint slideAttachpoint = null!;

    public AttachPoint finAttachpoint = null!;
    public List<AttachPoint> tailAttachpoints = [];
    public PoppableBubble_BELL bubbleTemplate = null!;
    public Transform bubbleRespawn = null!;
    public TappableWindowOrDoor door = null!;
    public List<ParticleSystem> waterVFX = [];
    public Transform tailTransform = null!;

    bool isSpinningTail;
    Coroutine? bubbles;

    public List<AttachPoint> AttachPoints => [.. tailAttachpoints, slideAttachpoint, finAttachpoint];

    public Vector3 StartPoint => path.GetPoint(0);

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <param name="onComplete">Only at the end of the way.</param>
    public bool SlideDown(Tottle_BELL figure, Action onComplete)
    {
        Spout();
        Sound.Restart(SFX.sd_mobbi_playground_slide, Transform);
        return figure.TrySetState(new SlideAlongPathState(path, RideSeconds, () =>
        {
            Sound.Restart(SFX.sd_mobbi_playground_slide_down_colide, Transform);
            onComplete();
        }));
    }

    /// <summary>The tail goes round with all who sit on it. Wired to a tap on it.</summary>
    public void OnTappedTail()
    {
        if (isSpinningTail) return;
        isSpinningTail = true;
        Yard.ResetTimeout();
        Sound.PlayIfIdle(SFX.default_swish_small, Transform);
        List<Tottle_BELL> riders = [.. tailAttachpoints.Select(static seat => seat.Attached).OfType<Tottle_BELL>()];
        Look(false);
        tailTransform.SpinBy(new(0, 360, 0), SpinSeconds).WhenKilled(() =>
        {
            isSpinningTail = false;
            Look(true);
        });

        void Look(bool around)
        {
            foreach (var rider in riders)
            {
                rider.ResetNeck();
                rider.CanLookAround = around;
            }
        }
    }

    protected override void OnStarted()
    {
        foreach (var seat in AttachPoints)
        {
            seat.OnItemAttached += HandleAttached;
            seat.OnItemDetached += HandleDetached;
        }
        door.OnOpen += HandleOpened;
        door.OnClose += HandleClosed;
    }

    void HandleAttached(IAttachable item, AttachPoint seat)
    {
        Spout();
        Yard.ResetTimeout();
        if (item is not Tottle_BELL figure) return;
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.Whale;
        if (seat == slideAttachpoint) figure.GoDownSlide(this);
        else if (tailAttachpoints.Contains(seat)) After(.5f, OnTappedTail);
    }

    void HandleDetached(IAttachable item, AttachPoint seat)
    {
        if (item is Tottle_BELL figure) figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.None;
    }

    void HandleOpened()
    {
        Yard.ResetTimeout();
        Sound.Restart(SFX.default_door_open, Transform);
        if (bubbles is not { IsRunning: true }) bubbles = Run(RespawnBubbles());
    }

    void HandleClosed()
    {
        Yard.ResetTimeout();
        Sound.Restart(SFX.default_door_close, Transform);
    }

    void Spout()
    {
        Sound.PlayIfIdle(SFX.sd_whale_spout, Transform);
        foreach (var water in waterVFX) water.Play();
    }

    IEnumerator<Wait> RespawnBubbles()
    {
        Sound.Restart(SFX.default_bubbles_short, Transform);
        Spout();
        float pause = Chance.Range(.3f, .5f);
        for (int count = Chance.Range(2, 6); count > 0; count--)
        {
            bubbleTemplate.Object.Copy(bubbleRespawn, at: bubbleRespawn.Position.Add(x: Chance.Range(-1, 1f)), isActive: true);
            yield return Wait.Seconds(pause);
        }
    }
}
