using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Soap on the hands, rub until the germs are gone, and wipe them dry.</summary>
sealed class HandwashingController : Component
{
    const int minBubbles = 9;
    const int maxBubbles = 24;
    const float PopSeconds = .2f;
    const string handwashingRubSoungGroup = "sfx_dd_checkup_hand_towel";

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

    Coroutine? intro;
    Coroutine? washing;
    Coroutine? wiping;
    Coroutine? shining;
    Coroutine? foaming;

    public enum InteractionID { None, Soap, Wash, Wipe }

    public InteractionID Interaction { get; private set; } = InteractionID.Soap;

    /// <summary>Those from the dispenser that have not popped.</summary>
    public List<HandwashingSoapBubble> SoapBubbles { get; } = [];

    public bool IsRubbingState
    {
        get;
        set => handsAnimator.SetBool("Rubbing", field = value);
    }

    public bool IsMaxBubbles => SoapBubbles.Count >= maxBubbles;
    public bool BubblesSpawned => SoapBubbles.Count >= minBubbles;

    HandwashingHand[] Hands => field ??= [leftHandwashingHand, rightHandwashingHand];
    bool IsWipeNearHands => IsWipeNear(leftHandwashingHand) || IsWipeNear(rightHandwashingHand);

    public void SetActiveInteraction(InteractionID newInteractionID)
    {
        Interaction = newInteractionID;
        handwashingPanel.StageSelection();
        if (Interaction == InteractionID.Wash) StartWashingSequence();
        else if (Interaction == InteractionID.Wipe) StartWipingSequence();
    }

    public void Excited() => this.Trigger(handsAnimator, Chance.Happens(.5f) ? "SplashLeft" : "SplashRight");

    protected override void OnCreated()
    {
        option.OnReveal += () => Restart(ref intro, Intro());
        option.OnHide += () => End("Disappear");
        option.OnReset += HandleReset;
        option.OnTimeout += HandleTimeout;
    }

    bool IsWipeNear(HandwashingHand hand) => Vector2.Distance(handwashingWipe.PositionInSteps(), hand.HandPosition) <= 2.5f;

    void HandleReset()
    {
        End("Reset");
        CanvasPictures.Hide([handwashingSoap, handwashingWipe, handsGroup]);
    }

    void End(string movement)
    {
        Interaction = InteractionID.Soap;
        IsRubbingState = false;
        CoroutineExtensions.Stop(intro, washing, wiping, shining, foaming);
        Sound.Stop(HandwashingHand.WashingLoopSoundGroup);
        handsAnimator.SetBool("Active", false);
        this.Trigger(handsAnimator, movement);
        foreach (var hand in Hands) hand.HandleHide();
        handwashingSoap.HandleHide();
        handwashingWipe.HandleHide();
        handwashingSoap.DisableBubbles();
        SoapBubbles.Clear();
        bubbleParticleSystem.Rate = 0;
        soapBubbleBackgroundGroup.SetShown(false);
    }

    void HandleTimeout()
    {
        if (Interaction == InteractionID.Soap) handwashingSoap.HandleTimeout();
        else if (Interaction == InteractionID.Wash) this.Trigger(handsAnimator, "Wave");
        else if (Interaction == InteractionID.Wipe) handwashingWipe.HandleTimeout();
    }

    IEnumerator<Wait> Intro()
    {
        handsGroup.SetShown(true);
        foreach (var hand in Hands) hand.SetHandArmSprites(ChildHands.OfPatient(childHands));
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
        Restart(ref foaming, Foam());
        Restart(ref washing, Wash());
    }

    IEnumerator<Wait> Wash()
    {
        float killInterval = 3f / rightHandwashingHand.GermCount;
        float killTime = 0;
        float popTime = 0;
        while (leftHandwashingHand.GermCount + rightHandwashingHand.GermCount > 0)
        {
            if (IsRubbingState && killTime >= killInterval)
            {
                killTime = 0;
                foreach (var hand in Hands) hand.germController.KillGerm();
            }
            if (IsRubbingState && popTime >= PopSeconds && SoapBubbles.Count > 0)
            {
                popTime = 0;
                var bubble = Chance.Pick(SoapBubbles);
                bubble.Disappear();
                SoapBubbles.Remove(bubble);
            }
            killTime += Time.Delta;
            popTime += Time.Delta;
            yield return Wait.Frame;
        }
        Room.PlayAudio(AudioID.HandwashingWashingLoopStop);
        bubbleParticleSystem.Rate = 0;
        var foam = soapBubbleBackgroundGroup;
        Restart(ref foaming, foam.Grow(foam.Scale(), .4f, .15f, 1.5f, () => foam.SetShown(false)));
        SetActiveInteraction(InteractionID.Wipe);
    }

    IEnumerator<Wait> Foam()
    {
        yield return Wait.Until(() => IsRubbingState);
        soapBubbleBackgroundGroup.SetShown(true);
        bubbleParticleSystem.Rate = 8;
        yield return Over(1, t => soapBubbleBackgroundGroup.SetScale(ArcTween.Lerp(0, 1, .15f, t)));
        for (float time = 0; ; time += (IsRubbingState ? .8f : .4f) * Time.Delta)
        {
            soapBubbleBackgroundGroup.SetScale(1 + (IsRubbingState ? .2f : .1f) * MathF.Sin(MathF.Tau * time));
            yield return Wait.Frame;
        }
    }

    void StartWipingSequence()
    {
        handwashingWipe.Spawn();
        Restart(ref wiping, Wipe());
    }

    IEnumerator<Wait> Wipe()
    {
        List<HandwashingSoapBubble> left = [.. SoapBubbles, .. leftHandwashingHand.bubbles, .. rightHandwashingHand.bubbles];
        Chance.Shuffle(left);
        for (float wipeTime = 0, popTime = 0; wipeTime <= 2 && left.Exists(static bubble => bubble.IsAvailable); popTime += Time.Delta)
        {
            if ((handwashingWipe.IsDragging || handwashingWipe.IsTapping) && IsWipeNearHands)
            {
                if (!Sound.IsPlaying(handwashingRubSoungGroup)) Room.PlayAudio(AudioID.HandwashingWipeRub);
                if (popTime >= PopSeconds)
                {
                    popTime = 0;
                    left.First(static bubble => bubble.IsAvailable).Disappear();
                }
                wipeTime += Time.Delta;
            }
            yield return Wait.Frame;
        }
        foreach (var bubble in left) bubble.Disappear();
        this.Trigger(handsAnimator, "Cheer");
        SetActiveInteraction(InteractionID.None);
        handwashingWipe.HandleHide();
        After(ref shining, .4f, () => Array.ForEach(Hands, static hand => hand.Shine()));
        option.Succeed(1.2f);
    }
}
