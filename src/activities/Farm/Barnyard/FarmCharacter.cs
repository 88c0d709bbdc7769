namespace Mobbi.Farm;

/// <summary>
/// An animal of the barnyard. It sleeps and wakes, eats what it is given, and on a tap calls, or hops, walks or flies to a free peg.
/// </summary>
public class FarmCharacter : DraggableCharacter, ICanHoldItem, ITimeOutHandler
{
    const float FlightTime = 2.4f;

    static readonly HopStyle hop = new(Seconds: .3f);

    /// <summary>Where it begins.</summary>
    public BaseSnapPeg snapPeg = null!;

    /// <summary>Where a tap may send it from the ground.</summary>
    public List<BaseSnapPeg> walkToPegs = [], flyToPegs = [];

    /// <summary>Where it walks when it has hopped off a <see cref="HopPeg"/>, and where it flies from any other peg.</summary>
    public Transform? nextMark;
    public BaseSnapPeg? landPeg;

    /// <summary>The bow of a flight, over a time from 0 to 1.</summary>
    public KeyCurve arc = new((0, 0), (.5f, .45f), (1, 0));

    /// <summary>How it lands when it was carried to the right; to the left it is the mirror image.</summary>
    public Vector3 dropRotation = new(0, 130, 0);

    /// <summary>Its mouth, the place of the bucket that it drinks from, and that of the kid who holds it.</summary>
    public Transform attachmentBucket = null!, feedLocation = null!;
    public Transform thoughtBubble = null!;
    public ParticleSystem sleepingEffect = null!;
    public MobbiCharacterHead head = null!;
    public FarmCharacterAnimEvents AnimEventHandler = null!;

    double nextCallAt;
    Vector3 size;

    public event Action<FarmCharacter>? OnHandleTapEvent, OnBeginDragEvent;

    /// <summary>It has woken, by whatever means.</summary>
    public event Action? OnAwake;

    public bool IsAsleep => animator.GetBool("IsAsleep");

    public DraggableItem Draggable => this.Require<DraggableItem>();

    public Transform ItemHoldParent { get; set; } = null!;

    public Transform SnapRefTransform => ItemHoldParent;

    public Item? HeldItem => ItemHoldParent.Children.Count > 0 ? ItemHoldParent.Children[0].Get<Item>() : null;

    Animal? ICanHoldItem.Animal => null;

    public void FallAsleep(bool instantly)
    {
        if (!instantly) animator.SetTrigger("DoSleepy");
        animator.SetBool("IsEyesOpen", false);
        animator.SetBool("IsAsleep", true);
    }

    public void WakeUp(bool instantly)
    {
        if (!instantly) animator.SetTrigger("DoWakeUp");
        animator.SetBool("IsEyesOpen", true);
        After(instantly ? 0 : .2f, () =>
        {
            animator.SetBool("IsAsleep", false);
            StopSleepingEffect();
            OnAwake?.Invoke();
        });
    }

    public void StartSleepingEffect() => sleepingEffect.Rate = Chance.Between(.5f, 1);

    public void StopSleepingEffect() => sleepingEffect.Rate = 0;

    public void Startle() => animator.SetTrigger("DoStartle");

    public void Signal() => animator.SetTrigger("DoSignal");

    public void Giggle() => animator.SetTrigger("DoTap2");

    public void HandleTimeOut() => Signal();

    public void TurnTo(Transform target) => Motions.TurnTo(target.Position);

    /// <summary>A food that was dropped on it.</summary>
    public void AssignItem(IHoldable holdable)
    {
        if (holdable is Item food) AssignFoodToEat(food);
    }

    public void AssignFoodToEat(Item food)
    {
        Take(food, ItemHoldParent);
        food.StartBeenEaten();
        Eat(food);
    }

    public void AssignDrinkBucket(Item bucket) => Take(bucket, attachmentBucket);

    public void Drink(Item drinkFrom) => Eat(drinkFrom);

    /// <summary>It can be dragged again once it has neither food nor bucket.</summary>
    public void FreeIfEmpty()
    {
        if (HeldItem is null && attachmentBucket.Children.Count == 0) Draggable.CanDrag = true;
    }

    public override void HandleTap(PointerEvent finger)
    {
        OnHandleTapEvent?.Invoke(this);
        if (IsAsleep) WakeUp(instantly: false);
        else ReactToTap();
    }

    public override void HandleDragBegin(PointerEvent finger)
    {
        OnBeginDragEvent?.Invoke(this);
        base.HandleDragBegin(finger);
        animator.SetBool("IsEyesOpen", true);
    }

    /// <summary>Out of its stall it can be taken, though the door was shut meanwhile, and has its size, though the hay wobbled.</summary>
    public override void HandleRemovedFromPeg(BaseSnapPeg peg)
    {
        base.HandleRemovedFromPeg(peg);
        Draggable.IsEnabled = true;
        Transform.LocalScale = size;
    }

