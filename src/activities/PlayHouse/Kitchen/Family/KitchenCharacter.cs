namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for the family members in the kitchen. When tapped, a character performs the next step with food: fetch it, cook or wash it,
/// serve it, or eat it.
/// </summary>
abstract class KitchenCharacter : Human, ICanHoldItem
{
    /// <summary>Time that a character takes to cook or wash food, in seconds.</summary>
    const float WorkSeconds = 3;

    const float PlacingSeconds = .2f;

    /// <summary>Duration of a bite of food, in seconds.</summary>
    const float BiteSeconds = 2.5f;

    /// <summary>Distance from the destination within which a character whose way is blocked may stop early, in units.</summary>
    const float CrowdedDistance = 1.5f;

    /// <summary>
    /// Speed at which the stopping distance of a character near its destination grows, in units per second. The character therefore stops
    /// beside another one who stands there.
    /// </summary>
    const float StoppingDistanceGrowth = .25f;

    /// <summary>
    /// Distance from the place in front of the sink, the cooker or another appliance within which a character occupies that place, in
    /// units.
    /// </summary>
    const float WorkDistance = .36f;

    static readonly HopStyle chairHop = new(Duration: .3f, Height: .4f, Trigger: "JumpToSit");

    static readonly TurnStyle watchTurn = new(MinAngle: 15, Delay: 0, Hops: false);

    public KitchenController room = null!;
    public KitchenVoice voice = null!;
    public Transform ItemHoldParent { get; set; } = null!;
    public EatingParticles eatingParticles = null!;

    /// <summary>Z coordinate at which the player drags the character.</summary>
    public float zPos;

    CharacterTask? mealTask;
    bool isHoldingFoodItem;

    /// <summary>Whether the character is a child. Children neither cook nor take food out of hot appliances.</summary>
    public virtual bool IsChild => false;

    /// <summary>Place at which the character is cooking or washing food, or null.</summary>
    public KitchenActivity? CurrentKitchenActivity { get; private set; }

    public FoodItem? Food => ItemHoldParent.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    public bool IsSittingBehindTable => Seat is not null;

    public bool IsEating => mealTask is { IsRunning: true };

    public Transform SnapRefTransform => ItemHoldParent;

    Animal ICanHoldItem.Animal => this;

    DinnerTableActivity Table => room.dinnerTableActivity;

    public override bool CanBeDragged => room.TransitionSettled;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public override void Land()
    {
        if (isHoldingFoodItem) TurnToCamera();
        else base.Land();
    }

    public override void OnTap(PointerEvent eventData)
    {
        // Repeated taps must not restart the bite that is in progress.
        if (isInAir || IsEating) return;
        if (Food is { } food) UseFood(food);
        else LookForFood();
    }

    public void GoToActivity(KitchenActivity activity) => Do(task => GoToActivityCoroutine(task, activity));

    public void ServeFood() => GoToActivity(Table);

    public void Cook(CookerActivity cooker) => Do(_ => CookCoroutine(cooker));

    public void Wash(SinkActivity sink) => Do(_ => WashCoroutine(sink));

    public void StepBack() => Do(StepBackCoroutine);

    public void StepBackWithItem() => Do(StepBackWithItemCoroutine);

    public void SitBehindDinnerTable()
    {
        if (CanWalk()) Do(SitBehindDinnerTableCoroutine);
    }

    /// <summary>Makes the character walk to a position and then wave at the player.</summary>
    /// <param name="fromPos">Start position, or null for the current position.</param>
    public void WalkFromTo(Vector3? fromPos, Vector3 targetPos)
    {
        if (CanWalk()) Do(task => WalkFromToCoroutine(task, fromPos, targetPos));
    }

    public void Take(FoodItem food)
    {
        HoldItem();
        AssignItem(food);
    }

    public void HoldItem() => SetHolding(true);

    public void ReleaseItem() => SetHolding(false);

    public void AssignItem(IHoldable holdable)
    {
        var food = (FoodItem)holdable;
        food.AttachTo(ItemHoldParent, food.HoldInHandsRef);
        if (IsSittingBehindTable) EatItem(food);
        RunCoroutine(PlayFoodReceivedClipAfterDelay(.1f));
        if (room.ActiveArea == Area.Dining) room.dog.FollowCharacter(this);
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
    }

