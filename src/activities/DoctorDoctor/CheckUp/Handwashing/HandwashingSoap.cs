using static Mobbi.DoctorDoctor.CheckupSceneController;
using static Mobbi.DoctorDoctor.HandwashingController;

namespace Mobbi.DoctorDoctor;

/// <summary>The dispenser squeezes out bubbles as it is dragged; tapped, it sweeps across the hands by itself.</summary>
sealed class HandwashingSoap : HandwashingTool
{
    const float squeezingTimeoutDelay = 1.5f;
    const float bubbleDelay = .15f;
    const int Batch = 9;

    public Animator soapAnimator = null!;
    public HandwashingSoapBubble soapBubblePrefab = null!;
    public UiRect pumpSpoutPosition = null!;
    public UiRect dispenserBlueLayer = null!;
    public UiRect dispenserWhiteLayer = null!;

    readonly List<HandwashingSoapBubble> createdBubbles = [];
    Coroutine? squeezing;
    double ignoreTapsUntil;

    bool CanSqueeze => isActive && handwashingController is { IsMaxBubbles: false, Interaction: InteractionID.Soap };

    public void SpawnSoap() => Appear(AudioID.HandwashingSoapUI, .5f);

    /// <summary>Takes away all that it has squeezed out, to be used again.</summary>
    public void DisableBubbles() => createdBubbles.ForEach(static bubble => bubble.DisableBubble());

    protected override void HandleTap()
    {
        if (Time.Now < ignoreTapsUntil || !CanSqueeze) return;
        Room.ResetTimeout();
        ignoreTapsUntil = Time.Now + .3f + squeezingTimeoutDelay;
        MoveTo(centerPosition + new Vector2(-200, 0), .3f, -15, () =>
        {
            SpawnBubbles();
            MoveTo(centerPosition + new Vector2(385, 0), 1, -50, Return);
        });
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        SpawnBubbles();
        base.HandleDragUpdate(eventData);
    }

    protected override void Return()
    {
        WashIfSoaped();
        base.Return();
    }

    void WashIfSoaped()
    {
        if (handwashingController is { IsMaxBubbles: true, Interaction: InteractionID.Soap } game)
            game.SetActiveInteraction(InteractionID.Wash);
    }

    void SpawnBubbles()
    {
        if (squeezing is { IsRunning: true } || !CanSqueeze) return;
        this.Trigger(soapAnimator, "Squeeze");
        squeezing = Run(Squeeze());
    }

    IEnumerator<Wait> Squeeze()
    {
        for (int count = 0; count < Batch && CanSqueeze; count++)
        {
            var bubble = createdBubbles.Find(static spare => !spare.IsShown());
            if (bubble is null)
                createdBubbles.Add(bubble = soapBubblePrefab.Object.Copy(dispenserBlueLayer.Transform).Require<HandwashingSoapBubble>());
            bubble.AttachTo(dispenserBlueLayer, dispenserBlueLayer, dispenserWhiteLayer);
            bubble.LocalPosition = pumpSpoutPosition.PositionIn(dispenserBlueLayer);
            handwashingController.SoapBubbles.Add(bubble);
            float duration = Chance.Range(.6f, .8f);
            bubble.Spawn(duration, Chance.Range(1.5f, 3));
            bubble.Drop(duration, Chance.Range(2.6f, 5.3f));
            yield return Wait.Seconds(bubbleDelay);
        }
        if (!handwashingController.IsMaxBubbles) yield break;
        // The last ones may come out after it was let go.
        yield return Wait.Until(() => IsAtRest);
        WashIfSoaped();
    }
}