    /// <summary>Not while it hangs from a finger: there it looks around.</summary>
    public override void ResetNeckRotations()
    {
        if (!isDragged || !isInAir) base.ResetNeckRotations();
    }

    public override Quaternion GetDropRotation() => Angle.Euler(dropRotation * dragDir);

    void ICanHoldItem.HandleItemDragAttachedToCharacter(DraggableItem item) { }

    void ICanHoldItem.HoldItem() { }

    void ICanHoldItem.ReleaseItem() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        size = Transform.LocalScale;
        // It is behind its door before that was ever open.
        HandleAttachedToPeg(snapPeg);
        Transform.SetPose(snapPeg.Transform.Position, snapPeg.Transform.Rotation);
        AnimEventHandler.ChewEvent += count => head.eatingParticles?.Burst(count, 3);
        AnimEventHandler.BiteEvent += OnBiteEvent;
    }

    protected override void OnUpdate()
    {
        Legs.IsEnabled = Seat is null && CanWalk() && !Motions.IsHopping;
        head.CanLookAround = isDragged ? isInAir : IsIdle();
        // A meal that a fright has broken off goes on.
        if (HeldItem is { } food && (IsIdle() || animator.IsInState("Sleeping"))) Eat(food);
    }

    // Animals do not sit on seats: they stand on them.
    protected override void SetSitting(bool isSitting) { }

    void ReactToTap()
    {
        if (IsBusy) CallOnTheWay();
        if (!IsIdle() || Chance.Happens(.5f) && TryToMove()) return;
        animator.SetTrigger(Chance.Happens(.3f) ? "DoTap2" : "DoTap");
    }

    // It does not stop for a finger, but it answers.
    void CallOnTheWay()
    {
        if (Time.Now < nextCallAt || AnimEventHandler.call is not { } call) return;
        nextCallAt = Time.Now + GM_Controller.Instance.PlayVO(call);
    }

    bool TryToMove()
    {
        if (Seat is null) return WalkToOpenPeg() || FlyToOpenPeg();
        if (Seat is HopPeg peg && nextMark is { } mark) Do(errand => HopOff(errand, peg, mark));
        else if (landPeg is null) return false;
        else if (landPeg.IsAvailableAndUnoccupied) Do(_ => FlyToCoroutine(landPeg, stays: false));
        return true;
    }

    bool WalkToOpenPeg()
    {
        if (!CanWalk() || AnyFree(walkToPegs) is not { } peg) return false;
        Do(errand => WalkTo(errand, peg));
        return true;
    }

    bool FlyToOpenPeg()
    {
        if (AnyFree(flyToPegs) is not { } peg) return false;
        Do(_ => FlyToCoroutine(peg, stays: true));
        return true;
    }

    static BaseSnapPeg? AnyFree(List<BaseSnapPeg> pegs) => pegs.Where(peg => peg.IsAvailableAndUnoccupied).RandomElement();

    IEnumerator<Wait> HopOff(CharacterTask errand, HopPeg peg, Transform mark)
    {
        yield return errand.HopTo(peg.launchMark, hop);
        yield return errand.GoTo(mark.Position);
    }

    IEnumerator<Wait> WalkTo(CharacterTask errand, BaseSnapPeg peg)
    {
        yield return errand.GoTo(((peg as HopPeg)?.launchMark ?? peg.Transform).Position);
        if (peg is HopPeg) yield return errand.HopOnto(peg, hop);
        else SitOn(peg);
    }

    /// <param name="stays">On the peg; if not, that is free again for the next one.</param>
    IEnumerator<Wait> FlyToCoroutine(BaseSnapPeg peg, bool stays)
    {
        LeaveSeat();
        IsInAir = true;
        animator.SetTrigger("DoFly");
        var (origin, target) = (Transform.Position, peg.Transform.Position);
        // While the peg is taken, it flies back.
        for (float time = 0; time is >= 0 and <= FlightTime; time += peg.IsAvailableAndUnoccupied ? Time.Delta : -Time.Delta)
        {
            float t = time / FlightTime;
            var way = (peg.IsAvailableAndUnoccupied ? target - origin : origin - target).With(y: 0);
            Transform.Position = Vector3.Lerp(origin, target, t).Add(y: arc.At(t) * MathF.Abs(target.Y - origin.Y));
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angle.LookRotation(way), 10 * Time.Delta);
            yield return Wait.Frame;
        }

        ResetNeckRotations();
        animator.SetTrigger("DoFlyLand");
        SitOn(peg);
        if (Seat is null) Drop();
        else if (!stays) LeaveSeat();
    }

    void Take(Item item, Transform grabber)
    {
        item.PlaceAt(grabber);
        item.Draggable = false;
        Draggable.CanDrag = false;
    }

    void Eat(Item food)
    {
        head.eatingParticles?.SetColors(food.skinColor, food.pulpColor);
        animator.SetTrigger("DoEat");
    }

    void OnBiteEvent()
    {
        if (HeldItem?.Bite() < 1) FreeIfEmpty();
    }
}
