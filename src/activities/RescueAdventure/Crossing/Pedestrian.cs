namespace Mobbi.RescueAdventure;

/// <summary>
/// Somebody who wants to cross. He grows impatient at the kerb, smiles on the way unless a horn gives him a fright, and waves on the other
/// side. A finger can only lift him up.
/// </summary>
public sealed class Pedestrian : Human, IPedestrian
{
    const float ComplainTime = 6.5f;
    const float CelebrateTime = 1;

    /// <summary>Seconds of a fright: until he stops, and until he goes on.⧉2</summary>
    const float FreezeDelay = .4f;
    const float FreezeTime = .6f;

    public PathFollowingPedestrian pathFollower = null!;

    public SoundClip[] impatientAudio = [];
    public SoundClip[] getAttentionAudio = [];
    public SoundClip[] positiveAudio = [];

    public SoundClip startledAudio = null!;

    readonly PatienceTimer patience = new(ComplainTime);
    Coroutine? fright;
    Coroutine? goingOn;

    public PedestrianState State { get; set; }

    public bool IsCelebrating { get; private set; }

    bool IsStartled => fright is { IsRunning: true };

    public void Celebrate(Action thenWhat)
    {
        if (IsCelebrating) return;
        IsCelebrating = true;
        PlayOnce(Chance.Pick(positiveAudio));
        this.LookAtViewer(3);
        Trigger("Wave", .5f);
        ExpressionChange(HumanExpression.Singing, 3);
        After(CelebrateTime, () =>
        {
            IsCelebrating = false;
            thenWhat();
        });
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsCelebrating) base.OnPointerDown(eventData);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        fright?.Stop();
        goingOn?.Stop();
        pathFollower.StopFollowing();
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        Restart(ref goingOn, GoOnWhenLanded());
    }

    public override void OnTap(PointerEvent eventData)
    {
        PlayOnce(Chance.Pick(positiveAudio));
        ExpressionChange(HumanExpression.Laughing, 1);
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
        if (patience.UpdateWait(State == PedestrianState.Waiting) && currentWalkSpeed == 0) Complain();
        if (State != PedestrianState.Crossing || IsStartled) return;
        if (StopAndGoController.Instance.IsHornBlown) Restart(ref fright, BeStartled());
        else ExpressionChange(HumanExpression.Smiling, 1);
    }

    // Up and down only.
    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.Position = Transform.Position with { Y = position.Y };

    void Complain()
    {
        this.LookAtViewer(3);
        bool isImpatient = Chance.Happens(.4f);
        bool isHigh = patience.Level == AgitationLevel.High;
        PlayOnce(Chance.Pick(isImpatient ? impatientAudio : getAttentionAudio));
        Trigger((isImpatient ? "Impatient" : "AttractAttention") + (isHigh ? 2 : 1), .2f);
        ExpressionChange(Chance.Happens(.5f) ? HumanExpression.Shy : HumanExpression.ScaredNervous, 1.4f);
        patience.Escalate();
    }

    IEnumerator<Wait> BeStartled()
    {
        yield return Wait.Seconds(Chance.Range(0, .4f));
        PlayOnce(startledAudio);
        ExpressionChange(HumanExpression.Screaming, .8f);
        animator.SetTrigger("Freak");
        yield return Wait.Seconds(FreezeDelay);
        pathFollower.StopFollowing();
        yield return Wait.Seconds(FreezeTime);
        pathFollower.StartFollowing();
    }

    IEnumerator<Wait> GoOnWhenLanded()
    {
        while (isInAir || !IsIdle()) yield return Wait.Frame;
        pathFollower.StartFollowing();
    }
}
