namespace Mobbi.FamilyCamping;

/// <summary>
/// Family member at the campfire, who can walk, sit, sing, eat, sleep and hold an object. <see cref="AC_Controller"/> decides when.
/// </summary>
public class AC_MobbiHuman : DraggableCharacter, ICanHoldItem
{
    const float TurnSeconds = .3f;
    const float WaveTime = 3.25f;

    static readonly HopStyle hop = new(Duration: .3f, Trigger: "JumpToSit");

    public MobbiCharacterHead head = null!;
    public AC_MobbiHumanAnim anim = null!;
    public MobbiHumanFace face = null!;
    public AC_MobbiDraggable draggable = null!;

    /// <summary>X coordinate of the shore, beyond which the player cannot drag the character, in units.</summary>
    public float maxXDrag;

    /// <summary>Position to which the character walks after leaving the tent, to sing if there is a song.</summary>
    public Transform singMark = null!;

    /// <summary>
    /// Rotation of the character after a drag to the right, as Euler angles in degrees. Negated after a drag to the left.
    /// </summary>
    public Vector3 dropRotation;

    /// <summary>Parent of the object that the character is holding. Null if the character cannot hold anything.</summary>
    public Transform? holdProp;

    readonly CamperMotion motion;
    readonly CamperHands hands;
    readonly CamperVoice voice;
    Tweener? nudge;

    public AC_MobbiHuman()
    {
        motion = new(this);
        hands = new(this);
        voice = new(this);
    }

    public event Action<AC_MobbiHuman>? OnBeginDragEvent;

    public event Action<AC_MobbiHuman>? OnDragEndEvent;

    public event Action<AC_MobbiHuman>? OnHandleTapEvent;

    /// <summary>Raised when the character has finished eating.</summary>
    public event Action<AC_MobbiHuman>? OnEatenEvent;

    public event Action<AC_MobbiHuman>? OnPlayGuitarEvent;

    public event Action<AC_MobbiHuman>? OnStopGuitarEvent;

    /// <summary>Whether the player is prevented from dragging the character.</summary>
    public bool DragLock { get; set; }

    /// <summary>Whether the character is prevented from holding objects, for example while singing.</summary>
    public bool DisableHolding { get; set; }

    /// <summary>Whether the character is in the tent, or walking in or out.</summary>
    public bool IsInTent { get; set; }

    public bool IsSinging => anim.IsSinging;

    public bool IsHoldingGuitar => anim.IsHoldingGuitar;

    public AC_SnapPeg? SnappedPeg => Seat as AC_SnapPeg;

    public Transform? ItemHoldParent => DisableHolding || IsInTent ? null : holdProp;

    public AC_MobbiProp? HeldProp => hands.Prop;

    public Transform SnapRefTransform => holdProp ?? Transform;

    public bool IsEating => HeldProp?.Get<AC_Food>() is not null;

    Animal? ICanHoldItem.Animal => null;

    protected Transform MainCam => Camera.GetCameraOf(this).Transform;

    public override bool IsIdle() => base.IsIdle() && !motion.IsWalking;

    public override void HandleDragBegin(PointerEvent pointer)
    {
        if (DragLock) return;
        Idle();
        base.HandleDragBegin(pointer);
        draggable.DragRotation = Transform.Rotation;
        SetWalkerEnabled(false);
        OnBeginDragEvent?.Invoke(this);
    }

