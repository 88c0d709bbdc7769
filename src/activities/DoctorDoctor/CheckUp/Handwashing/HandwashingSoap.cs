using static Mobbi.DoctorDoctor.CheckupSceneController;
using static Mobbi.DoctorDoctor.HandwashingController;

namespace Mobbi.DoctorDoctor;

/// <summary>Soap dispenser, which produces bubbles while the player drags it. After a tap, it moves across the hands on its own.</summary>
sealed class HandwashingSoap : HandwashingTool
{
    /// <summary>Cooldown from the start of a squeeze until the soap dispenser reacts to taps again, in seconds.</summary>
    const float squeezingTimeoutDelay = 1.5f;

    /// <summary>Interval between bubbles from the soap dispenser, in seconds.</summary>
    const float bubbleDelay = .15f;

    const int BubblesPerSqueeze = 9;

    /// <summary>Time that the soap dispenser takes to reach the start of its path across the hands, in seconds.</summary>
    const float ApproachSeconds = .3f;

    /// <summary>Start of the soap dispenser's path across the hands, relative to its resting position, in canvas units.</summary>
    static readonly Vector2 startOffset = new(-200, 0);

    /// <summary>End of the soap dispenser's path across the hands, relative to its resting position, in canvas units.</summary>
    static readonly Vector2 endOffset = new(385, 0);

    public Animator soapAnimator = null!;
    public HandwashingSoapBubble soapBubblePrefab = null!;

    /// <summary>Spout of the soap dispenser, where bubbles appear.</summary>
    public UiRect pumpSpoutPosition = null!;

    /// <summary>Parent of the blue rims of falling soap bubbles.</summary>
    public UiRect dispenserBlueLayer = null!;

    /// <summary>Parent of the white centres of falling soap bubbles.</summary>
    public UiRect dispenserWhiteLayer = null!;

    /// <summary>Object pool of bubbles from the soap dispenser. Hidden bubbles are reused.</summary>
    readonly List<HandwashingSoapBubble> createdBubbles = [];

    Coroutine? squeezing;
    double ignoreTapsUntil;

    bool CanSqueeze => isActive && handwashingController is { IsMaxBubbles: false, Interaction: InteractionID.Soap };

    public void SpawnSoap() => Appear(AudioID.HandwashingSoapUI, .5f);

    /// <summary>Hides all bubbles from the soap dispenser.</summary>
    public void DisableBubbles() => createdBubbles.ForEach(static bubble => bubble.DisableBubble());

    protected override void HandleTap()
    {
        if (Time.Now < ignoreTapsUntil || !CanSqueeze) return;
        Room.ResetTimeout();
        ignoreTapsUntil = Time.Now + ApproachSeconds + squeezingTimeoutDelay;
        MoveTo(centerPosition + startOffset, ApproachSeconds, arcHeight: -15, () =>
        {
            SpawnBubbles();
            MoveTo(centerPosition + endOffset, seconds: 1, arcHeight: -50, ReturnToCentre);
        });
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        SpawnBubbles();
        base.HandleDragUpdate(eventData);
    }

    protected override void ReturnToCentre()
    {
        StartWashingIfReady();
        base.ReturnToCentre();
    }

    void StartWashingIfReady()
    {
        if (handwashingController is { IsMaxBubbles: true, Interaction: InteractionID.Soap } controller)
            controller.SetActiveInteraction(InteractionID.Wash);
    }

    void SpawnBubbles()
    {
        if (squeezing is { IsRunning: true } || !CanSqueeze) return;
        this.SetTriggerBriefly(soapAnimator, "Squeeze");
        squeezing = RunCoroutine(Squeeze());
    }

    IEnumerator<Wait> Squeeze()
    {
        for (int count = 0; count < BubblesPerSqueeze && CanSqueeze; count++)
        {
            DropBubble();
            yield return Wait.Seconds(bubbleDelay);
        }
        if (!handwashingController.IsMaxBubbles) yield break;
        // The last bubbles may have appeared after the player released the dispenser.
        yield return Wait.Until(() => IsAtRest);
        StartWashingIfReady();
    }

    void DropBubble()
    {
        var bubble = createdBubbles.Find(static bubble => !bubble.IsShown()) ?? CreateBubble();
        bubble.AttachTo(dispenserBlueLayer, dispenserBlueLayer, dispenserWhiteLayer);
        bubble.LocalPosition = pumpSpoutPosition.GetPositionIn(dispenserBlueLayer);
        handwashingController.SoapBubbles.Add(bubble);
        float fallSeconds = GameRandom.Range(.6f, .8f);
        bubble.Spawn(fallSeconds, GameRandom.Range(1.5f, 3));
        bubble.Drop(fallSeconds, heightInCells: GameRandom.Range(2.6f, 5.3f));
    }

    HandwashingSoapBubble CreateBubble()
    {
        var bubble = soapBubblePrefab.Object.Copy(dispenserBlueLayer.Transform).Require<HandwashingSoapBubble>();
        createdBubbles.Add(bubble);
        return bubble;
    }
}
