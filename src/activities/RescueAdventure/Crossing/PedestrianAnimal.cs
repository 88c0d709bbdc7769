namespace Mobbi.RescueAdventure;

/// <summary>Animal that crosses the road.</summary>
public sealed class PedestrianAnimal : Animal, IPedestrian
{
    /// <summary>Interval between possible complaints of a waiting animal, in seconds.</summary>
    const float ComplainTime = 8;

    const float CelebrateTime = 1.25f;

    /// <summary>Probability that a waiting animal complains after each <see cref="ComplainTime"/>, from 0 to 1.</summary>
    const float ComplaintProbability = .85f;

    /// <summary>Path follower that moves the animal across the road.</summary>
    public PathFollowingPedestrian pathFollower = null!;

    public SoundClip[] impatientAudio = [];
    public SoundClip[] getAttentionAudio = [];
    public SoundClip[] positiveAudio = [];

    /// <summary>Animator triggers for the animal's celebration after crossing the road.</summary>
    public string[] celebrateAnimations = ["AttractAttention1"];

    readonly PatienceTimer patience = new(ComplainTime);

    public PedestrianState State { get; set; }

    public bool IsCelebrating => State == PedestrianState.Celebrating;

    public void Celebrate(Action thenWhat)
    {
        PlayOnce(GameRandom.Pick(positiveAudio));
        this.LookAtViewer(3);
        SetTriggerBriefly(GameRandom.Pick(celebrateAnimations), resetAfter: .5f);
        After(CelebrateTime, thenWhat);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsCelebrating) base.OnPointerDown(eventData);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        pathFollower.PauseForDrag();
        draggingPlane = GetDraggingPlane();
        base.OnBeginDrag(eventData);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData) => pathFollower.ContinueAfterLanding();

    public override void OnTap(PointerEvent eventData) => PlayOnce(GameRandom.Pick(positiveAudio));

    public override Quaternion GetDropRotation() => Transform.Rotation;

    public override Quaternion GetDragRotation(Vector3 dragVelocity) => Transform.Rotation;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        patience.Update(isWaiting: State == PedestrianState.Waiting);
        if (patience.IsTimeToComplain && currentWalkSpeed == 0 && GameRandom.Happens(ComplaintProbability)) Complain();
    }

    // Moves the dragged animal vertically only.
    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.Position = Transform.Position with { Y = position.Y };

    void Complain()
    {
        this.LookAtViewer(3);
        if (GameRandom.Happens(.5f)) ShowImpatience();
        else AttractAttention();
        patience.RaiseLevel();
    }

    void ShowImpatience()
    {
        PlayOnce(GameRandom.Pick(impatientAudio));
        string gesture = patience.Level == AgitationLevel.High ? "Impatient2" : "Impatient1";
        SetTriggerBriefly(gesture, resetAfter: .2f);
    }

    void AttractAttention()
    {
        PlayOnce(GameRandom.Pick(getAttentionAudio));
        SetTriggerBriefly("AttractAttention1", resetAfter: .2f);
    }
}
