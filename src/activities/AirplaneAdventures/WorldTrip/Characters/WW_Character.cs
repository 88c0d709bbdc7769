using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Base class for the people and animals of the world trip, who can sit, eat, slip on ice and go down slides.</summary>
public abstract class WW_Character : ComplexCharacter, ITimeOutHandler, ITriggerEnter
{
    public enum CharacterId { Generic, Pilot, Rulla, Gulvo, BabyPanda, Panda, BabyPenguin, Penguin, Toucan, Monkey, BabyElephant,
        IslandLady }

    public WW_Controller game = null!;
    public CharacterId id;

    /// <summary>Whether the character is too large for the plane's seats and for small snap pegs.</summary>
    public bool isOversized;

    public bool hasHands;
    public bool onIce;
    public EatingParticles eatingParticles = null!;
    public float maxIceSpeed = 3;
    public float iceFriction = .13f;

    /// <summary>Bounds for a character that slips on the ice, which keep it within the player's reach.</summary>
    public Bounds playArea;

    public AudioId slipping = AudioId.LooseBallance_Generic;
    public AudioId jump = AudioId.Celebrate_Generic;
    public AudioId collide = AudioId.Bump;
    public AudioId eat = AudioId.Munch_Generic;

    /// <summary>Minimum relative speed at which colliding characters knock each other over, in units per second.</summary>
    const float KnockOverSpeed = 3;

    readonly Eating eating;
    VelocityTracker dragVelocity;
    bool isPerformingInteraction;

    protected WW_Character() => eating = new(this);

    public event Action<WW_Character, BaseSnapPeg>? SnapToPegEvent;

    public event Action<WW_Character>? OnTapEvent, OnBeingDragEvent, CheckForIceEvent, OnCollisionEnterEvent;

    public bool IsSliding { get; private set; }

    public bool IsEating => eating.IsEating;

    /// <summary>Whether the player can drag the character. False for passengers during a flight.</summary>
    public bool IsDraggable { get; set; } = true;

    public override bool CanBeDragged => IsDraggable && !IsEating && !IsSliding;

    public bool IsTappable { get; set; } = true;

    /// <summary>
    /// World trip location that the character belongs to. It is the character's parent while the character is not on a snap peg.
    /// </summary>
    public Transform? DragParent { get; private set; }

    public WW_Item? HeldItem => FindHeldItem<WW_Item>();

    /// <summary>Whether the character is standing on the ground and free to move.</summary>
    public bool IsFreeToMove => Seat is null && !IsSliding && CanWalk() && IsActiveAndEnabled;

    protected Transform CameraTransform => game.MainCam.Transform;

    protected override void OnCreated()
    {
        base.OnCreated();
        animator.ClipEventReached += AnimEvent_BurstEatingParticles;
    }

    /// <summary>Sets whether the player can tap and drag the character.</summary>
    internal void SetInteractable(bool isInteractable)
    {
        IsTappable = isInteractable;
        IsDraggable = isInteractable;
    }

    public virtual void HandleTimeOut() { }

    /// <summary>Makes the character greet the plane after its landing. Does nothing by default.</summary>
    /// <param name="target">Point that the character turns towards.</param>
    public virtual void Greet(Transform target) { }

    public override void OnTap(PointerEvent eventData)
    {
        OnTapEvent?.Invoke(this);
        if (IsTappable && !IsSliding) PerformInteraction();
    }

    /// <summary>Starts the character's reaction to a tap. Returns false if it is still reacting to a previous tap.</summary>
    public bool PerformInteraction()
    {
        if (isPerformingInteraction) return false;
        isPerformingInteraction = true;
        CallAfter(PlayTapReaction(), DoneInteraction);
        return true;
    }

    /// <summary>Plays the character's reaction to a tap.</summary>
    /// <returns>Cooldown during which further taps are ignored, in seconds.</returns>
    protected abstract float PlayTapReaction();

