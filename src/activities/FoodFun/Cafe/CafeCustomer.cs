namespace Mobbi.FoodFun;

/// <summary>
/// Passer-by who may sit down at the café to eat, or order a takeaway. Also used for the sports car driver, who only waves.
/// </summary>
public sealed class CafeCustomer : CafeHuman
{
    /// <summary>Distance tolerance for having arrived at a target, in units.</summary>
    const float ArrivalTolerance = .05f;

    /// <summary>Probability that a passer-by takes a free seat at the café.</summary>
    const float SitChance = 1f / 4;

    /// <summary>Probability that a passer-by orders a takeaway.</summary>
    const float TakeAwayChance = 1f / 6;

    /// <summary>Distance from the café at which a customer's footsteps become inaudible, in units.</summary>
    const float SilentDistance = 10;

    /// <summary>Distance over which a customer's footsteps fade out, in units. Ends at <see cref="SilentDistance"/>.</summary>
    const float FadeDistance = 7;

    static readonly HopStyle seatHopStyle = new(Duration: .3f, Height: .3f, Trigger: "JumpToSit");

    public SoundClip munchClip = null!;
    public SoundClip sipClip = null!;
    public SoundClip burpClip = null!;
    public SoundClip drinkAhhClip = null!;
    public SoundClip[] tastyClips = [];

    /// <summary>Remaining waypoints of the customer's path across the square.</summary>
    readonly List<Vector3> wayPoints = [];

    readonly CafeMeal meal;
    bool shouldPlayFootSteps;
    bool isDriving;
    bool decisionToVisitCafeMade;

    public CafeCustomer() => meal = new(this);

    /// <summary>Number of bites taken so far.</summary>
    public int BytesTaken => meal.BytesTaken;

    public bool ReadyToEat => Seat is SnapPegTable;

    /// <summary>Whether the customer is sitting on a café seat or hopping onto one.</summary>
    public bool IsSeatedOrHopping => ReadyToEat || Motions.IsHopping;

    protected override void OnStarted()
    {
        base.OnStarted();
        meal.ChooseAppetite();
    }

    public bool IsFed() => meal.IsFed;

    public void WalkPath(IEnumerable<Vector3> path)
    {
        wayPoints.Clear();
        wayPoints.AddRange(path);
        RunCoroutine(WalkAlongPath());
    }

    IEnumerator<Wait> WalkAlongPath()
    {
        var task = StartWalking(stoppingDistance: 1.5f);
        while (task.IsCurrent)
        {
            WalkTowards(wayPoints[0]);
            if (IsNear(wayPoints[0]))
            {
                if (wayPoints.Count == 1) break;
                wayPoints.RemoveAt(0);
            }
            if (!decisionToVisitCafeMade && IsVisible) DecideOnCafeVisit();
            yield return Wait.NextFrame;
        }
        if (task.IsCurrent) Object.Destroy();
    }

    /// <summary>Cancels the customer's current task and gets them up, ready to walk.</summary>
    /// <returns>Token that shows whether the new task is still the current one.</returns>
    GenerationCounter.Generation StartWalking(float stoppingDistance)
    {
        ReleaseTakeAwayPlace();
        LeaveSeat();
        Transform.Position = Transform.Position.With(y: floorLevel);
        RequiredWalker.IsEnabled = true;
        RequiredWalker.StoppingDistance = stoppingDistance;
        return taskGeneration.StartNew();
    }

    void ReleaseTakeAwayPlace()
    {
        if (Cafe.TakeAwayCustomer != this) return;
        Cafe.ArrivedTakeAwayCustomer = null;
        Cafe.TakeAwayCustomer = null;
    }

    // Makes the customer walk to a position. Call this in each frame, because a cancelled walk to the counter stops the customer again.
    void WalkTowards(Vector3 position)
    {
        RequiredWalker.IsStopped = false;
        bool hasLostPath = !RequiredWalker.HasPath && !RequiredWalker.IsPathPending && !IsNear(position);
        if (RequiredWalker.Destination != position || hasLostPath) RequiredWalker.Destination = position;
    }

    bool IsNear(Vector3 position) => Vector3.Distance(Transform.Position, position) <= RequiredWalker.StoppingDistance + ArrivalTolerance;

    void DecideOnCafeVisit()
    {
        decisionToVisitCafeMade = true;
        if (Cafe.SnapPegsAtTable.Any(ShouldTakeSeat)) SitBehindTable();
        // Customers who already hold something are excluded, because they would never leave the counter.
        else if (Cafe.TakeAwayCustomer is null && HasEmptyHands && GameRandom.Happens(TakeAwayChance)) GoForTakeaway();
    }

    static bool ShouldTakeSeat(SnapPegTable seat) =>
        seat.AttachedItem is null && (GameRandom.Happens(SitChance) || Cafe.FreeSpotsForFoodOnTable <= 1);