    /// <summary>Called when the player takes the character's food away: ends the current bite.</summary>
    public void EndMeal()
    {
        if (!IsEating) return;
        StopTask();
        animator.SetTrigger("Idle");
    }

    public void PutFoodOnTable()
    {
        if (Food is { } food) Table.AssignItem(food);
        ReleaseItem();
        if (IsSittingBehindTable) return;
        SitBehindDinnerTable();
        room.HappySittingFamily();
    }

    public void Happy()
    {
        if (IsEating) return;
        PlayHappyAnimation();
        PlayRandomClip(IsSittingBehindTable ? voice.happyFoodClips : voice.happyClips);
    }

    /// <summary>Makes the character watch another character who cooks or washes. Does nothing if this character is busy.</summary>
    public void WatchWorker(KitchenCharacter worker, float seconds)
    {
        if (IsBusy || !IsVisible || !(IsIdle() || IsSittingBehindTable)) return;
        SetTemporaryObjectOfInterest(worker.HeadTransform, seconds, overrideCurrent: true);
        // Turns towards a point in front of the worker, so that the player can still see this character's face.
        if (!IsSittingBehindTable) Motions.TurnTo(worker.Transform.Position with { Z = Transform.Position.Z - 5 }, style: watchTurn);
    }

    public void Prompt()
    {
        if (!IsVisible) return;
        if (!IsSittingBehindTable) WaveAt(Camera.GetCameraOf(this).Transform);
        else
        {
            PlayHappyAnimation();
            PlayOnce(hiClip);
        }
    }

    public void BurstEatingParticles(int amount) => eatingParticles.Burst(amount, 3);

    public void SetNavAgentPriority(int priority) => RequiredWalker.Priority = priority;

    void ICanHoldItem.HandleItemDragAttachedToCharacter(DraggableItem item) { }

    protected override void OnCreated()
    {
        base.OnCreated();
        animator.ClipEventReached += mark =>
        {
            if (mark.Name == "Chew" && IsEating) BurstEatingParticles(6);
        };
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        RequiredWalker.IsEnabled = !isInAir && Seat is null;
        // If another character stands at the destination, this character stops nearby. The stopping distance grows with time.
        bool isNear = Motions.IsMoving && Vector3.Distance(Transform.Position, RequiredWalker.Destination) < CrowdedDistance;
        RequiredWalker.StoppingDistance = isNear ? RequiredWalker.StoppingDistance + StoppingDistanceGrowth * Time.Delta : 0;
    }

    protected virtual bool MayFetchFrom(KitchenActivity activity) => true;

    protected override void HandleOnDragBegin(PointerEvent eventData) => SetNavAgentPriority(0);

    void UseFood(FoodItem food)
    {
        if (IsSittingBehindTable)
        {
            EatItem(food);
            return;
        }
        var activity = food.IsReadyToServe ? null : GetClosestKitchenActivity(shouldHaveFoodItem: false, requireFoodProcessing: true);
        if (activity is null) ServeFood();
        else GoToActivity(activity);
    }

    void LookForFood()
    {
        if (IsSittingBehindTable && Table.Food is { } servedFood)
        {
            Take(servedFood);
            return;
        }
        var activity = GetClosestKitchenActivity(shouldHaveFoodItem: true, requireFoodProcessing: false);
        if (activity is not null) GoToActivity(activity);
        else if (IsSittingBehindTable) AskForMore();
        else SitBehindDinnerTable();
    }