    void DoneInteraction()
    {
        isPerformingInteraction = false;
        if (IsFreeToMove) TurnToCamera();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        OnBeingDragEvent?.Invoke(this);
        onIce = false;
        dragVelocity = new(Transform.Position);
        UnMountAnimal(mountedAnimal);
        Transform.Parent = DragParent;
        base.OnBeginDrag(eventData);
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        // Margin at the edge of the screen, in units. The character is kept on the screen, because it would not walk back on its own.
        const float EdgeMargin = .8f;
        float maxX = game.MainCam.GetRightEdge(position).X - EdgeMargin;
        position.X = Math.Clamp(position.X, -maxX, maxX);
        base.HandleOnDragUpdate(position, rotation, eventData);
        dragVelocity.Update(position);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        // Attached again here, since the peg only does so if the drag has detached the character.
        if (Seat is { } peg) MountAnimal(peg.GetInParents<Animal>(), peg);
        base.DragEnd(eventData);
        if (IsFreeToMove && CheckForIce()) Knock(dragVelocity.Velocity with { Z = 0 });
    }

    public override void Land()
    {
        base.Land();
        OnCollisionEnterEvent?.Invoke(this);
    }

    public void SetDragParent(Transform land) => DragParent = land;

    public void SnapToPeg(BaseSnapPeg peg)
    {
        navMeshAgent?.IsEnabled = false;
        SitOn(peg);
    }

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg)
    {
        // The parent is set while the character is still being dragged, so that the character leaves with the plane and not with its
        // location.
        Transform.Parent = peg.Transform;
        SnapToPegEvent?.Invoke(this, peg);
    }

    protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg) => Transform.Parent = DragParent;

    public bool CheckForIce()
    {
        CheckForIceEvent?.Invoke(this);
        return onIce;
    }

    /// <summary>Makes the character stop walking. On ice, the character also slips and slides forward.</summary>
    public void Slip(bool isOnIce)
    {
        Stop();
        if (isOnIce) Knock(Transform.Forward);
    }

    public void Knock(Vector3 velocity) => RunCoroutine(SlipAcrossIce(velocity));

    IEnumerator<Wait> SlipAcrossIce(Vector3 bump)
    {
        const float MinSeconds = 1.5f;
        game.PlayVO(slipping);
        var token = taskGeneration.StartNew();
        IceSlip slip = new(this, bump with { Y = 0 });
        for (float time = 0; token.IsCurrent && (slip.IsMoving || time < MinSeconds); time += Time.Delta)
        {
            slip.Update();
            yield return Wait.NextFrame;
        }
    }

    public void Stop() => taskGeneration.Cancel();

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Object.Get<WW_Character>() is not { } neighbour) return;
        OnCollisionEnterEvent?.Invoke(this);
        if (!onIce || !IsFreeToMove) return;
        bool isKnockedOver = Vector3.Distance(bodyVelocity, neighbour.BodyVelocity) > KnockOverSpeed;
        SetTriggerBriefly(isKnockedOver ? "Land" : "LoseBalance", resetAfter: .15f);
        Knock(Transform.Position - neighbour.Transform.Position);
        game.PlayAudio(collide);
    }

    public void Slide(WW_SlideLine line) => RunCoroutine(SlideCoroutine(line.Line));

    IEnumerator<Wait> SlideCoroutine(Line line)
    {
        SlideRide ride = new(this, line, startSpeed: 2 * walkMaxSpeed);
        IsSliding = true;
        DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);
        SetTriggerBriefly("JumpToSlide", resetAfter: .1f);
        animator.SetBool("isSliding", true);
        game.PlayVO(jump);
        try
        {
            yield return ride.JumpOntoSlide();
            animator.SetTrigger("Slide");
            while (ride.IsOnSlide)
            {
                ride.Accelerate();
                yield return Wait.NextFrame;
                ride.Brake();
            }
        }
        finally
        {
            // This also runs if the location is deactivated during the slide.
            LeaveSlide(ride);
        }
    }

    void LeaveSlide(SlideRide ride)
    {
        ride.MoveToEnd();
        IsSliding = false;
        animator.SetBool("isSliding", false);
        bodyVelocity = Transform.Forward * ride.Speed;
        animator.SetTrigger("Idle");
    }

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        Eat();
    }

    public void Eat()
    {
        if (HeldItem is { isEdible: true } food) RunCoroutine(eating.EatServing(food, taskGeneration.StartNew()));
    }

    void AnimEvent_BurstEatingParticles(ClipEvent clipEvent)
    {
        if (clipEvent.Name == "Chew") eatingParticles.Burst((int)clipEvent.Number, 3);
    }

    public override void TurnTo(Transform targetTransform)
    {
        if (Seat is null && !IsSliding) base.TurnTo(targetTransform);
    }

    public override void SetRodeoSpeed(float mountedAnimalWalkSpeed) { }
}
