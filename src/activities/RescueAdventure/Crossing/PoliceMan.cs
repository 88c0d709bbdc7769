namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the police officer with the stop sign at the pedestrian crossing. A tap on him stops the vehicles or makes them drive
/// again. If the player is inactive for a while, he hints at what to do.
/// </summary>
public sealed class PoliceMan : Human
{
    /// <summary>Idle time after which the police officer prompts the player, in seconds.</summary>
    const float PromptInterval = 8;

    /// <summary>Number of prompts before the first one with a hint, for which the police officer also blows his whistle.</summary>
    const int PromptsBeforeHint = 3;

    const float HeadShakeTime = 2;

    public Sign sign = null!;

    public SoundClip negativeReaction = null!;
    public SoundClip shortNegativeReaction = null!;
    public SoundClip callToAction = null!;
    public SoundClip attentionClip = null!;

    /// <summary>Look target that swings from side to side in front of the police officer, and makes him shake his head.</summary>
    public Transform headShakeTarget = null!;

    Coroutine? introduction;
    Coroutine? headShake;

    /// <summary>Time since the last tap on the police officer or his last prompt, in seconds.</summary>
    float actionTime;

    int promptCount;
    bool isIntroduced;

    static StopAndGoController Game => StopAndGoController.Instance;

    public override bool CanBeDragged => false;

    /// <summary>
    /// Stops or starts the traffic as soon as the police officer is pressed. He cannot be dragged, so there is no need to wait for the
    /// release.
    /// </summary>
    public override void OnPointerDown(PointerEvent eventData)
    {
        bool shouldStop = Game.TryToggleTrafficFlow();
        ToggleStopSign(shouldStop);
        if (!shouldStop) sign.EndHint();
        promptCount = 0;
        actionTime = 0;
    }

    public override void OnPointerClick(PointerEvent eventData) { }

    public void ToggleStopSign(bool shouldShowStopSign) => sign.Show(shouldShowStopSign ? Sign.Side.Stop : Sign.Side.Go);

    /// <summary>Starts the introduction: the police officer waves, and hints at the stop sign when a pedestrian is waiting.</summary>
    public void StartIntroduction() => Restart(ref introduction, SceneIntro());

    public void HandleTransitionAway()
    {
        introduction?.Stop();
        sign.EndHint();
    }

    /// <summary>Plays the police officer's reaction to a tap that has no effect at the moment.</summary>
    public void NotifyNonAction()
    {
        ExpressionChange(GameRandom.Pick([HumanExpression.Hungry, HumanExpression.Shy, HumanExpression.Pleased,
            HumanExpression.Mischievous]), seconds: .5f);
        PlayOnce(shortNegativeReaction);
    }

    /// <summary>Makes the police officer shake his head. Called when he is tapped while pedestrians are on the road.</summary>
    public void DoNopeAction()
    {
        if (headShake is { IsRunning: true }) return;
        PlayOnce(negativeReaction);
        ExpressionChange(HumanExpression.Surprised, HeadShakeTime);
        SetTemporaryObjectOfInterest(headShakeTarget, HeadShakeTime, overrideCurrent: true);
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
        animator.SetLayerWeight(RescueAnimators.SignArmLayer, 1);
        animator.SetFloat("signLift", .52f);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!isIntroduced || !Game.IsActiveScene) return;
        actionTime += Time.Delta;
        if (actionTime < PromptInterval) return;
        actionTime = 0;
        promptCount++;
        CallToAction();
    }

    /// <summary>
    /// Makes the police officer prompt the player with a call to action, if a tap on him would be useful. Some of them also show which side
    /// of the sign is needed.
    /// </summary>
    void CallToAction()
    {
        bool carsCanDrive = !Game.IsTrafficMoving && Game.ArePedestriansClear;
        bool pedestriansWait = Game.IsTrafficMoving && Game.PedestriansAreWaiting;
        if (!carsCanDrive && !pedestriansWait) return;
        this.WaveAtViewer();
        bool givesHint = promptCount > PromptsBeforeHint;
        PlayOnce(givesHint ? attentionClip : callToAction);
        if (!givesHint) return;
        sign.Hint(Game.IsTrafficMoving ? Sign.Side.Stop : Sign.Side.Go, seconds: .4f);
        // After the first hint, every second prompt is a hint.
        promptCount = PromptsBeforeHint - 1;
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
        sign.Hint(Sign.Side.Stop, seconds: .7f);
        isIntroduced = true;
    }
}
