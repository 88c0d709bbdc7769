namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for a worker on his lunch break, who queues at the snack stall, carries his meal to the table, takes two bites, uses the
/// toilet and leaves. The player can interrupt each step with a drag. The worker then continues with a step that matches his new position.
/// </summary>
public sealed class WorkerAtLunch : SiteWorker, ICanHoldItem
{
    /// <summary>Duration of a worker's bite, in seconds.</summary>
    const float EatingTime = 2.5f;

    /// <summary>Number of bites after which a worker is full.</summary>
    const int BitesUntilFed = 2;

    /// <summary>Time after which a worker in the queue at the snack stall becomes impatient, in seconds.</summary>
    const float Patience = 3;

    /// <summary>Time after an impatient call before the worker becomes impatient again, in seconds.</summary>
    const float PatienceAfterCall = 10;

    /// <summary>Interval between urgent calls of a worker who waits for the toilet, in seconds.</summary>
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

    /// <summary>Latest task in which the worker eats his meal, or null.</summary>
    CharacterTask? eatingTask;

    public int BitesTaken { get; private set; }

    /// <summary>Whether the worker holds a meal or reaches out for it.</summary>
    public bool IsHoldingItem { get; private set; }

    public bool ToiletUsed { get; private set; }

    public bool IsHungry => !IsHoldingItem && !isDragged && !isInAir && SnapPeg is not SnapPegToilet && !IsFed();

    public FoodItem? HeldFood => FoodItem.FindOn(ItemHoldParent);

    public Transform SnapRefTransform => ItemHoldParent;

    Animal? ICanHoldItem.Animal => this;

    bool IsFirstInQueue => Stall.QueingWorkers.FirstOrDefault() == this;

    bool IsNextAtToilet => Controller.toilet.Queue.FirstOrDefault() == this && CanSitOn(Controller.toilet.snapPeg);

    static TimeForBreakActivityController Controller => TimeForBreakActivityController.Instance;

    static FoodStall Stall => Controller.foodStall;

    public bool IsSittingBehindTable() => SnapPeg is SnapPegDinnerTable;

    public bool IsFed() => BitesTaken >= BitesUntilFed;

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

    /// <summary>Gives the worker a meal. If he is sitting, he eats it; otherwise, he looks for a seat.</summary>
    public void AssignItem(IHoldable holdable)
    {
        var food = (FoodItem)holdable;
        food.AttachTo(ItemHoldParent, food.HoldInHandsRef);
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
        if (SnapPeg is not null)
        {
            Eat(food);
            return;
        }
        SitBehindTable();
        PlayVoice(tastyClips);
    }

    /// <summary>Takes a bite of a meal. If the worker does not hold the meal, he takes it first.</summary>
    public void Eat(FoodItem foodItem)
    {
        if (HeldFood == foodItem)
        {
            eatingTask = Do(_ => EatItemCoroutine(foodItem));
            return;
        }
        HoldItem();
        AssignItem(foodItem);
    }

    public void Celebrate()
    {
        animator.SetTrigger("Happy");
        PlayVoice(excitedClips);
    }

