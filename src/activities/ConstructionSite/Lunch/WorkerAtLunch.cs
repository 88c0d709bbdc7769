namespace Mobbi.ConstructionSite;

/// <summary>
/// A hungry worker. He queues, carries his meal to the table, eats two bites, needs the toilet and walks off. A finger may take him out of
/// any step; he goes on with what makes sense where he is put.
/// </summary>
public sealed class WorkerAtLunch : SiteWorker, ICanHoldItem
{
    const float EatingTime = 2.5f;

    /// <summary>Seconds between two urgent calls before a taken toilet.</summary>
    const float UrgentCallPause = 5;

    static readonly HopStyle ontoSeat = HopStyle.ToSit with { Duration = .3f };
    static readonly HopStyle outOfToilet = new(Duration: .5f);

    public Transform ItemHoldParent { get; set; } = null!;
    public EatingParticles eatingParticles = null!;
    public string excitedClips = "vo_character_woohoo";
    public string tastyClips = "vo_character_yum";
    public string burpClip = "vo_character_burp";
    public string munchClip = "munch";
    public string laughClip = "vo_character_laugh";
    public string shockedClip = "vo_character_shocked";
    public string impatientClip = "vo_character_calling";
    public string needPeeClip = "vo_character_need_pee";
    public string needToPeeUrgentlyCLip = "vo_character_need_pee_urgently";

    double eyesClosedUntil;
    double nextUrgentCall;
    bool eyesForceClosed;
    CharacterTask? bite;

    public int BitesTaken { get; private set; }

    /// <summary>He holds food, or holds his hands out for it.</summary>
    public bool IsHoldingItem { get; private set; }

    public bool ToiletUsed { get; private set; }

    public bool IsHungry => !IsHoldingItem && !isDragged && !isInAir && SnapPeg is not SnapPegToilet && !IsFed();

    public FoodItem? HeldFood => FoodItem.On(ItemHoldParent);

    public Transform SnapRefTransform => ItemHoldParent;

    Animal? ICanHoldItem.Animal => this;

    static TimeForBreakActivityController Lunch => TimeForBreakActivityController.Instance;

    static FoodStall Stall => Lunch.foodStall;

    public bool IsSittingBehindTable() => SnapPeg is SnapPegDinnerTable;

    public bool IsFed() => BitesTaken > 1;

    public void QueueAtFoodStall()
    {
        Stall.AddWorkerToQueue(this);
        Do(QueueAtFoodStallCoroutine);
    }

    public void GrabFoodFromFoodStall()
    {
        if (Stall.ServedFood is { } food) Do(task => GrabFoodFromFoodStallCoroutine(task, food));
    }

    public void SitBehindTable() => Do(SitBehindTableCoroutine);

    public void GoUseToilet(float delay = 0) => Do(task => GoUseToiletCoroutine(task, delay));

    public void FinishToilet() => Do(FinishToiletCoroutine);

    public void LeaveScene() => Do(LeaveSceneCoroutine);

    public void HoldItem()
    {
        SetHolding(true);
        if (SnapPeg is null) ToIdle();
    }

    public void ReleaseItem()
    {
        if (SnapPeg is null) ToIdle();
        SetHolding(false);
    }

    public void AssignItem(IHoldable holdable)
    {
        var food = (FoodItem)holdable;
        food.LayOn(ItemHoldParent, food.HoldInHandsRef);
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
        if (SnapPeg is not null) Eat(food);
        else
        {
            SitBehindTable();
            Say(tastyClips);
        }
    }

    public void Eat(FoodItem foodItem)
    {
        if (HeldFood == foodItem) bite = Do(_ => EatItemCoroutine(foodItem));
        else
        {
            HoldItem();
            AssignItem(foodItem);
        }
    }

    public void Celebrate()
    {
        animator.SetTrigger("Happy");
        Say(excitedClips);
    }

    public void CloseEyes(float duration) => eyesClosedUntil = Math.Max(eyesClosedUntil, Time.Now + duration);

    public override void BlinkEyes()
    {
        if (!eyesForceClosed) base.BlinkEyes();
    }

    public override void FreakOut(Transform freakSourceTransform)
    {
        eyesClosedUntil = 0;
        ReleaseExpression();
        animator.SetTrigger("Freak");
        Say(shockedClip);
    }

