namespace Mobbi.RescueAdventure;

/// <summary>An animal that wants to cross, in its own way.</summary>
public sealed class PedestrianAnimal : Animal, IPedestrian
{
    const float ComplainTime = 8;
    const float CelebrateTime = 1.25f;

    public PathFollowingPedestrian pathFollower = null!;

    public SoundClip[] impatientAudio = [];
    public SoundClip[] getAttentionAudio = [];
    public SoundClip[] positiveAudio = [];

    /// <summary>How it shows that it is glad: any of these.</summary>
    public string[] celebrateAnimations = ["AttractAttention1"];

    readonly PatienceTimer patience = new(ComplainTime);
    Coroutine? goingOn;

    public PedestrianState State { get; set; }

    public bool IsCelebrating { get; private set; }

    public void Celebrate(Action thenWhat)
    {
        if (IsCelebrating) return;
        IsCelebrating = true;
        PlayOnce(Chance.Pick(positiveAudio));
        this.LookAtViewer(3);
        Trigger(Chance.Pick(celebrateAnimations), .5f);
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
        goingOn?.Stop();
        pathFollower.StopFollowing();
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        Restart(ref goingOn, GoOnWhenLanded());
    }

    public override void OnTap(PointerEvent eventData) => PlayOnce(Chance.Pick(positiveAudio));

    public override Quaternion GetDropRotation() => Transform.Rotation;

    public override Quaternion GetDragRotation(Vector3 dragVelocity) => Transform.Rotation;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Now and then it has forgotten what it is waiting for.
        if (patience.UpdateWait(State == PedestrianState.Waiting) && currentWalkSpeed == 0 && Chance.Happens(.85f)) Complain();
    }

    // Up and down only.
    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.Position = Transform.Position with { Y = position.Y };

    void Complain()
    {
        this.LookAtViewer(3);
        bool isImpatient = Chance.Happens(.5f);
        PlayOnce(Chance.Pick(isImpatient ? impatientAudio : getAttentionAudio));
        Trigger(!isImpatient ? "AttractAttention1" : patience.Level == AgitationLevel.High ? "Impatient2" : "Impatient1", .2f);
        patience.Escalate();
    }

    IEnumerator<Wait> GoOnWhenLanded()
    {
        while (isInAir || !IsIdle()) yield return Wait.Frame;
        pathFollower.StartFollowing();
    }
}
