namespace Mobbi.RescueAdventure;

/// <summary>Holds the sign. A tap on him stops the cars or lets them go, and now and then he shows what could be done.</summary>
public sealed class PoliceMan : Human
{
    /// <summary>Seconds from one prompt to the next, and how many are quiet before one is not.</summary>
    const float CallToActionTime = 8;
    const int QuietCalls = 2;

    const float HeadShakeTime = 2;

    public Sign sign = null!;

    public SoundClip negativeReaction = null!;
    public SoundClip shortNegativeReaction = null!;
    public SoundClip callToAction = null!;
    public SoundClip attentionClip = null!;

    /// <summary>Swings from side to side before him.</summary>
    public Transform headShakeTarget = null!;

    Coroutine? introduction;
    Coroutine? headShake;
    float actionTime;
    int calls;
    bool isIntroduced;

    static StopAndGoController Game => StopAndGoController.Instance;

    public override bool CanBeDragged => false;

    /// <summary>He stands where he is needed: a finger is a tap from its first moment.</summary>
    public override void OnPointerDown(PointerEvent eventData)
    {
        bool stop = Game.TryToggleTrafficFlow();
        ToggleStopSign(stop);
        if (!stop) sign.EndHint();
        calls = 0;
        actionTime = 0;
    }

    public override void OnPointerClick(PointerEvent eventData) { }

    public void ToggleStopSign(bool shouldShowStopSign) => sign.Show(shouldShowStopSign);

    /// <summary>Waves, and shows what his sign is for as soon as somebody wants to cross.</summary>
    public void Introduce() => Restart(ref introduction, SceneIntro());

    public void HandleTransitionAway()
    {
        introduction?.Stop();
        sign.EndHint();
    }

    /// <summary>A tap that changes nothing now.</summary>
    public void NotifyNonAction()
    {
        ExpressionChange(
            Chance.Pick([HumanExpression.Hungry, HumanExpression.Shy, HumanExpression.Pleased, HumanExpression.Mischievous]), .5f);
        PlayOnce(shortNegativeReaction);
    }

    /// <summary>A tap while people are on the road: he shakes his head.</summary>
    public void DoNopeAction()
    {
        if (headShake is { IsRunning: true }) return;
        PlayOnce(negativeReaction);
        ExpressionChange(HumanExpression.Surprised, HeadShakeTime);
        SetTemporaryObjectOfInterest(headShakeTarget, HeadShakeTime, true);
        headShakeTarget.Object.IsActive = true;
        After(ref headShake, HeadShakeTime, () => headShakeTarget.Object.IsActive = false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetLayerWeight(RescueMoves.SignArm, 1);
        animator.SetFloat("signLift", .52f);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!isIntroduced || !Game.IsActiveScene) return;
        actionTime += Time.Delta;
        if (actionTime < CallToActionTime) return;
        actionTime = 0;
        CallToAction();
        calls++;
    }

    void CallToAction()
    {
        bool roadWaits = !Game.IsTrafficMoving && Game.ArePedestriansClear;
        bool peopleWait = Game.IsTrafficMoving && Game.PedestriansAreWaiting;
        if (!roadWaits && !peopleWait) return;
        this.WaveAtViewer();
        PlayOnce(calls > QuietCalls ? attentionClip : callToAction);
        if (calls <= QuietCalls) return;
        sign.Hint(stop: Game.IsTrafficMoving, .4f);
        calls = 1;
    }

    IEnumerator<Wait> SceneIntro()
    {
        isIntroduced = false;
        yield return Wait.Seconds(.5f);
        this.WaveAtViewer();
        yield return Wait.Until(static () => Game.PedestriansAreWaiting);
        yield return Wait.Seconds(.6f);
        PlayOnce(attentionClip);
        this.WaveAtViewer();
        yield return Wait.Seconds(.7f);
        sign.Hint(stop: true, .7f);
        isIntroduced = true;
    }
}