    public override void OnTap(PointerEvent eventData)
    {
        // An impatient child taps on, and would have him begin the same bite again and again.
        if (isInAir || bite is { IsRunning: true }) return;
        if (!IsSittingBehindTable())
        {
            if (Stall.QueingWorkers is [var first, ..] && first == this && Stall.ServedFood is not null) GrabFoodFromFoodStall();
            else WaveAt(Camera.For(this).Transform);
        }
        else if (IsHoldingItem) EatHeldFood();
        else if (IsFed()) GoUseToilet();
        else if (Lunch.table.GetClosestFoodOnTable(Transform.Position) is { } food) Eat(food);
        else QueueAtFoodStall();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (SnapPeg is not null) EatHeldFood();
        if (isInAir || IsBusy) return;
        if (SnapPeg is null) GetNextAction();
        else if (IsSittingBehindTable()) Rest();
    }

    public override void Land()
    {
        base.Land();
        if (IsHoldingItem) SitBehindTable();
        else Do(_ => WaitForLandComplete());
    }

    void ICanHoldItem.HandleItemDragAttachedToCharacter(DraggableItem item) { }

    protected override void OnStarted()
    {
        base.OnStarted();
        Lunch.RegisterWorker(this);
        animator.ClipEventReached += mark =>
        {
            if (mark.Name == "Chew") eatingParticles.Burst(6, 3);
        };
    }

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        Stall.RemoveWorkerFromQueue(this);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        bool wasClosed = eyesForceClosed;
        eyesForceClosed = Time.Now < eyesClosedUntil;
        if (eyesForceClosed) ResetNeckRotations();
        if (eyesForceClosed || wasClosed) ShowEyes(!eyesForceClosed);
    }

    void SetHolding(bool isHolding)
    {
        IsHoldingItem = isHolding;
        animator.SetBool("isHoldingItem", isHolding);
    }

    void EatHeldFood()
    {
        if (HeldFood is { } food) Eat(food);
    }

    void GetNextAction()
    {
        var table = Lunch.table;
        if (HeldFood is not null) SitBehindTable();
        else if (IsFed() && ToiletUsed) LeaveScene();
        else if (IsFed()) GoUseToilet();
        else if (table.GetClosestFoodOnTable(Transform.Position) is not null && table.GetAvailableSitPeg() is not null) SitBehindTable();
        else QueueAtFoodStall();
    }

    IEnumerator<Wait> WaitForLandComplete()
    {
        do yield return Wait.Frame;
        while (!IsIdle());
        GetNextAction();
    }

    IEnumerator<Wait> QueueAtFoodStallCoroutine(CharacterTask task)
    {
        yield return task.Idle();
        LeaveSeat();
        HeldFood?.Discard();
        ReleaseItem();
        task.Reservations.Acquire(Stall, () => overrideRotation = null);
        for (float patience = 3; ; patience -= Time.Delta)
        {
            var position = Stall.GetQueueSpot(this);
            WalkToward(position, IsNear(position, 1) ? walkMaxSpeed : 2 * walkMaxSpeed);
            bool isFirst = IsNear(Stall.servingPoint.Position, .2f);
            var direction = isFirst ? Stall.foodServeParent.Transform.Position - Transform.Position : -Stall.servingPoint.Forward;
            overrideRotation = IsNear(position, .2f) ? Angle.LookRotation(direction with { Y = 0 }) : null;
            if (isFirst || overrideRotation is null) patience = 3;
            if (patience < 0)
            {
                patience = 10;
                animator.SetTrigger("Impatient1");
                Say(impatientClip);
            }
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> GrabFoodFromFoodStallCoroutine(CharacterTask task, FoodItem food)
    {
        yield return task.Idle();
        LeaveSeat();
        Lunch.MakeCharTopNavPriority(this);
        // The first in line may be standing right on the serving point, and then he reaches past him.
        while (Stall.ServedFood == food
            && !IsNear(Stall.servingPoint.Position, Stall.QueingWorkers is [var first, ..] && first != this ? .9f : .2f))
        {
            WalkToward(Stall.servingPoint.Position, walkMaxSpeed);
            yield return Wait.Frame;
        }
        Halt();
        // Left standing without a plan, he would block the queue for good.
        if (Stall.ServedFood != food) GetNextAction();
        else Eat(food);
    }

    IEnumerator<Wait> SitBehindTableCoroutine(CharacterTask task)
    {
        Stall.RemoveWorkerFromQueue(this);
        yield return task.Idle();
        if (SnapPeg is null)
        {
            SnapPegDinnerTable? seat = null;
            for (bool hasArrived = false; !hasArrived || seat is null; seat = Lunch.table.GetAvailableSitPeg())
            {
                var target = (seat?.Transform.Position ?? GetWaitSpot()) with { Y = 0 };
                if (Lunch.table.GetAvailableSitPeg() == seat) WalkToward(target, walkMaxSpeed);
                yield return Wait.Frame;
                hasArrived |= Lunch.table.GetAvailableSitPeg() == seat && IsNear(target, .6f);
            }
            LeaveGround();
            yield return task.HopOnto(seat, ontoSeat);
        }
        if (HeldFood is null) Rest();
        else EatHeldFood();
    }

    /// <summary>Beside all others who carry their food and find no seat.</summary>
    Vector3 GetWaitSpot() => Lunch.table.waitSpot.Position.Add(x: Stall.socialDistance * Lunch.WorkersAtLunch
        .TakeWhile(other => other != this).Count(static other => other.SnapPeg is null && other.HeldFood is not null));

    IEnumerator<Wait> EatItemCoroutine(FoodItem food)
    {
        animator.SetTrigger("Eat");
        Say(munchClip);
        yield return Over(EatingTime, _ => SetHolding(true), asLongAs: () => HeldFood == food);
        if (HeldFood == food)
        {
            BitesTaken++;
            food.TakeBite();
            if (food.Servings < 1) FinishFood(food);
            else PutFoodOnTable(food);
            ReleaseItem();
        }
        Rest();
    }

    void FinishFood(FoodItem food)
    {
        Say(burpClip);
        food.Discard();
    }

    void PutFoodOnTable(FoodItem food)
    {
        food.Replace(Lunch.table.GetClosestFoodRef(Transform.Position, preferEmpty: true));
        Say(tastyClips);
    }

    /// <summary>Sits there with empty hands, but not for ever if he has had enough.</summary>
    void Rest()
    {
        SetTemporaryObjectOfInterest(Camera.For(this).Transform, 3, overrideCurrent: true);
        if (IsFed()) GoUseToilet(Chance.Range(3, 8f));
    }

    IEnumerator<Wait> GoUseToiletCoroutine(CharacterTask task, float delay)
    {
        var toilet = Lunch.toilet;
        Stall.RemoveWorkerFromQueue(this);
        yield return Wait.Seconds(delay);
        yield return task.Idle();
        LeaveSeat();
        animator.SetBool("needToPee", true);
        task.Reservations.Acquire(toilet, () =>
        {
            toilet.Queue.Remove(this);
            animator.SetBool("needToPee", false);
            overrideRotation = null;
        });
        toilet.Queue.Add(this);
        Say(needPeeClip);
        yield return Wait.Seconds(2);
        Lunch.MakeCharTopNavPriority(this);
        while (true)
        {
            int turn = toilet.Queue.IndexOf(this);
            bool isNext = turn == 0 && CanSitOn(toilet.snapPeg);
            var target = isNext ? toilet.floorMark : toilet.waitSpots[Math.Min(turn, toilet.waitSpots.Length - 1)];
            bool isThere = IsNear(target.Position, !isNext ? .3f : toilet.IsOpen ? 1.3f : .7f);
            if (isNext && isThere) break;
            overrideRotation = isThere ? Angle.LookRotation(-Vector3.UnitZ) : null;
            if (!isThere) WalkToward(target.Position, 2 * walkMaxSpeed);
            else Halt();
            if (isThere && Time.Now > nextUrgentCall)
            {
                nextUrgentCall = Time.Now + UrgentCallPause;
                Say(needToPeeUrgentlyCLip);
            }
            yield return Wait.Frame;
        }
        LeaveGround();
        toilet.OpenDoor();
        yield return task.HopOnto(toilet.snapPeg, ontoSeat);
    }

    IEnumerator<Wait> FinishToiletCoroutine(CharacterTask task)
    {
        var toilet = Lunch.toilet;
        ToiletUsed = true;
        LeaveSeat();
        toilet.OpenDoor();
        ToIdle();
        yield return Wait.Until(IsIdle);
        yield return task.HopTo(toilet.doorstep, outOfToilet);
        if (toilet.Occupant is null) toilet.CloseDoor(1);
        Say(laughClip);
        GetNextAction();
    }

    IEnumerator<Wait> LeaveSceneCoroutine(CharacterTask task)
    {
        Stall.RemoveWorkerFromQueue(this);
        yield return task.Idle();
        LeaveSeat();
        Lunch.MakeCharTopNavPriority(this);
        var exit = Lunch.table.Transform.Position.Add(x: -5);
        // In a wide window that is still in the picture.
        exit.X = MathF.Min(exit.X, Camera.For(this).LeftEdge(exit).X - 1);
        while (IsVisible && !IsNear(exit, .3f))
        {
            WalkToward(exit, walkMaxSpeed);
            yield return Wait.Frame;
        }
        Lunch.UnregisterWorker(this);
        Object.Destroy();
    }
}
