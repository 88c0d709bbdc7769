namespace Mobbi.Farm;

/// <summary>Barnyard animal. The first tap wakes it up. Further taps make it call or move to a free peg.</summary>
public class FarmCharacter : DraggableCharacter, ICanHoldItem, ITimeOutHandler
{
    /// <summary>Peg in the animal's own stall or on its perch, where it starts.</summary>
    public BaseSnapPeg snapPeg = null!;

    /// <summary>Pegs that the animal can walk to from the ground when tapped.</summary>
    public List<BaseSnapPeg> walkToPegs = [];

    /// <summary>Pegs that the animal can fly to from the ground when tapped.</summary>
    public List<BaseSnapPeg> flyToPegs = [];

    /// <summary>Spot that the animal walks to after hopping off a <see cref="HopPeg"/>. Null for birds.</summary>
    public Transform? nextMark;

    /// <summary>Peg that the animal lands on after flying off its perch. Null if it cannot fly.</summary>
    public BaseSnapPeg? landPeg;

    /// <summary>
    /// Flight arc: extra height over normalised time (0 to 1), as a fraction of the height difference between start and end.
    /// </summary>
    public KeyframeCurve arc = new((0, 0), (.5f, .45f), (1, 0));

    /// <summary>
    /// Euler angles of the animal when it lands after a drag to the right, in degrees. Mirrored after a drag to the left.
    /// </summary>
    public Vector3 dropRotation = new(0, 130, 0);

    /// <summary>Attach point for the water bucket while the animal drinks.</summary>
    public Transform attachmentBucket = null!;

    /// <summary>Spot where the kid with the water bucket stands while the animal drinks.</summary>
    public Transform feedLocation = null!;

    public Transform thoughtBubble = null!;
    public ParticleSystem sleepingEffect = null!;
    public MobbiCharacterHead head = null!;
    public FarmCharacterAnimEvents AnimEventHandler = null!;

    readonly PegMoves pegMoves;
    readonly AnimalSleep sleep;
    readonly AnimalMeal meal;
    double nextCallTime;
    Vector3 size;

    public FarmCharacter()
    {
        pegMoves = new(this);
        sleep = new(this);
        meal = new(this);
    }

    public event Action<FarmCharacter>? OnHandleTapEvent, OnBeginDragEvent;

    /// <summary>Raised when the animal has woken up, whether by a tap or by itself.</summary>
    public event Action? OnAwake;

    public bool IsAsleep => sleep.IsAsleep;

    public DraggableItem Draggable => this.Require<DraggableItem>();

    public Transform ItemHoldParent { get; set; } = null!;

    public Transform SnapRefTransform => ItemHoldParent;

    public Item? HeldItem => ItemHoldParent.Children.Count > 0 ? ItemHoldParent.Children[0].Get<Item>() : null;

    Animal? ICanHoldItem.Animal => null;

    protected override void OnStarted()
    {
        base.OnStarted();
        size = Transform.LocalScale;
        // Attaches the animal directly, because SitOn rejects a peg behind a closed door.
        HandleAttachedToPeg(snapPeg);
        Transform.SetPose(snapPeg.Transform.Position, snapPeg.Transform.Rotation);
        AnimEventHandler.ChewEvent += count => head.eatingParticles?.Burst(count, 3);
        AnimEventHandler.BiteEvent += meal.Bite;
    }

    protected override void OnUpdate()
    {
        RequiredWalker.IsEnabled = Seat is null && CanWalk() && !Motions.IsHopping;
        head.CanLookAround = isDragged ? isInAir : IsIdle();
        // Resumes a meal that was interrupted by a fright.
        if (HeldItem is { } food && (IsIdle() || animator.IsInState("Sleeping"))) meal.Eat(food);
    }

    public void FallAsleep(bool instantly) => sleep.Begin(instantly);

    public void WakeUp(bool instantly) => sleep.End(instantly, onAwake: () => OnAwake?.Invoke());

    public void StartSleepingEffect() => sleep.ShowEffect();

    public void StopSleepingEffect() => sleep.HideEffect();

    public override void HandleTap(PointerEvent pointer)
    {
        OnHandleTapEvent?.Invoke(this);
        if (IsAsleep) WakeUp(instantly: false);
        else ReactToTap();
    }

    void ReactToTap()
    {
        if (IsBusy) CallWhileBusy();
        if (!IsIdle()) return;
        if (GameRandom.Happens(.5f) && pegMoves.TryStart()) return;
        animator.SetTrigger(GameRandom.Happens(.3f) ? "DoTap2" : "DoTap");
    }

    // Makes the animal call without interrupting its current action.
    void CallWhileBusy()
    {
        if (Time.Now < nextCallTime || AnimEventHandler.call is not { } call) return;
        nextCallTime = Time.Now + GM_Controller.Instance.PlayVO(call);
    }

    /// <summary>Makes the animal eat food that is dropped on it.</summary>
    public void AssignItem(IHoldable holdable)
    {
        if (holdable is Item food) AssignFoodToEat(food);
    }

    public void AssignFoodToEat(Item food)
    {
        meal.Take(food, ItemHoldParent);
        food.StartBeenEaten();
        meal.Eat(food);
    }

    public void AssignDrinkBucket(Item bucket) => meal.Take(bucket, attachmentBucket);

    public void Drink(Item drinkFrom) => meal.Eat(drinkFrom);

    /// <summary>Makes the animal draggable again unless it is still holding food or the water bucket.</summary>
    public void AllowDragIfHoldingNothing() => meal.AllowDragIfHoldingNothing();

    public override void HandleDragBegin(PointerEvent pointer)
    {
        OnBeginDragEvent?.Invoke(this);
        base.HandleDragBegin(pointer);
        sleep.OpenEyes();
    }

    /// <summary>
    /// Makes the animal draggable again after it has left a peg, and resets its scale, which a wobbling hay bale may have changed.
    /// </summary>
    public override void HandleRemovedFromPeg(BaseSnapPeg peg)
    {
        base.HandleRemovedFromPeg(peg);
        Draggable.IsEnabled = true;
        Transform.LocalScale = size;
    }

    public override Quaternion GetDropRotation() => Angle.Euler(dropRotation * dragDir);

    public void Startle() => animator.SetTrigger("DoStartle");

    public void Signal() => animator.SetTrigger("DoSignal");

    public void Giggle() => animator.SetTrigger("DoTap2");

    public void HandleTimeOut() => Signal();

    public void TurnTo(Transform target) => Motions.TurnTo(target.Position);

    /// <summary>
    /// Turns the animal's head forwards. Has no effect while the animal is dragged in mid-air, because it looks around then.
    /// </summary>
    public override void ResetNeckRotations()
    {
        if (!isDragged || !isInAir) base.ResetNeckRotations();
    }

    // Has no effect, because the barnyard animals stand on pegs instead of sitting.
    protected override void SetSitting(bool isSitting) { }

    void ICanHoldItem.HandleItemDragAttachedToCharacter(DraggableItem item) { }

    void ICanHoldItem.HoldItem() { }

    void ICanHoldItem.ReleaseItem() { }
}
