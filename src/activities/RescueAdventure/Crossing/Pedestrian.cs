namespace Mobbi.RescueAdventure;

/// <summary>
/// Person who crosses the road. Complains while waiting at the kerb, is startled by horns on the road, and waves after crossing. The player
/// can lift pedestrians, but not move them sideways.
/// </summary>
public sealed class Pedestrian : Human, IPedestrian
{
    /// <summary>Interval between complaints of a waiting pedestrian, in seconds.</summary>
    const float ComplainTime = 6.5f;

    const float CelebrateTime = 1;

    /// <summary>Delay between a pedestrian's startled scream and the moment they freeze, in seconds.</summary>
    const float FreezeDelay = .4f;

    /// <summary>How long a startled pedestrian freezes, in seconds.</summary>
    const float FreezeTime = .6f;

    /// <summary>Path follower that moves the pedestrian across the road.</summary>
    public PathFollowingPedestrian pathFollower = null!;

    public SoundClip[] impatientAudio = [];
    public SoundClip[] getAttentionAudio = [];
    public SoundClip[] positiveAudio = [];

    public SoundClip startledAudio = null!;

    readonly PatienceTimer patience = new(ComplainTime);
    Coroutine? startledReaction;

    public PedestrianState State { get; set; }

    public bool IsCelebrating => State == PedestrianState.Celebrating;

    bool IsVeryAgitated => patience.Level == AgitationLevel.High;

    bool IsStartled => startledReaction is { IsRunning: true };

    public void Celebrate(Action thenWhat)
    {
        PlayOnce(GameRandom.Pick(positiveAudio));
        this.LookAtViewer(3);
        SetTriggerBriefly("Wave", resetAfter: .5f);
        ExpressionChange(HumanExpression.Singing, seconds: 3);
        After(CelebrateTime, thenWhat);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsCelebrating) base.OnPointerDown(eventData);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        startledReaction?.Stop();
        pathFollower.PauseForDrag();
        draggingPlane = GetDraggingPlane();
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        pathFollower.ContinueAfterLanding();
    }

    public override void OnTap(PointerEvent eventData)
    {
        PlayOnce(GameRandom.Pick(positiveAudio));
        ExpressionChange(HumanExpression.Laughing, seconds: 1);
    }

    public override Quaternion GetDropRotation() => Transform.Rotation;

    public override Quaternion GetDragRotation(Vector3 dragVelocity) => Transform.Rotation;

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        patience.Update(isWaiting: State == PedestrianState.Waiting);
        if (patience.IsTimeToComplain && currentWalkSpeed == 0) Complain();
        if (State != PedestrianState.Crossing || IsStartled) return;
        if (StopAndGoController.Instance.IsHornBlown) Restart(ref startledReaction, BeStartled());
        else ExpressionChange(HumanExpression.Smiling, seconds: 1);
    }

    // Moves the dragged pedestrian vertically only.
    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.Position = Transform.Position with { Y = position.Y };

    void Complain()
    {
        this.LookAtViewer(3);
        if (GameRandom.Happens(.4f)) ShowImpatience();
        else AttractAttention();
        ExpressionChange(GameRandom.Happens(.5f) ? HumanExpression.Shy : HumanExpression.ScaredNervous, seconds: 1.4f);
        patience.RaiseLevel();
    }

    void ShowImpatience()
    {
        PlayOnce(GameRandom.Pick(impatientAudio));
        SetTriggerBriefly(IsVeryAgitated ? "Impatient2" : "Impatient1", resetAfter: .2f);
    }

    void AttractAttention()
    {
        PlayOnce(GameRandom.Pick(getAttentionAudio));
        SetTriggerBriefly(IsVeryAgitated ? "AttractAttention2" : "AttractAttention1", resetAfter: .2f);
    }

    IEnumerator<Wait> BeStartled()
    {
        yield return Wait.Seconds(GameRandom.Range(0, .4f));
        PlayOnce(startledAudio);
        ExpressionChange(HumanExpression.Screaming, seconds: .8f);
        animator.SetTrigger("Freak");
        yield return Wait.Seconds(FreezeDelay);
        pathFollower.StopFollowing();
        yield return Wait.Seconds(FreezeTime);
        pathFollower.StartFollowing();
    }
}
