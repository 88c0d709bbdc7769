namespace Mobbi.FoodFun;

/// <summary>
/// Somebody who crosses the square, and may sit down to eat or ask for something to take away; or the driver of the sports car, who only
/// waves.
/// </summary>
public sealed class CafeCustomer : CafeHuman
{
    static readonly HopStyle ontoSeat = new(.3f, Height: .3f, "JumpToSit");

    public SoundClip munchClip = null!;
    public SoundClip sipClip = null!;
    public SoundClip burpClip = null!;
    public SoundClip drinkAhhClip = null!;
    public SoundClip[] tastyClips = [];

    /// <summary>What is left of the path.</summary>
    readonly List<Vector3> wayPoints = [];

    int foodBytesLimit = 2;
    bool shouldPlayFootSteps;
    bool isDriving;
    bool decisionToVisitCafeMade;

    public int BytesTaken { get; private set; }

    public bool ReadyToEat => Seat is SnapPegTable;

    /// <summary>On a seat, or hopping onto one.</summary>
    public bool IsSeated => ReadyToEat || Motions.IsHopping;

    public bool IsFed() => BytesTaken >= foodBytesLimit;

    public void WalkPath(IEnumerable<Vector3> path)
    {
        wayPoints.Clear();
        wayPoints.AddRange(path);
        Run(WalkPathCoroutine());
    }

    /// <summary>Straight to the end of the path.</summary>
    public void WalkAway()
    {
        decisionToVisitCafeMade = true;
        WalkPath([wayPoints[^1]]);
    }

    /// <summary>At a tap, when put down, and when the waiter invites.</summary>
    public void NextAction()
    {
        if (isDriving || !CanWalk() || Motions.IsHopping) return;
        shouldPlayFootSteps = true;
        decisionToVisitCafeMade = true;
        if (ReadyToEat)
        {
            if ((Held<FoodItem>() ?? Cafe.ServingTable.GetClosestFoodOnTable(Transform.Position)) is { } food) Eat(food);
            else
            {
                WaveAt(Cafe.Grandchild.HeadTransform);
                Cafe.Grandchild.SimulateTap();
            }
        }
        else if (Cafe.TakeAwayCustomer != this)
        {
            if (Cafe.GetAvailableSitPeg() is null) WalkAway();
            else SitBehindTable();
        }
        else if (Cafe.ArrivedTakeAwayCustomer == this && HasEmptyHands && Cafe.TakeAwayServingPoint.Item is FoodItem order)
            AssignItem(order);
        else GoForTakeaway();
    }

    public void SitBehindTable() => Run(SitCoroutine());

    public void GoForTakeaway()
    {
        SetOut(stoppingDistance: .1f);
        Cafe.TakeAwayCustomer = this;
        shouldPlayFootSteps = true;
        GoToPosition(Cafe.TakeAwayFloorMark.Position, () =>
        {
            Transform.RotateTo(Cafe.TakeAwayFloorMark.Rotation, .3f);
            Cafe.TakeawayCustomerArrived(this);
        });
    }

    public void Eat(FoodItem foodItem)
    {
        if (Held<FoodItem>() != foodItem) base.AssignItem(foodItem);
        foodItem.StopSteam();
        eatingParticles?.SetColors(foodItem.skinColor, foodItem.pulpColor);
        Run(EatCoroutine(foodItem));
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
        PlayOnce(Chance.Pick(tastyClips));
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

    /// <summary>Those who only pass by go unheard, and the others fade with their distance from the café.</summary>
    public override void PlayFootStepAudioClip()
    {
        float distance = Vector3.Distance(Transform.Position, Cafe.Transform.Position);
        if (shouldPlayFootSteps) aSource!.PlayOneShot(Chance.Pick(footStepAudioClips), Math.Clamp((10 - distance) / 7, 0, 1));
    }

    protected override void Register()
    {
        if (!isDriving) base.Register();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        foodBytesLimit = Chance.Range(2, 5);
    }

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        LeaveCounter();
    }

    void LeaveCounter()
    {
        if (Cafe.TakeAwayCustomer == this)
        {
            Cafe.ArrivedTakeAwayCustomer = null;
            Cafe.TakeAwayCustomer = null;
        }
    }