    public override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        if (IsDragged) base.HandleDragUpdate(Camera.GetCameraOf(this).ClampToShore(position, maxXDrag), rotation, pointer);
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        base.HandleDragEnd(pointer);
        if (Seat is null && !IsInAir) SetWalkerEnabled(true);
        OnDragEndEvent?.Invoke(this);
    }

    public override void HandleTap(PointerEvent pointer) => OnHandleTapEvent?.Invoke(this);

    public override void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        SetWalkerEnabled(false);
        base.HandleAttachedToPeg(peg);
        ResetNeck();
    }

    public override Quaternion GetDropRotation() => Angle.Euler(dropRotation * dragDir);

    public override void Land()
    {
        SetWalkerEnabled(true);
        Sound.Play("toy_land", Transform);
    }

    public void SnapTo(AC_SnapPeg peg) => SitOn(peg);

    /// <summary>Makes the character hop onto a peg. Returns false if the peg is occupied.</summary>
    /// <param name="callback">Called when the character has sat down.</param>
    public bool HopTo(AC_SnapPeg peg, Action? callback)
    {
        if (CanSitOn(peg)) SetWalkerEnabled(false);
        return Motions.HopOnto(peg, callback, style: hop);
    }

    /// <summary>Makes the character walk to a position.</summary>
    /// <param name="stoppingDistance">Distance from the destination at which the character stops, in units.</param>
    /// <param name="callback">Called when the character has arrived.</param>
    /// <param name="alwaysDo">Called at the end of the walk, even if it was interrupted.</param>
    public void WalkTo(Vector3 destination, float stoppingDistance, Action? callback, Action? alwaysDo = null) =>
        motion.WalkTo(destination, stoppingDistance, callback, alwaysDo);

    /// <summary>Stops the character from walking or turning. A hop continues until the landing.</summary>
    public void StopAgent() => motion.Stop();

    /// <summary>
    /// Turns the character towards a target. While the character is walking or seated, only calls <paramref name="callback"/>.
    /// </summary>
    /// <param name="duration">Duration of the turn, in seconds.</param>
    /// <param name="callback">Called after the turn.</param>
    public void TurnTo(Transform target, float duration = TurnSeconds, Action? callback = null) =>
        motion.TurnTo(target, duration, callback);

    public void FaceCamera(float duration)
    {
        TurnTo(MainCam, duration);
        LookAtCamera(duration);
    }

    public void LookAt(Transform target, float duration) => head.SetTemporaryObjectOfInterest(target, duration, overrideCurrent: true);

    public void LookAtCamera(float duration) => LookAt(MainCam, duration);

    /// <summary>Makes the character look at the camera and wobble. Called when the player taps a busy character.</summary>
    public void LookAtCameraBriefly()
    {
        LookAtCamera(1.5f);
        if (nudge is not { IsAlive: true }) nudge = Transform.PunchScale(new(.07f, -.06f, .07f), seconds: .4f, vibrato: 5);
    }

    public void ResetNeck() => head.ResetNeckRotations();

    public void Idle()
    {
        ClearActions();
        anim.Idle();
    }

    public void ClearActions()
    {
        StopAgent();
        StopSinging(allowHolding: false);
        anim.Sleep(false);
    }

    public void Sleep() => anim.Sleep(true);

    /// <summary>Sets whether the character is in the tent, and so cannot hold anything.</summary>
    public void SetInTent(bool isInTent)
    {
        IsInTent = isInTent;
        DisableHolding = isInTent;
    }

    /// <summary>Lets the character hold objects again, unless it is singing. Called when the character has left the tent.</summary>
    public void LeaveTent()
    {
        IsInTent = false;
        DisableHolding = IsSinging;
    }

    public void WaveAt(Transform target)
    {
        DisableHolding = true;
        LookAt(target, duration: 3);
        anim.Wave();
        After(WaveTime, () => DisableHolding = IsSinging);
    }

    public void WaveAtWithDelay(Transform target, float delay) => After(delay, () => WaveAt(target));

    public void Greet()
    {
        TurnTo(MainCam);
        LookAtCamera(2);
        Show(HumanExpression.Happy, seconds: 2.5f);
        anim.Wave();
    }

    public void Celebrate()
    {
        FaceCamera(1);
        anim.Happy();
    }

    /// <summary>Makes the character sing until <see cref="StopSinging"/> is called.</summary>
    public void Sing()
    {
        TurnTo(MainCam, duration: 1);
        LookAtCamera(2);
        DisableHolding = true;
        voice.StartSinging();
    }

    public void StopSinging(bool allowHolding)
    {
        if (allowHolding) DisableHolding = false;
        voice.StopSinging();
    }

    public void Fart()
    {
        anim.Fart();
        Show(HumanExpression.EmbarrassedRed, seconds: 2.5f);
    }

    public void Laugh()
    {
        anim.Laugh();
        Show(HumanExpression.Laughing2, seconds: 2.5f);
    }

    public void SetExpression(Vector3 expression, float duration) => face.PushExpression(expression, duration, overwriteAllPrevious: false);

    public void DisableDragging(bool value) => draggable.DisableDrag = value;

    public void Eat(AC_Food food)
    {
        ResetNeck();
        draggable.CanDrag = false;
        food.StartGettingEaten();
        food.Bite();
        head.eatingParticles?.SetColors(food.skinColor, food.pulpColor);
        anim.Eat();
    }

    public void AttachProp(AC_MobbiProp prop, Transform hand) => hands.Take(prop, hand);

    public void DetachProp() => hands.Release();

    public void PlayGuitar()
    {
        anim.PlayGuitar(true);
        OnPlayGuitarEvent?.Invoke(this);
    }

    public void StopGuitar()
    {
        if (HeldProp is not AC_Guitar) return;
        Idle();
        DetachProp();
        OnStopGuitarEvent?.Invoke(this);
    }

    public void HandleItemDragAttachedToCharacter(DraggableItem item) => hands.GraspDragged(item);

    public void HoldItem() => StopAgent();

    public void AssignItem(IHoldable holdable)
    {
        if (holdable is AC_MobbiProp prop) AttachProp(prop, holdProp!);
    }

    public void ReleaseItem() => DetachProp();

    protected void Show(Vector3 expression, float seconds) => face.PushExpression(expression, seconds, overwriteAllPrevious: true);

    protected override void SetSitting(bool isSitting) => anim.Sit(isSitting);

    protected override void OnCreated()
    {
        base.OnCreated();
        anim.OnChewEvent += Chew;
        anim.OnEatenEvent += HandleEaten;
    }

    // Has no effect on the fisherman, who stays on his stool and has no walker.
    void SetWalkerEnabled(bool isEnabled) => navMeshAgent?.IsEnabled = isEnabled;

    void Chew(int crumbCount) => head.eatingParticles?.Burst(crumbCount, 3);

    void HandleEaten()
    {
        if (!hands.TrySwallow()) return;
        draggable.CanDrag = true;
        OnEatenEvent?.Invoke(this);
    }
}