    /// <summary>
    /// Returns the nearest place where food can be fetched or put down, or null. Places that make food ready to serve are preferred.
    /// </summary>
    /// <param name="shouldHaveFoodItem">Whether the place has to contain food. Otherwise, it has to be empty.</param>
    /// <param name="requireFoodProcessing">Whether the place has to make food ready to serve.</param>
    KitchenActivity? GetClosestKitchenActivity(bool shouldHaveFoodItem, bool requireFoodProcessing)
    {
        const float UnprocessedPenalty = 100;
        return room.KitchenActivities.Where(IsSuitable).MinBy(GetCost);

        bool IsSuitable(KitchenActivity activity)
        {
            if (!activity.IsInActiveArea || IsSomebodyElseAt(activity)) return false;
            if (requireFoodProcessing && !activity.IsProcessingFood) return false;
            return shouldHaveFoodItem ? activity.Food is not null && MayFetchFrom(activity) : activity.Food is null;
        }

        float GetCost(KitchenActivity activity)
        {
            float squaredDistance = Vector3.DistanceSquared(Transform.Position, activity.FloorMark.Position);
            return squaredDistance + activity.DistancePenalty + (activity.IsProcessingFood ? 0 : UnprocessedPenalty);
        }
    }

    bool IsSomebodyElseAt(KitchenActivity activity) => Array.Exists(room.KitchenCharacters,
        other => other != this && Vector3.Distance(other.Transform.Position, activity.FloorMark.Position) < WorkDistance);

    /// <summary>Adds new food to the fridge and moves its door to draw the player's attention.</summary>
    void AskForMore()
    {
        if (room.KitchenActivities.OfType<FridgeActivity>().FirstOrDefault() is not { } fridge) return;
        fridge.RespawnFood();
        fridge.NodAndClose();
        Happy();
    }

    void SetHolding(bool isHolding)
    {
        isHoldingFoodItem = isHolding;
        animator.SetBool("isHoldingItem", isHolding);
        if (!IsSittingBehindTable && !Motions.IsMoving) ToIdle();
    }

    void PlayRandomClip(SoundClip[] clips) => PlayOnce(GameRandom.Pick(clips));

    // Plays a happy animation. At the table, it is mirrored for some seats, so that the character turns to the camera.
    void PlayHappyAnimation()
    {
        animator.SetBool("flipSittingAnimations", Transform.Forward.X < 0);
        this.SetTriggerBriefly("Happy", resetAfter: .3f);
    }

    void EatItem(FoodItem food)
    {
        room.dog.FollowCharacter(this);
        mealTask = Do(_ => EatItemCoroutine(food));
    }

    void FinishFood(FoodItem food)
    {
        if (room.dog.ObjectOfInterest == food.Transform || room.dog.ObjectOfInterest == HeadTransform) room.dog.ToIdle();
        PlayRandomClip(voice.burpClips);
        food.DetachAndDestroy();
        ReleaseItem();
    }

    /// <summary>Makes the character walk to a position. The other characters make way.</summary>
    Wait GoTo(CharacterTask task, Vector3 position)
    {
        room.MakeCharTopNavPriority(this);
        return task.GoTo(position);
    }

    /// <summary>Coroutine in which the character turns on the spot while the walking animation plays.</summary>
    IEnumerator<Wait> TurnOnSpot(Quaternion targetRotation, float degreesPerSecond, Func<float, float> ease)
    {
        var startRotation = Transform.Rotation;
        float duration = Angle.Between(startRotation, targetRotation) / degreesPerSecond;
        try
        {
            CurrentWalkSpeed = walkMaxSpeed;
            yield return Over(duration, progress => Transform.Rotation = Blend.Lerp(startRotation, targetRotation, ease(progress)));
        }
        finally
        {
            CurrentWalkSpeed = 0;
        }
    }

