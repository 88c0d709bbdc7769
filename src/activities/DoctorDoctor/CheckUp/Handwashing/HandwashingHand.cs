using static Mobbi.DoctorDoctor.CheckupSceneController;
using static Mobbi.DoctorDoctor.HandwashingController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// One hand: a tap or a drag rubs it against the other. It carries germs, catches bubbles, and sparkles when it is clean.
/// </summary>
sealed class HandwashingHand : AbstractTouchable
{
    public const string WashingLoopSoundGroup = "sfx_dd_checkup_hand_washing_loop";

    const float dragSpeed = 50;
    const float dragRange = 100;
    const float OuterRange = 140;

    public HandwashingController handwashingController = null!;
    public HandwashingGermController germController = null!;
    public UiImage handImage = null!;
    public UiImage armImage = null!;
    public UiRect rect = null!;
    public UiRect bubbleHandPosition = null!;
    public UiRect blueLayer = null!;
    public UiRect whiteLayer = null!;
    public readonly List<HandwashingSoapBubble> bubbles = [];
    public readonly List<UiRect> shines = [];
    public Vector2 basePosition;
    public Vector2 heightMinMax = new(-50, 50);

    Coroutine? returning;
    Coroutine? rubbing;

    /// <summary>In steps.</summary>
    public Vector2 HandPosition => handImage.PositionInSteps();

    public int GermCount => germController.Germs.Count;

    public void SetHandArmSprites(ChildHands pictures)
    {
        handImage.Texture = pictures.Hand;
        armImage.Texture = pictures.Arm;
    }

    public void AddDispenserBubble(HandwashingSoapBubble bubble) => bubble.AttachTo(bubbleHandPosition, blueLayer, whiteLayer);

    public void StartSoapBubbles()
    {
        foreach (var bubble in bubbles)
        {
            bubble.Spawn(Chance.Range(1.6f, 2.4f), Chance.Range(.5f, 1), delay: Chance.Range(0, .2f));
            AddDispenserBubble(bubble);
        }
    }

    public void Shine() => shines.ForEach(shine => Run(Twinkle(shine)));

    public void HandleHide()
    {
        StopCoroutines();
        rect.AnchoredPosition = basePosition;
        germController.ClearGerms();
        foreach (var bubble in bubbles) bubble.DisableBubble();
        shines.Hide();
    }

    public void RubBriefly()
    {
        handwashingController.Excited();
        Room.PlayResponse("sfx_boing_small");
        bool hasStartedLoop = Rub();
        After(ref rubbing, 1, () => handwashingController.IsRubbingState = false);
        if (hasStartedLoop) After(1.3f, () =>
        {
            if (!IsDragging) Room.PlayAudio(AudioID.HandwashingWashingLoopStop);
        });
    }

    protected override void HandleTap() => RubBriefly();

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Room.CancelTimeout();
        CoroutineExtensions.Stop(rubbing, returning);
        Rub();
    }

    /// <summary>Goes along with the finger, as far as the arm lets it.</summary>
    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        bool isLeft = basePosition.X < 0;
        Vector2 min = new(basePosition.X - (isLeft ? OuterRange : dragRange), heightMinMax.X);
        Vector2 max = new(basePosition.X + (isLeft ? dragRange : OuterRange), heightMinMax.Y);
        var target = Vector2.Clamp(rect.AnchoredPosition + eventData.Delta / rect.RequireAbove<UiRoot>().ScaleFactor, min, max);
        rect.AnchoredPosition = Blend.Lerp(rect.AnchoredPosition, target, Time.Delta * dragSpeed);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        Room.PlayResponse(AudioID.HandwashingWashingLoopStop);
        handwashingController.IsRubbingState = false;
        handwashingController.Restart(ref returning, rect.Sway(basePosition, default, .4f));
    }

    /// <returns>Whether the sound of washing has begun with it.</returns>
    bool Rub()
    {
        var game = handwashingController;
        game.IsRubbingState = true;
        if (game is { Interaction: InteractionID.Soap, BubblesSpawned: true }) game.SetActiveInteraction(InteractionID.Wash);
        if (game.Interaction != InteractionID.Wash || Sound.IsPlaying(WashingLoopSoundGroup)) return false;
        Room.PlayAudio(AudioID.HandwashingWashingLoopStart);
        return true;
    }

    IEnumerator<Wait> Twinkle(UiRect shine)
    {
        yield return Wait.Seconds(Chance.Range(0, .25f));
        int degrees = Chance.Range(12, 20);
        shine.SetShown(true);
        yield return Wait.For(shine.Grow(0, 1, .4f, .5f, ease: Easing.Back.Out));
        yield return Over(2.4f, t =>
        {
            shine.SetScale(1 + .4f * ArcTween.HalfSine(3 * t));
            shine.Tilt(degrees * ArcTween.HalfSine(3 * t));
        });
        Run(shine.Grow(1, 0, .4f, .5f, () => shine.SetShown(false), Easing.Back.In));
    }
}