    /// <summary>Ends whatever went before, and gets down from the seat.</summary>
    RunToken.RunOf SetOut(float stoppingDistance)
    {
        LeaveCounter();
        LeaveSeat();
        Transform.Position = Transform.Position.With(y: floorLevel);
        RequiredWalker.IsEnabled = true;
        RequiredWalker.StoppingDistance = stoppingDistance;
        return tasks.Next();
    }

    // A walk to the counter that has just been given up stops the walker once more, so it is sent on in every frame.
    bool HasReached(Vector3 position)
    {
        RequiredWalker.IsStopped = false;
        if (RequiredWalker.Destination != position || !RequiredWalker.HasPath && !RequiredWalker.IsPathPending && !IsNear())
            RequiredWalker.Destination = position;
        return IsNear();

        bool IsNear() => Vector3.Distance(Transform.Position, position) <= RequiredWalker.StoppingDistance + .05f;
    }

    void DecideToVisitCafe()
    {
        decisionToVisitCafeMade = true;
        if (Cafe.SnapPegsAtTable.Any(static seat => seat.AttachedItem is null
            && (Chance.Happens(1f / 4) || Cafe.FreeSpotsForFoodOnTable <= 1)))
            SitBehindTable();
        // Whoever has been given something on the way wants no more, and would stand at the counter for good.
        else if (Cafe.TakeAwayCustomer is null && HasEmptyHands && Chance.Happens(1f / 6)) GoForTakeaway();
    }

    IEnumerator<Wait> WalkPathCoroutine()
    {
        var run = SetOut(stoppingDistance: 1.5f);
        while (run.IsNewest)
        {
            if (HasReached(wayPoints[0]))
            {
                if (wayPoints.Count == 1) break;
                wayPoints.RemoveAt(0);
            }
            if (!decisionToVisitCafeMade && IsVisible) DecideToVisitCafe();
            yield return Wait.Frame;
        }
        if (run.IsNewest) Object.Destroy();
    }

    IEnumerator<Wait> SitCoroutine()
    {
        var run = SetOut(stoppingDistance: .1f);
        shouldPlayFootSteps = true;
        SnapPegTable? seat;
        while ((seat = Cafe.GetAvailableSitPeg()) is not null && !HasReached(seat.Transform.Position.With(y: 0)))
        {
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        if (seat is null)
        {
            WalkAway();
            yield break;
        }
        RequiredWalker.IsEnabled = false;
        CurrentWalkSpeed = 0;
        Motions.HopOnto(seat, HandleSatDown, style: ontoSeat);
    }

    void HandleSatDown()
    {
        HandleBrickClickAudio();
        if (Held<FoodItem>() is { } food) Eat(food);
        else
        {
            WaveAt(Cafe.Grandchild.HeadTransform);
            Cafe.Grandchild.GreetCustomer(this);
        }
    }

    IEnumerator<Wait> EatCoroutine(FoodItem food)
    {
        var run = Bite();
        var drink = food as DrinkItem;
        animator.SetTrigger(drink is null ? "Eat" : "Drink");
        PlayOnce(drink is null ? munchClip : sipClip);
        BytesTaken++;
        yield return Wait.Seconds(drink is null ? 2.5f : 2);
        if (!run.IsNewest) yield break;
        Swallow();
        if (Held<FoodItem>() != food) yield break;
        LookAtCamera(3);
        if (--food.Servings > 0)
        {
            PutDown(Cafe.ServingTable);
            food.ShowBitten();
            PlayOnce(drink is null ? Chance.Pick(tastyClips) : drinkAhhClip);
        }
        else FinishFood(food);
        yield return Wait.Seconds(IsFed() ? 1 : .5f);
        if (!run.IsNewest) yield break;
        if (IsFed()) WalkAway();
        else if (!food.IsAlive) WaveAt(Cafe.Grandchild.HeadTransform);
    }

    void FinishFood(FoodItem food)
    {
        PlayOnce(burpClip);
        ReleaseItem();
        food.Object.Destroy();
    }
}
