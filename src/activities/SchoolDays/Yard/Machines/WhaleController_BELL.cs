using Mobbi.Paths;

namespace Mobbi.SchoolDays;

/// <summary>
/// Whale-shaped climbing frame in the schoolyard, with a slide, seats on the fin and the spinning tail, and a hatch that releases soap
/// bubbles.
/// </summary>
public sealed class WhaleController_BELL : Component
{
    /// <summary>Time for a figure to slide down the whale, in seconds.</summary>
    const float RideSeconds = .75f;

    /// <summary>Duration of one full spin of the whale's tail, in seconds.</summary>
    const float SpinSeconds = 1;

    /// <summary>Path of the whale's slide, from top to bottom.</summary>
    public WayPath path = null!;

    /// <summary>Attach point at the top of the whale's slide. Figures attached to it slide down.</summary>
    public AttachPoint slideAttachpoint = null!;

    public AttachPoint finAttachpoint = null!;
    public List<AttachPoint> tailAttachpoints = [];
    public PoppableBubble_BELL bubbleTemplate = null!;
    public Transform bubbleRespawn = null!;
    public TappableWindowOrDoor door = null!;
    public List<ParticleSystem> waterVFX = [];
    public Transform tailTransform = null!;

    bool isSpinningTail;
    Coroutine? emittingBubbles;

    public List<AttachPoint> AttachPoints => [.. tailAttachpoints, slideAttachpoint, finAttachpoint];

    /// <summary>World-space position of the top of the whale's slide.</summary>
    public Vector3 StartPoint => path.GetPoint(0);

    static SceneController_BELL Yard => SceneController_BELL.Instance;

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

    /// <summary>Makes a figure slide down the whale.</summary>
    /// <param name="onComplete">Called when the figure reaches the bottom. Not called if the slide is interrupted.</param>
    /// <returns>Whether the figure has started to slide.</returns>
    public bool SlideDown(Tottle_BELL figure, Action onComplete)
    {
        PlaySpout();
        Sound.Restart(SFX.sd_mobbi_playground_slide, Transform);
        return figure.TrySetState(new SlideAlongPathState(path, RideSeconds, () =>
        {
            Sound.Restart(SFX.sd_mobbi_playground_slide_down_colide, Transform);
            onComplete();
        }));
    }

    void PlaySpout()
    {
        Sound.PlayIfIdle(SFX.sd_whale_spout, Transform);
        foreach (var water in waterVFX) water.Play();
    }

    /// <summary>Spins the whale's tail with any riders on it. Called when the player taps the tail.</summary>
    public void OnTappedTail()
    {
        if (isSpinningTail) return;
        isSpinningTail = true;
        Yard.ResetTimeout();
        Sound.PlayIfIdle(SFX.default_swish_small, Transform);
        List<Tottle_BELL> riders = [.. tailAttachpoints.Select(static seat => seat.Attached).OfType<Tottle_BELL>()];
        SetRidersLookAround(false);
        tailTransform.SpinBy(new(0, 360, 0), SpinSeconds).WhenEnded(() =>
        {
            isSpinningTail = false;
            SetRidersLookAround(true);
        });

        void SetRidersLookAround(bool canLookAround)
        {
            foreach (var rider in riders)
            {
                rider.ResetNeck();
                rider.CanLookAround = canLookAround;
            }
        }
    }

    void HandleAttached(IAttachable item, AttachPoint seat)
    {
        PlaySpout();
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
        if (emittingBubbles is not { IsRunning: true }) emittingBubbles = RunCoroutine(EmitBubbles());
    }

    IEnumerator<Wait> EmitBubbles()
    {
        Sound.Restart(SFX.default_bubbles_short, Transform);
        PlaySpout();
        float interval = GameRandom.Range(.3f, .5f);
        int count = GameRandom.Range(2, 6);
        for (int i = 0; i < count; i++)
        {
            var position = bubbleRespawn.Position.Add(x: GameRandom.Range(-1, 1f));
            bubbleTemplate.Object.Copy(bubbleRespawn, position: position, isActive: true);
            yield return Wait.Seconds(interval);
        }
    }

    void HandleClosed()
    {
        Yard.ResetTimeout();
        Sound.Restart(SFX.default_door_close, Transform);
    }
}