    IEnumerator<Wait> PlayFoodReceivedClipAfterDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        if (Food is not null) PlayRandomClip(voice.determinedClips);
    }

    IEnumerator<Wait> GoToActivityCoroutine(CharacterTask task, KitchenActivity activity)
    {
        var mark = activity.FloorMark;
        if (activity is DoorActivity appliance)
        {
            var watch = RunCoroutine(OpenWhenNear(appliance, mark));
            task.Reservations.Reserve(watch, watch.Stop);
        }
        yield return GoTo(task, mark.Position);
        yield return Wait.For(TurnOnSpot(mark.Rotation, 180, Easing.Linear));
        activity.CharacterReachedActivityFloorMark(this);
        // If the character has nothing more to do here, it makes room and turns to the camera.
        if (!task.IsRunning) yield break;
        yield return GoTo(task, Transform.Position.Add(z: -1.2f));
        TurnToCamera();
    }

    IEnumerator<Wait> OpenWhenNear(DoorActivity appliance, Transform mark)
    {
        while (Vector3.DistanceSquared(Transform.Position, mark.Position) >= 1) yield return Wait.NextFrame;
        appliance.Open();
    }

    IEnumerator<Wait> CookCoroutine(CookerActivity cooker)
    {
        if (PlaceFood(cooker)) yield return Wait.Seconds(.1f);
        BeginWork(cooker, "StirCooker");
        cooker.PlayStirAudio();
        cooker.IsBeingStirred = true;
        try
        {
            yield return Wait.Seconds(WorkSeconds);
        }
        finally
        {
            cooker.IsBeingStirred = false;
            CurrentKitchenActivity = null;
        }
        FinishWork(cooker);
    }

    IEnumerator<Wait> WashCoroutine(SinkActivity sink)
    {
        if (PlaceFood(sink)) yield return Wait.Seconds(PlacingSeconds);
        BeginWork(sink, "WashDishes");
        sink.TurnOnWater();
        try
        {
            // Set in each frame, because the running water keeps resetting the speed of the foam.
            yield return Over(WorkSeconds, _ => sink.SetScrubbing(true));
        }
        finally
        {
            CurrentKitchenActivity = null;
            if (sink.IsActiveAndEnabled)
            {
                sink.SetScrubbing(false);
                sink.TurnOffWater();
            }
        }
        FinishWork(sink);
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 3, overrideCurrent: true);
    }

    bool PlaceFood(KitchenActivity activity)
    {
        if (Food is not { } food) return false;
        activity.AssignItem(food);
        ReleaseItem();
        return true;
    }

    void BeginWork(KitchenActivity activity, string movement)
    {
        CurrentKitchenActivity = activity;
        Transform.Rotation = Quaternion.Identity;
        this.StartNow(movement);
        PlayRandomClip(voice.singAlongClips);
        room.MakeOthersWatch(this, WorkSeconds);
    }

    void FinishWork(KitchenActivity activity)
    {
        ToIdle();
        TurnToCamera();
        activity.Food?.ProcessByActivity(activity);
    }

    IEnumerator<Wait> EatItemCoroutine(FoodItem food)
    {
        this.StartNow("Eat");
        PlayRandomClip(voice.munchingClips);
        food.Unfreeze();
        yield return Wait.Seconds(BiteSeconds);
        food.Bite();
        PlayRandomClip(voice.yumYumClips);
        if (food.servings < 1) FinishFood(food);
        else PutFoodOnTable();
    }

    IEnumerator<Wait> SitBehindDinnerTableCoroutine(CharacterTask task)
    {
        yield return task.WaitUntilReady();
        var chair = Table.GetClosestAvailableSitPeg(Transform.Position, this);
        if (chair is null || !task.Reserve(chair)) yield break;
        if (Seat != chair)
        {
            yield return task.GoTo(chair.FloorMark.Position);
            yield return task.HopOnto(chair, chairHop);
        }
        room.CharacterSatBehindTable(this);
    }

    IEnumerator<Wait> StepBackCoroutine(CharacterTask task)
    {
        yield return GoTo(task, Transform.Position.Add(z: -2));
        TurnToCamera();
    }

    IEnumerator<Wait> StepBackWithItemCoroutine(CharacterTask task)
    {
        var toViewer = Angle.LookRotation((Camera.GetCameraOf(this).Transform.Position - Transform.Position) with { Y = 0 });
        yield return Wait.For(TurnOnSpot(toViewer, 270, Easing.Quadratic.In));
        yield return GoTo(task, Transform.Position.Add(z: -1));
        TurnToCamera();
    }

    IEnumerator<Wait> WalkFromToCoroutine(CharacterTask task, Vector3? fromPos, Vector3 targetPos)
    {
        yield return task.WaitUntilReady();
        Food?.DetachAndDestroy();
        LeaveSeat();
        ReleaseItem();
        if (fromPos is { } start) Transform.Position = start;
        yield return GoTo(task, targetPos);
        TurnToCamera();
        yield return Wait.Seconds(.5f);
        yield return Wait.Until(IsIdle);
        WaveAt(Camera.GetCameraOf(this).Transform);
    }
}
