using static Mobbi.DoctorDoctor.CheckupSceneController;
using static Mobbi.DoctorDoctor.HandwashingController;

namespace Mobbi.DoctorDoctor;

/// <summary>One of the patient's hands in the hand-washing check. The player taps or drags it to rub the hands together.</summary>
sealed class HandwashingHand : AbstractTouchable
{
    public const string WashingLoopSoundGroup = "sfx_dd_checkup_hand_washing_loop";

    /// <summary>Smoothing rate of the dragged hand, per second. Higher values make it follow the pointer more closely.</summary>
    const float dragSpeed = 50;

    /// <summary>Maximum inward drag distance, towards the other hand, in canvas units.</summary>
    const float dragRange = 100;

    /// <summary>Maximum outward drag distance, away from the other hand, in canvas units.</summary>
    const float OuterDragRange = 140;

    public HandwashingController handwashingController = null!;
    public HandwashingGermController germController = null!;
    public UiImage handImage = null!;
    public UiImage armImage = null!;
    public UiRect rect = null!;

    /// <summary>Parent of the soap bubbles on the hand.</summary>
    public UiRect bubbleHandPosition = null!;

    public UiRect blueLayer = null!;
    public UiRect whiteLayer = null!;
    public readonly List<HandwashingSoapBubble> bubbles = [];

    /// <summary>Sparkles on the clean hand.</summary>
    public readonly List<UiRect> shines = [];

    public Vector2 basePosition;

    /// <summary>Minimum (X) and maximum (Y) height of the dragged hand, in canvas units.</summary>
    public Vector2 heightMinMax = new(-50, 50);

    Coroutine? returning;
    Coroutine? rubbing;

    /// <summary>Position of the hand on the canvas, in multiples of <see cref="CanvasPictures.CellSize"/>.</summary>
    public Vector2 HandPosition => handImage.GetCanvasPosition();

    public int GermCount => germController.Germs.Count;

    public void SetHandArmSprites(ChildHands pictures)
    {
        handImage.Texture = pictures.Hand;
        armImage.Texture = pictures.Arm;
    }

    /// <summary>Attaches a soap bubble from the dispenser to the hand.</summary>
    public void AddDispenserBubble(HandwashingSoapBubble bubble) => bubble.AttachTo(bubbleHandPosition, blueLayer, whiteLayer);

    public void StartSoapBubbles()
    {
        foreach (var bubble in bubbles)
        {
            bubble.Spawn(
                duration: GameRandom.Range(1.6f, 2.4f), scaleMultiplier: GameRandom.Range(.5f, 1), delay: GameRandom.Range(0, .2f));
            AddDispenserBubble(bubble);
        }
    }

    public void Shine() => shines.ForEach(shine => RunCoroutine(AnimateShine(shine)));

    public void HandleHide()
    {
        StopCoroutines();
        rect.AnchoredPosition = basePosition;
        germController.ClearGerms();
        foreach (var bubble in bubbles) bubble.DisableBubble();
        shines.Hide();
    }

    /// <summary>Rubs the hands together for one second. Called when the player taps the hand or a germ on it.</summary>
    public void RubBriefly()
    {
        handwashingController.Excited();
        Room.PlayResponse("sfx_boing_small");
        StartRubbing();
        bool hasStartedSound = TryStartWashingSound();
        After(ref rubbing, seconds: 1, StopRubbingUnlessDragging);
        if (hasStartedSound) After(1.3f, StopSoundUnlessDragging);
    }

    protected override void HandleTap() => RubBriefly();

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Room.CancelTimeout();
        CoroutineExtensions.Stop(rubbing, returning);
        StartRubbing();
        TryStartWashingSound();
    }

    /// <summary>Moves the hand towards the pointer, within its drag range.</summary>
    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        var (min, max) = GetDragRange();
        var pointerMovement = eventData.Delta / rect.RequireInParents<UiRoot>().ScaleFactor;
        var target = Vector2.Clamp(rect.AnchoredPosition + pointerMovement, min, max);
        rect.AnchoredPosition = Blend.Lerp(rect.AnchoredPosition, target, Time.Delta * dragSpeed);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        Room.ResetTimeout();
        StopRubbingUnlessDragging();
        StopSoundUnlessDragging();
        handwashingController.Restart(ref returning, rect.Sway(basePosition, default, seconds: .4f));
    }

    (Vector2 Min, Vector2 Max) GetDragRange()
    {
        bool isLeftHand = basePosition.X < 0;
        float rangeToLeft = isLeftHand ? OuterDragRange : dragRange;
        float rangeToRight = isLeftHand ? dragRange : OuterDragRange;
        return (new(basePosition.X - rangeToLeft, heightMinMax.X), new(basePosition.X + rangeToRight, heightMinMax.Y));
    }

    /// <summary>Starts to rub the hands together. Begins the washing step if there is enough soap.</summary>
    void StartRubbing()
    {
        var controller = handwashingController;
        controller.IsRubbingState = true;
        if (controller is { Interaction: InteractionID.Soap, BubblesSpawned: true }) controller.SetActiveInteraction(InteractionID.Wash);
    }

    /// <summary>Starts the washing sound. Returns false if it is already playing, or if the washing step is not active.</summary>
    bool TryStartWashingSound()
    {
        if (handwashingController.Interaction != InteractionID.Wash || Sound.IsPlaying(WashingLoopSoundGroup)) return false;
        Room.PlayAudio(AudioID.HandwashingWashingLoopStart);
        return true;
    }

    void StopRubbingUnlessDragging()
    {
        if (!handwashingController.IsHandDragged) handwashingController.IsRubbingState = false;
    }

    void StopSoundUnlessDragging()
    {
        if (!handwashingController.IsHandDragged) Room.PlayAudio(AudioID.HandwashingWashingLoopStop);
    }

    IEnumerator<Wait> AnimateShine(UiRect shine)
    {
        yield return Wait.Seconds(GameRandom.Range(0, .25f));
        int angle = GameRandom.Range(12, 20);
        shine.SetShown(true);
        yield return Wait.For(shine.Grow(from: 0, to: 1, arc: .4f, seconds: .5f, ease: Easing.Back.Out));
        yield return Over(2.4f, t =>
        {
            shine.SetScale(1 + .4f * ArcTween.HalfSine(3 * t));
            shine.SetTilt(angle * ArcTween.HalfSine(3 * t));
        });
        RunCoroutine(shine.Grow(from: 1, to: 0, arc: .4f, seconds: .5f, () => shine.SetShown(false), Easing.Back.In));
    }
}
