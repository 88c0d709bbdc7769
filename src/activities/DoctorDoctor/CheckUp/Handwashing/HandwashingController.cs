using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the hand-washing check, which has three steps: put soap on the hands, rub them together until all germs are gone, and dry
/// them with a towel.
/// </summary>
sealed class HandwashingController : Component
{
    /// <summary>Minimum number of soap bubbles for the washing step to begin.</summary>
    const int minBubbles = 9;

    /// <summary>
    /// Maximum number of soap bubbles. Once it is reached, the washing step begins as soon as the soap dispenser is no longer in use.
    /// </summary>
    const int maxBubbles = 24;

    /// <summary>Minimum interval between popping soap bubbles, in seconds.</summary>
    internal const float MinPopInterval = .2f;

    internal const string handwashingRubSoungGroup = "sfx_dd_checkup_hand_towel";

    public CheckupOption option = null!;
    public UiRect handsGroup = null!;
    public UiRect soapBubbleBackgroundGroup = null!;
    public HandwashingPanel handwashingPanel = null!;
    public HandwashingSoap handwashingSoap = null!;
    public HandwashingHand leftHandwashingHand = null!;
    public HandwashingHand rightHandwashingHand = null!;
    public HandwashingWipe handwashingWipe = null!;
    public Animator handsAnimator = null!;
    public ChildHands[] childHands = [];
    public ParticleSystem bubbleParticleSystem = null!;

    readonly HandFoam foam;

    // Coroutine of the current hand washing step. Starting the next step cancels it.
    Coroutine? currentStep;

    public HandwashingController() => foam = new(this);

    /// <summary>Steps of the hand-washing check: put soap on the hands, rub them together, and dry them with a towel.</summary>
    public enum InteractionID { None, Soap, Wash, Wipe }

    /// <summary>Current step of the hand-washing check.</summary>
    public InteractionID Interaction { get; private set; } = InteractionID.Soap;

    /// <summary>Unpopped soap bubbles from the dispenser.</summary>
    public List<HandwashingSoapBubble> SoapBubbles { get; } = [];

    /// <summary>Whether the patient's hands are being rubbed together.</summary>
    public bool IsRubbingState
    {
        get;
        set
        {
            field = value;
            handsAnimator.SetBool("Rubbing", value);
        }
    }

    public bool IsMaxBubbles => SoapBubbles.Count >= maxBubbles;

    public bool BubblesSpawned => SoapBubbles.Count >= minBubbles;

    /// <summary>The patient's left and right hands.</summary>
    public HandwashingHand[] Hands => field ??= [leftHandwashingHand, rightHandwashingHand];

    /// <summary>Whether the player drags at least one of the hands.</summary>
    public bool IsHandDragged => Array.Exists(Hands, static hand => hand.IsDragging);

    public bool HasGerms => leftHandwashingHand.GermCount + rightHandwashingHand.GermCount > 0;

    public void SetActiveInteraction(InteractionID newInteractionID)
    {
        Interaction = newInteractionID;
        handwashingPanel.StageSelection();
        if (Interaction == InteractionID.Wash) StartWashingSequence();
        else if (Interaction == InteractionID.Wipe) StartWipingSequence();
    }

    public void Excited() => this.SetTriggerBriefly(handsAnimator, GameRandom.Happens(.5f) ? "SplashLeft" : "SplashRight");

    public void PopRandomBubble()
    {
        var bubble = GameRandom.Pick(SoapBubbles);
        bubble.Disappear();
        SoapBubbles.Remove(bubble);
    }

    protected override void OnCreated()
    {
        option.OnReveal += () => Restart(ref currentStep, Intro());
        option.OnHide += () => StopWashing("Disappear");
        option.OnReset += HandleReset;
        option.OnTimeout += HandleTimeout;
    }

    void HandleReset()
    {
        StopWashing("Reset");
        CanvasPictures.Hide([handwashingSoap, handwashingWipe, handsGroup]);
    }

    void StopWashing(string handsTrigger)
    {
        Interaction = InteractionID.Soap;
        IsRubbingState = false;
        currentStep?.Stop();
        Sound.Stop(HandwashingHand.WashingLoopSoundGroup);
        handsAnimator.SetBool("Active", false);
        this.SetTriggerBriefly(handsAnimator, handsTrigger);
        PutToolsAway();
    }

    void PutToolsAway()
    {
        foreach (var hand in Hands) hand.HandleHide();
        handwashingSoap.HandleHide();
        handwashingWipe.HandleHide();
        handwashingSoap.DisableBubbles();
        SoapBubbles.Clear();
        foam.Hide();
    }

    void HandleTimeout()
    {
        if (Interaction == InteractionID.Soap) handwashingSoap.HandleTimeout();
        else if (Interaction == InteractionID.Wash) this.SetTriggerBriefly(handsAnimator, "Wave");
        else if (Interaction == InteractionID.Wipe) handwashingWipe.HandleTimeout();
    }

    IEnumerator<Wait> Intro()
    {
        handsGroup.SetShown(true);
        foreach (var hand in Hands) hand.SetHandArmSprites(ChildHands.FindForCurrentPatient(childHands));
        yield return Wait.Seconds(.8f);
        handsAnimator.SetBool("Active", true);
        yield return Wait.Seconds(.8f);
        Excited();
        foreach (var hand in Hands) hand.germController.SpawnGerms();
        yield return Wait.Seconds(2.2f);
        handwashingSoap.SpawnSoap();
    }

    void StartWashingSequence()
    {
        handwashingSoap.HandleHide();
        foreach (var hand in Hands) hand.StartSoapBubbles();
        foam.Appear();
        Restart(ref currentStep, new GermRemoval(this).RemoveWhileRubbing(onComplete: FinishWashing));
    }

    void FinishWashing()
    {
        Room.PlayAudio(AudioID.HandwashingWashingLoopStop);
        foam.Shrink();
        SetActiveInteraction(InteractionID.Wipe);
    }

    void StartWipingSequence()
    {
        handwashingWipe.Spawn();
        Restart(ref currentStep, new HandDrying(this).DryWhileWiping(onComplete: CelebrateCleanHands));
    }

    void CelebrateCleanHands()
    {
        this.SetTriggerBriefly(handsAnimator, "Cheer");
        SetActiveInteraction(InteractionID.None);
        handwashingWipe.HandleHide();
        After(ref currentStep, seconds: .4f, () => Array.ForEach(Hands, static hand => hand.Shine()));
        option.Complete(1.2f);
    }
}
