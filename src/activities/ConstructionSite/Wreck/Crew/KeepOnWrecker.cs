namespace Mobbi.ConstructionSite;

/// <summary>
/// Builder who carries segments to the tower, watches the crane and cheers. While riding on the crane or the wrecking ball, he screams at
/// high speed, and may vomit afterwards.
/// </summary>
public sealed class KeepOnWrecker : SiteWorker
{
    /// <summary>Game time of the last footstep sound of any builder, in seconds.</summary>
    static double lastFootstepTime;

    public Transform itemHoldParent = null!;
    public SoundSource screamSource = null!;
    public string joyClips = "vo_character_hooray";
    public string uffClips = "vo_character_effort";
    public string vomitClips = "vo_character_vomit";

    /// <summary>Whether the builder is fetching a tower segment or carrying it to the tower.</summary>
    internal bool isBusy;

    readonly CraneWatch craneWatch;
    readonly RideReactions rideReactions;

    public KeepOnWrecker()
    {
        craneWatch = new(this);
        rideReactions = new(this);
    }

    public override bool CanBeDragged => !isBusy;

    bool isInWaitMode => craneWatch.IsActive;

    static KeepOnWreckingActivityController Controller => KeepOnWreckingActivityController.Instance;

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.EventReached += eventName =>
        {
            if (eventName == SiteAnimators.Puke) PlayVoice(vomitClips);
        };
    }

    public void BuildTowerSegment(SceneObject towerSegment) =>
        StartTask(new SegmentDelivery(this, towerSegment).BuildTowerSegmentCoroutine);

    public void Celebrate(bool doVO)
    {
        StopTask();
        animator.SetTrigger(GameRandom.Happens(1 / 3f) ? "Jump" : "Happy");
        if (doVO) PlayVoice(joyClips);
    }

    public void SetAngularSpinSpeed(float angularSpinSpeed)
    {
        const float MaxSpinSpeed = 200;
        animator.SetFloat("angularSpinSpeed", MathF.Min(MathF.Abs(angularSpinSpeed), MaxSpinSpeed));
    }

    public override bool IsIdle() => base.IsIdle() && !isBusy;

    /// <summary>
    /// Makes the builder wave. The wave is silent, except when the crane operator waves at the camera, or another builder waves at the
    /// crane.
    /// </summary>
    public override void WaveAt(Transform waveTarget)
    {
        SetTemporaryObjectOfInterest(waveTarget, timeOut: 3, overrideCurrent: true);
        animator.SetTrigger("Wave");
        ResetTrigger("Wave", delay: .2f);
        bool isOperator = Controller.wreckingCrane.Operator == this;
        bool wavesAtPlayer = waveTarget == Camera.GetCameraOf(this).Transform;
        bool isAudible = isOperator ? wavesAtPlayer : !wavesAtPlayer;
        if (isAudible) PlayOnce(hiClip);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!isInAir && SnapPeg is null) RestartWatching();
    }

    public override void Land()
    {
        base.Land();
        if (Controller.wreckTower.IsStanding) RestartWatching();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (isInAir) return;
        PlayVoice(isBusy ? uffClips : "vo_character_giggle");
        if (!isBusy) animator.SetTrigger("Tickle");
        if (isInWaitMode) WaitMode();
    }

    void WaitMode()
    {
        if (Controller.wreckTower.CurrentStructure is { IsWrecked: false }) StartTask(craneWatch.WaitModeCoroutine);
    }

    public override void PlayFootStepAudioClip()
    {
        const double MinFootstepInterval = .05;
        if (Math.Abs(Time.Now - lastFootstepTime) <= MinFootstepInterval) return;
        lastFootstepTime = Time.Now;
        base.PlayFootStepAudioClip();
    }

    /// <summary>Makes the builder watch the crane, after choosing at random whether to face the crane or the camera first.</summary>
    internal void RestartWatching()
    {
        craneWatch.ForgetLastTurn();
        WaitMode();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        rideReactions.Update();
    }
}
