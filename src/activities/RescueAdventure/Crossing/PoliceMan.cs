namespace Mobbi.RescueAdventure;

/// <summary>
/// Police officer with the stop sign at the pedestrian crossing. Tapping him stops or starts the traffic. He prompts an idle player.
/// </summary>
public sealed class PoliceMan : Human
{
    /// <summary>Idle time before the police officer prompts the player, in seconds.</summary>
    const float PromptInterval = 8;

    /// <summary>Number of plain prompts before the police officer also blows his whistle and hints with the sign.</summary>
    const int PromptsBeforeHint = 3;

    const float HeadShakeTime = 2;

    public Sign sign = null!;

    public SoundClip negativeReaction = null!;
    public SoundClip shortNegativeReaction = null!;
    public SoundClip callToAction = null!;
    public SoundClip attentionClip = null!;

    /// <summary>Swinging look target in front of the police officer, which makes him shake his head.</summary>
    public Transform headShakeTarget = null!;

    Coroutine? introduction;
    Coroutine? headShake;

    /// <summary>Time since the police officer was last tapped or last prompted the player, in seconds.</summary>
    float actionTime;

    int promptCount;
    bool isIntroduced;

    static StopAndGoController Game => StopAndGoController.Instance;

    public override bool CanBeDragged => false;

    /// <summary>
    /// Stops or starts the traffic on press. There is no need to wait for the release, because the police officer cannot be dragged.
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

    /// <summary>Plays the introduction: the police officer waves, and shows the stop sign once a pedestrian is waiting.</summary>
    public void StartIntroduction() => Restart(ref introduction, SceneIntro());

    public void HandleTransitionAway()
    {
        introduction?.Stop();
        sign.EndHint();
    }

    /// <summary>Plays the police officer's reaction to a tap that currently has no effect.</summary>
    public void NotifyNonAction()
    {
        ExpressionChange(GameRandom.Pick([HumanExpression.Hungry, HumanExpression.Shy, HumanExpression.Pleased,
            HumanExpression.Mischievous]), seconds: .5f);
        PlayOnce(shortNegativeReaction);
    }

    /// <summary>Makes the police officer shake his head, because the traffic cannot start while pedestrians are on the road.</summary>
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
    /// Prompts the player to tap the police officer, if a tap would be useful now. Some prompts also turn the sign briefly as a hint.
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
