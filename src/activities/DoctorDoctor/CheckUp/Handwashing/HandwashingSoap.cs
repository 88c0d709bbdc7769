using static Mobbi.DoctorDoctor.CheckupSceneController;
using static Mobbi.DoctorDoctor.HandwashingController;

namespace Mobbi.DoctorDoctor;

/// <summary>The dispenser squeezes out bubbles as it is dragged; tapped, it sweeps across the hands by itself.</summary>
sealed class HandwashingSoap : HandwashingTool
{
    const float squeezingTimeoutDelay = 1.5f, bubbleDelay = .15f;
    const int Batch = 9;

    public Animator soapAnimator = null!;
    public HandwashingSoapBubble soapBubblePrefab = null!;
    public UiRect pumpSpoutPosition = null!, dispenserBlueLayer = null!, dispenserWhiteLayer = null!;

    readonly List<HandwashingSoapBubble> made = [];
    Coroutine? squeezing;
    double tapsCountFrom;

    bool CanSqueeze => isActive && handwashingController is { IsMaxBubbles: false, Interaction: InteractionID.Soap };

    public void SpawnSoap() => Appear(AudioID.HandwashingSoapUI, .5f);

    /// <summary>Takes away all that it has squeezed out, to be used again.</summary>
    public void DisableBubbles() => made.ForEach(static bubble => bubble.DisableBubble());

    protected override void HandleTap()
    {
        if (Time.Now < tapsCountFrom || !CanSqueeze) return;
        Room.ResetTimeout();
        tapsCountFrom = Time.Now + .3f + squeezingTimeoutDelay;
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
            var bubble = made.Find(static spare => !spare.IsShown());
            if (bubble is null)
                made.Add(bubble = soapBubblePrefab.Object.Copy(dispenserBlueLayer.Transform).Require<HandwashingSoapBubble>());
            bubble.Hang(dispenserBlueLayer, dispenserBlueLayer, dispenserWhiteLayer);
            bubble.Place = pumpSpoutPosition.PositionIn(dispenserBlueLayer);
            handwashingController.SoapBubbles.Add(bubble);
            float duration = Chance.Between(.6f, .8f);
            bubble.Spawn(duration, Chance.Between(1.5f, 3));
            bubble.Drop(duration, Chance.Between(2.6f, 5.3f));
            yield return Wait.Seconds(bubbleDelay);
        }
        if (!handwashingController.IsMaxBubbles) yield break;
        // The last ones may come out after it was let go.
        yield return Wait.Until(() => IsAtRest);
        WashIfSoaped();
    }
}