    /// <summary>Makes the customer walk straight to the end of their path.</summary>
    public void WalkAway()
    {
        decisionToVisitCafeMade = true;
        WalkPath([wayPoints[^1]]);
    }

    /// <summary>
    /// Makes the customer do whatever comes next: sit down, eat, or collect the takeaway. Called when the player taps or drops the
    /// customer, and when the waiter invites passers-by.
    /// </summary>
    public void NextAction()
    {
        if (isDriving || !CanWalk() || Motions.IsHopping) return;
        shouldPlayFootSteps = true;
        decisionToVisitCafeMade = true;
        if (ReadyToEat) EatOrAskForFood();
        else if (Cafe.TakeAwayCustomer == this) CollectTakeAway();
        else if (Cafe.GetAvailableSitPeg() is null) WalkAway();
        else SitBehindTable();
    }

    void EatOrAskForFood()
    {
        var food = FindHeldItem<FoodItem>() ?? Cafe.ServingTable.GetClosestFoodOnTable(Transform.Position);
        if (food is not null)
        {
            Eat(food);
            return;
        }
        WaveAt(Cafe.Grandchild.HeadTransform);
        Cafe.Grandchild.StartNextActivity();
    }

    void CollectTakeAway()
    {
        bool canTakeFood = Cafe.ArrivedTakeAwayCustomer == this && HasEmptyHands;
        if (canTakeFood && Cafe.TakeAwayServingPoint.Item is FoodItem order) AssignItem(order);
        else GoForTakeaway();
    }

    public void SitBehindTable() => RunCoroutine(SitAtTable());

    IEnumerator<Wait> SitAtTable()
    {
        var task = StartWalking(stoppingDistance: .1f);
        shouldPlayFootSteps = true;
        while (Cafe.GetAvailableSitPeg() is { } seat)
        {
            var floorPosition = seat.Transform.Position.With(y: 0);
            WalkTowards(floorPosition);
            if (IsNear(floorPosition))
            {
                HopOntoSeat(seat);
                yield break;
            }
            yield return Wait.NextFrame;
            if (!task.IsCurrent) yield break;
        }
        WalkAway();
    }

    void HopOntoSeat(SnapPegTable seat)
    {
        RequiredWalker.IsEnabled = false;
        CurrentWalkSpeed = 0;
        Motions.HopOnto(seat, HandleSatDown, style: seatHopStyle);
    }

    void HandleSatDown()
    {
        HandleBrickClickAudio();
        if (FindHeldItem<FoodItem>() is { } food) Eat(food);
        else
        {
            WaveAt(Cafe.Grandchild.HeadTransform);
            Cafe.Grandchild.GreetCustomer(this);
        }
    }

    public void GoForTakeaway()
    {
        StartWalking(stoppingDistance: .1f);
        Cafe.TakeAwayCustomer = this;
        shouldPlayFootSteps = true;
        GoToPosition(Cafe.TakeAwayFloorMark.Position, () =>
        {
            Transform.RotateTo(Cafe.TakeAwayFloorMark.Rotation, seconds: .3f);
            Cafe.TakeawayCustomerArrived(this);
        });
    }

    public void Eat(FoodItem foodItem)
    {
        if (FindHeldItem<FoodItem>() != foodItem) base.AssignItem(foodItem);
        meal.Eat(foodItem);
    }

    public void Drive()
    {
        isDriving = true;
        RequiredWalker.IsEnabled = false;
        animator.SetBool("isDriving", true);
    }

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        if (ReadyToEat && holdableItem is FoodItem food) Eat(food);
        if (Cafe.TakeAwayCustomer != this) return;
        PlayOnce(GameRandom.Pick(tastyClips));
        WalkAway();
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (isDriving) Cafe.SportsCar.OnPointerDown(eventData);
        else base.OnPointerDown(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (isDriving) return;
        Cafe.ResetTimeout();
        Sound.Restart("pop", Transform);
        if (!IsChewing) NextAction();
    }

    public override void Land()
    {
        if (isHoldingItem) TurnToCamera();
        else base.Land();
        ContinueAfterPause(NextAction);
    }

    /// <summary>
    /// Plays a footstep that gets quieter with distance from the café. Silent for passers-by who are not visiting the café.
    /// </summary>
    public override void PlayFootStepAudioClip()
    {
        if (!shouldPlayFootSteps) return;
        float distance = Vector3.Distance(Transform.Position, Cafe.Transform.Position);
        float volume = Math.Clamp((SilentDistance - distance) / FadeDistance, 0, 1);
        aSource!.PlayOneShot(GameRandom.Pick(footStepAudioClips), volume);
    }

    protected override void RegisterAsHolder()
    {
        if (!isDriving) base.RegisterAsHolder();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        ReleaseTakeAwayPlace();
    }
}