    /// <summary>Keeps the worker's eyes closed for at least the given number of seconds.</summary>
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
        PlayVoice(shockedClip);
    }

    public override void OnTap(PointerEvent eventData)
    {
        // Ignores further taps during a bite, which would start the same bite again.
        if (isInAir || eatingTask is { IsRunning: true }) return;
        if (IsSittingBehindTable()) HandleTapAtTable();
        else if (IsFirstInQueue && Stall.ServedFood is not null) GrabFoodFromFoodStall();
        else WaveAt(Camera.GetCameraOf(this).Transform);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (SnapPeg is not null) EatHeldFood();
        if (isInAir || IsBusy) return;
        if (SnapPeg is null) GetNextAction();
        else if (IsSittingBehindTable()) PauseAtTable();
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
        Controller.RegisterWorker(this);
        animator.ClipEventReached += clipEvent =>
        {
            if (clipEvent.Name == "Chew") eatingParticles.Burst(6, 3);
        };
    }

    protected override void HandleRelease()
    {
        base.HandleRelease();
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

    void HandleTapAtTable()
    {
        if (IsHoldingItem) EatHeldFood();
        else if (IsFed()) GoUseToilet();
        else if (Controller.table.GetClosestFoodOnTable(Transform.Position) is { } food) Eat(food);
        else QueueAtFoodStall();
    }

    /// <summary>Starts the next step of the worker's lunch break that matches his current situation.</summary>
    void GetNextAction()
    {
        if (HeldFood is not null) SitBehindTable();
        else if (IsFed() && ToiletUsed) LeaveScene();
        else if (IsFed()) GoUseToilet();
        else if (CanEatAtTable()) SitBehindTable();
        else QueueAtFoodStall();
    }

    bool CanEatAtTable() =>
        Controller.table.GetClosestFoodOnTable(Transform.Position) is not null && Controller.table.GetAvailableSitPeg() is not null;

    IEnumerator<Wait> WaitForLandComplete()
    {
        do yield return Wait.NextFrame;
        while (!IsIdle());
        GetNextAction();
    }

    IEnumerator<Wait> QueueAtFoodStallCoroutine(CharacterTask task)
    {
        yield return task.WaitUntilReady();
        LeaveSeat();
        HeldFood?.RemoveFromScene();
        ReleaseItem();
        task.Reservations.Reserve(Stall, () => overrideRotation = null);
        float patience = Patience;
        while (true)
        {
            var position = Stall.GetQueueSpot(this);
            SetWalkDestination(position, IsNear(position, 1) ? walkMaxSpeed : 2 * walkMaxSpeed);
            bool isAtCounter = IsNear(Stall.servingPoint.Position, .2f);
            bool isInPlace = IsNear(position, .2f);
            overrideRotation = isInPlace ? GetQueueRotation(isAtCounter) : null;

            // The worker only becomes impatient while he stands still in the queue.
            if (isAtCounter || !isInPlace) patience = Patience;
            if (patience < 0)
            {
                CallImpatiently();
                patience = PatienceAfterCall;
            }
            yield return Wait.NextFrame;
            patience -= Time.Delta;
        }
    }

    void CallImpatiently()
    {
        animator.SetTrigger("Impatient1");
        PlayVoice(impatientClip);
    }

    /// <summary>
    /// Returns the rotation of the waiting worker: towards the counter of the snack stall, or towards the front of the queue.
    /// </summary>
    Quaternion GetQueueRotation(bool isAtCounter)
    {
        var direction = isAtCounter ? Stall.foodServeParent.Transform.Position - Transform.Position : -Stall.servingPoint.Forward;
        return Angle.LookRotation(direction with { Y = 0 });
    }

    IEnumerator<Wait> GrabFoodFromFoodStallCoroutine(CharacterTask task, FoodItem food)
    {
        yield return task.WaitUntilReady();
        LeaveSeat();
        Controller.MakeCharTopNavPriority(this);
        while (Stall.ServedFood == food && !CanReachCounter())
        {
            SetWalkDestination(Stall.servingPoint.Position, walkMaxSpeed);
            yield return Wait.NextFrame;
        }
        Halt();
        // The worker has to continue here, because he would otherwise block the queue forever.
        if (Stall.ServedFood != food) GetNextAction();
        else Eat(food);
    }

    // Whether the worker can reach the counter of the snack stall. If another worker is first in the queue and stands on the serving point,
    // this worker reaches past him.
    bool CanReachCounter()
    {
        bool isSpotTaken = Stall.QueingWorkers.Count > 0 && !IsFirstInQueue;
        return IsNear(Stall.servingPoint.Position, isSpotTaken ? .9f : .2f);
    }

    IEnumerator<Wait> SitBehindTableCoroutine(CharacterTask task)
    {
        Stall.RemoveWorkerFromQueue(this);
        yield return task.WaitUntilReady();
        if (SnapPeg is null)
        {
            // Walks to a free seat, or to the waiting position as long as there is none.
            SnapPegDinnerTable? seat = null;
            bool hasArrived = false;
            while (!hasArrived || seat is null)
            {
                var destination = (seat?.Transform.Position ?? GetWaitSpot()) with { Y = 0 };
                if (Controller.table.GetAvailableSitPeg() == seat) SetWalkDestination(destination, walkMaxSpeed);
                yield return Wait.NextFrame;
                // Checks the seats again, because the chosen seat may have been taken or another seat may have become free.
                var availableSeat = Controller.table.GetAvailableSitPeg();
                if (availableSeat == seat && IsNear(destination, .6f)) hasArrived = true;
                seat = availableSeat;
            }
            LeaveGround();
            yield return task.HopOnto(seat, ontoSeat);
        }
        if (HeldFood is null) PauseAtTable();
        else EatHeldFood();
    }

    /// <summary>
    /// Returns the position where the worker waits for a seat at the table, beside the other workers who are waiting with their food.
    /// </summary>
    Vector3 GetWaitSpot()
    {
        var workersBefore = Controller.WorkersAtLunch.TakeWhile(other => other != this);
        int waitingCount = workersBefore.Count(static worker => worker.SnapPeg is null && worker.HeldFood is not null);
        return Controller.table.waitSpot.Position.Add(x: Stall.socialDistance * waitingCount);
    }

    IEnumerator<Wait> EatItemCoroutine(FoodItem food)
    {
        animator.SetTrigger("Eat");
        PlayVoice(munchClip);
        yield return Over(EatingTime, _ => SetHolding(true), asLongAs: () => HeldFood == food);
        if (HeldFood == food)
        {
            BitesTaken++;
            food.TakeBite();
            if (food.servings < 1) FinishFood(food);
            else PutFoodOnTable(food);
            ReleaseItem();
        }
        PauseAtTable();
    }

    void FinishFood(FoodItem food)
    {
        PlayVoice(burpClip);
        food.RemoveFromScene();
    }

    void PutFoodOnTable(FoodItem food)
    {
        food.PlaceInSlot(Controller.table.GetClosestFoodRef(Transform.Position, preferEmpty: true));
        PlayVoice(tastyClips);
    }

    /// <summary>Makes the worker look at the camera. If he is full, he goes to the toilet after a few seconds.</summary>
    void PauseAtTable()
    {
        const float MinToiletDelay = 3;
        const float MaxToiletDelay = 8;
        LookAtViewer();
        if (IsFed()) GoUseToilet(GameRandom.Range(MinToiletDelay, MaxToiletDelay));
    }

    void LookAtViewer() => SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 3, overrideCurrent: true);

    /// <summary>Coroutine of a task in which the worker queues for the toilet after a delay in seconds, and then sits down on it.</summary>
    IEnumerator<Wait> GoUseToiletCoroutine(CharacterTask task, float delay)
    {
        var toilet = Controller.toilet;
        Stall.RemoveWorkerFromQueue(this);
        yield return Wait.Seconds(delay);
        yield return task.WaitUntilReady();
        LeaveSeat();
        animator.SetBool("needToPee", true);
        task.Reservations.Reserve(toilet, () =>
        {
            toilet.Queue.Remove(this);
            animator.SetBool("needToPee", false);
            overrideRotation = null;
        });
        toilet.Queue.Add(this);
        PlayVoice(needPeeClip);
        yield return Wait.Seconds(2);
        Controller.MakeCharTopNavPriority(this);
        while (!IsAtFreeToilet())
        {
            WaitForToilet();
            yield return Wait.NextFrame;
        }
        LeaveGround();
        toilet.OpenDoor();
        yield return task.HopOnto(toilet.snapPeg, ontoSeat);
    }

    bool IsAtFreeToilet() => IsNextAtToilet && IsNear(Controller.toilet.floorMark.Position, Controller.toilet.IsOpen ? 1.3f : .7f);

    /// <summary>Makes the worker walk to his place in the queue for the toilet. If he is already there, he calls urgently.</summary>
    void WaitForToilet()
    {
        var toilet = Controller.toilet;
        int placeInQueue = Math.Min(toilet.Queue.IndexOf(this), toilet.waitSpots.Length - 1);
        bool isNext = IsNextAtToilet;
        var destination = isNext ? toilet.floorMark.Position : toilet.waitSpots[placeInQueue].Position;
        bool isInPlace = !isNext && IsNear(destination, .3f);
        overrideRotation = isInPlace ? Angle.LookRotation(-Vector3.UnitZ) : null;
        if (!isInPlace)
        {
            SetWalkDestination(destination, 2 * walkMaxSpeed);
            return;
        }

        Halt();
        if (Time.Now <= nextUrgentCall) return;
        nextUrgentCall = Time.Now + UrgentCallPause;
        PlayVoice(needToPeeUrgentlyCLip);
    }

    IEnumerator<Wait> FinishToiletCoroutine(CharacterTask task)
    {
        var toilet = Controller.toilet;
        ToiletUsed = true;
        LeaveSeat();
        toilet.OpenDoor();
        ToIdle();
        yield return Wait.Until(IsIdle);
        yield return task.HopTo(toilet.doorstep, outOfToilet);
        if (toilet.Occupant is null) toilet.CloseDoor(1);
        PlayVoice(laughClip);
        GetNextAction();
    }

    IEnumerator<Wait> LeaveSceneCoroutine(CharacterTask task)
    {
        Stall.RemoveWorkerFromQueue(this);
        yield return task.WaitUntilReady();
        LeaveSeat();
        Controller.MakeCharTopNavPriority(this);
        var exit = Controller.table.Transform.Position.Add(x: -5);
        // Moves the worker's exit further to the left in wide windows, where it would still be on the screen.
        exit.X = MathF.Min(exit.X, Camera.GetCameraOf(this).GetLeftEdge(exit).X - 1);
        while (IsVisible && !IsNear(exit, .3f))
        {
            SetWalkDestination(exit, walkMaxSpeed);
            yield return Wait.NextFrame;
        }
        Controller.UnregisterWorker(this);
        Object.Destroy();
    }
}
