namespace Mobbi.ConstructionSite;

/// <summary>
/// Worker on his lunch break. He queues at the snack stall, carries his meal to the table, takes two bites, uses the toilet and leaves.
/// After being dragged, he continues with the step that matches his new position.
/// </summary>
public sealed class WorkerAtLunch : SiteWorker, ICanHoldItem
{
    /// <summary>Number of bites after which a worker is full.</summary>
    const int BitesUntilFed = 2;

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

    readonly StallVisit stallVisit;
    readonly TableVisit tableVisit;
    readonly ToiletVisit toiletVisit;
    readonly Departure departure;
    readonly ClosedEyes eyes;

    public WorkerAtLunch()
    {
        stallVisit = new(this);
        tableVisit = new(this);
        toiletVisit = new(this);
        departure = new(this);
        eyes = new(this, ShowEyes);
    }

    public Transform ItemHoldParent { get; set; } = null!;

    public int BitesTaken => tableVisit.BitesTaken;

    /// <summary>Whether the worker is holding a meal or reaching for it.</summary>
    public bool IsHoldingItem { get; private set; }

    public bool ToiletUsed { get; private set; }

    public bool IsHungry => !IsHoldingItem && !isDragged && !isInAir && SnapPeg is not SnapPegToilet && !IsFed();

    public FoodItem? HeldFood => FoodItem.FindOn(ItemHoldParent);

    public Transform SnapRefTransform => ItemHoldParent;

    Animal? ICanHoldItem.Animal => this;

    /// <summary>Hop style for getting onto a stool or the toilet.</summary>
    internal static HopStyle HopOntoSeat { get; } = HopStyle.ToSit with { Duration = .3f };

    static TimeForBreakActivityController Controller => TimeForBreakActivityController.Instance;

    protected override void OnStarted()
    {
        base.OnStarted();
        Controller.RegisterWorker(this);
        animator.ClipEventReached += clipEvent =>
        {
            if (clipEvent.Name == "Chew") eatingParticles.Burst(amount: 6, forceMagnitude: 3);
        };
    }

    public bool IsSittingBehindTable() => SnapPeg is SnapPegDinnerTable;

    public bool IsFed() => BitesTaken >= BitesUntilFed;

    public void QueueAtFoodStall()
    {
        Controller.foodStall.AddWorkerToQueue(this);
        StartTask(stallVisit.QueueAtFoodStallCoroutine);
    }

    public void GrabFoodFromFoodStall()
    {
        if (Controller.foodStall.ServedFood is { } food) StartTask(task => stallVisit.GrabFoodFromFoodStallCoroutine(task, food));
    }

    public void SitBehindTable() => StartTask(tableVisit.SitBehindTableCoroutine);

    public void GoUseToilet(float delay = 0) => StartTask(task => toiletVisit.GoUseToiletCoroutine(task, delay));

    public void FinishToilet()
    {
        ToiletUsed = true;
        StartTask(toiletVisit.FinishToiletCoroutine);
    }

    public void LeaveScene() => StartTask(departure.LeaveSceneCoroutine);

    /// <summary>Starts the step of the lunch break that matches the worker's current situation.</summary>
    public void GetNextAction()
    {
        if (HeldFood is not null) SitBehindTable();
        else if (IsFed() && ToiletUsed) LeaveScene();
        else if (IsFed()) GoUseToilet();
        else if (CanEatAtTable()) SitBehindTable();
        else QueueAtFoodStall();
    }

    bool CanEatAtTable() =>
        Controller.table.GetClosestFoodOnTable(Transform.Position) is not null && Controller.table.GetAvailableSitPeg() is not null;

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

    /// <summary>Sets whether the worker's arms are posed for carrying a meal.</summary>
    public void SetHolding(bool isHolding)
    {
        IsHoldingItem = isHolding;
        animator.SetBool("isHoldingItem", isHolding);
    }

    /// <summary>Gives the worker a meal. He eats it if he is sitting, and otherwise looks for a seat.</summary>
    public void AssignItem(IHoldable holdable)
    {
        var food = (FoodItem)holdable;
        food.AttachTo(ItemHoldParent, food.HoldInHandsRef);
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
        if (SnapPeg is not null) tableVisit.TakeBite(food);
        else
        {
            SitBehindTable();
            PlayVoice(tastyClips);
        }
    }

    /// <summary>Makes the worker take a bite of a meal. If he is not holding the meal, he picks it up first.</summary>
    public void Eat(FoodItem foodItem)
    {
        if (HeldFood == foodItem)
        {
            tableVisit.TakeBite(foodItem);
            return;
        }
        HoldItem();
        AssignItem(foodItem);
    }

    /// <summary>Makes the worker burp after the last bite of a meal.</summary>
    public void FinishFood(FoodItem food)
    {
        PlayVoice(burpClip);
        food.RemoveFromScene();
    }

    /// <summary>Makes the worker put the rest of a meal on the table.</summary>
    public void PutFoodOnTable(FoodItem food)
    {
        food.PlaceInSlot(Controller.table.GetClosestFoodRef(Transform.Position, preferEmpty: true));
        PlayVoice(tastyClips);
    }

    public void Celebrate()
    {
        animator.SetTrigger("Happy");
        PlayVoice(excitedClips);
    }

    /// <summary>Makes the worker call out because he has waited too long for his meal.</summary>
    public void CallImpatiently()
    {
        animator.SetTrigger("Impatient1");
        PlayVoice(impatientClip);
    }

    /// <summary>Keeps the worker's eyes closed for at least the given number of seconds.</summary>
    public void CloseEyes(float duration) => eyes.Close(duration);

    public override void BlinkEyes()
    {
        if (!eyes.AreClosed) base.BlinkEyes();
    }

    public override void FreakOut(Transform freakSourceTransform)
    {
        eyes.Release();
        ReleaseExpression();
        animator.SetTrigger("Freak");
        PlayVoice(shockedClip);
    }

    public override void OnTap(PointerEvent eventData)
    {
        // Ignores further taps during a bite, which would start the same bite again.
        if (isInAir || tableVisit.IsEating) return;
        if (IsSittingBehindTable()) HandleTapAtTable();
        else if (stallVisit.IsFirstInQueue && Controller.foodStall.ServedFood is not null) GrabFoodFromFoodStall();
        else WaveAt(Camera.GetCameraOf(this).Transform);
    }

    void HandleTapAtTable()
    {
        if (IsHoldingItem) EatHeldFood();
        else if (IsFed()) GoUseToilet();
        else if (Controller.table.GetClosestFoodOnTable(Transform.Position) is { } food) Eat(food);
        else QueueAtFoodStall();
    }

    void EatHeldFood()
    {
        if (HeldFood is { } food) Eat(food);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (SnapPeg is not null) EatHeldFood();
        if (isInAir || IsBusy) return;
        if (SnapPeg is null) GetNextAction();
        else if (IsSittingBehindTable()) tableVisit.Rest();
    }

    public override void Land()
    {
        base.Land();
        if (IsHoldingItem) SitBehindTable();
        else StartTask(_ => WaitForLandComplete());
    }

    IEnumerator<Wait> WaitForLandComplete()
    {
        do yield return Wait.NextFrame;
        while (!IsIdle());
        GetNextAction();
    }

    void ICanHoldItem.HandleItemDragAttachedToCharacter(DraggableItem item) { }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        Controller.foodStall.RemoveWorkerFromQueue(this);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        eyes.Update();
    }
}
