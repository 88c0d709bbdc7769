namespace Mobbi.PlayHouse;

/// <summary>
/// One of the family in the kitchen. At a tap he does the next thing with food: fetches it, cooks or washes it, serves it, eats it.
/// </summary>
abstract class KitchenCharacter : Human, ICanHoldItem
{
    /// <summary>Seconds at the cooker or the sink, and for one bite.⧉2</summary>
    const float WorkSeconds = 3;
    const float BiteSeconds = 2.5f;

    /// <summary>Units from a goal, and units a second by which he then makes do with less.⧉2</summary>
    const float CrowdedDistance = 1.5f;
    const float GivingUpSpeed = .25f;

    /// <summary>Whoever is so near to the place before an appliance keeps others from it.</summary>
    const float WorkDistance = .36f;

    static readonly HopStyle chairHop = new(.3f, .4f, "JumpToSit");

    /// <summary>Without a hop.</summary>
    static readonly TurnStyle watchTurn = new(MinAngle: 15, Delay: 0, Hops: false);

    public KitchenController room = null!;
    public KitchenVoice voice = null!;
    public Transform ItemHoldParent { get; set; } = null!;
    public EatingParticles eatingParticles = null!;

    /// <summary>The depth at which he is carried.</summary>
    public float zPos;

    CharacterTask? meal;
    bool isHoldingFoodItem;

    /// <summary>A child neither cooks nor takes hot food out.</summary>
    public bool IsChild => this is KitchenCharacterChild;

    /// <summary>Where he is cooking or washing.</summary>
    public KitchenActivity? CurrentKitchenActivity { get; private set; }

    public FoodItem? Food => ItemHoldParent.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    public bool IsSittingBehindTable => Seat is not null;

    public bool IsEating => meal is { IsRunning: true };

    public Transform SnapRefTransform => ItemHoldParent;

    Animal ICanHoldItem.Animal => this;

    DinnerTableActivity Table => room.dinnerTableActivity;

    public override bool CanBeDragged => room.TransitionSettled;

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zPos));

    public override void Land()
    {
        if (isHoldingFoodItem) TurnToCamera();
        else base.Land();
    }

    public override void OnTap(PointerEvent eventData)
    {
        // An impatient child taps on, and would have him begin the same bite again and again.
        if (isInAir || IsEating) return;
        var food = Food;
        if (food is not null && IsSittingBehindTable) EatItem(food);
        else if (food is { IsReadyToServe: true }) ServeFood();
        else if (food is null && IsSittingBehindTable && Table.Food is { } served) Take(served);
        else if (GetClosestKitchenActivity(shouldHaveFoodItem: food is null, requireFoodProcessing: food is not null) is { } activity)
            GoToActivity(activity);
        else if (food is not null) ServeFood();
        else if (!IsSittingBehindTable) SitBehindDinnerTable();
        else AskForMore();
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

    /// <param name="fromPos">Where he comes in from; none is where he stands.</param>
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
        food.LayOn(ItemHoldParent, food.HoldInHandsRef);
        if (IsSittingBehindTable) EatItem(food);
        Run(PlayFoodReceivedClipAfterDelay(.1f));
        if (room.ActiveArea == Area.Dining) room.dog.FollowCharacter(this);
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
    }

    /// <summary>A finger has taken his food.</summary>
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
        LookHappy();
        Say(IsSittingBehindTable ? voice.happyFoodClips : voice.happyClips);
    }

    /// <summary>Unless he has something to do himself.</summary>
    public void Watch(KitchenCharacter worker, float seconds)
    {
        if (IsBusy || !IsVisible || !(IsIdle() || IsSittingBehindTable)) return;
        SetTemporaryObjectOfInterest(worker.HeadTransform, seconds, true);
        // To where the child sees his face and what he looks at.
        if (!IsSittingBehindTable) Motions.TurnTo(worker.Transform.Position with { Z = Transform.Position.Z - 5 }, style: watchTurn);
    }

    public void Prompt()
    {
        if (!IsVisible) return;
        if (!IsSittingBehindTable) WaveAt(Camera.For(this).Transform);
        else
        {
            LookHappy();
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
        // Somebody may stand where he is sent. The longer he is nearly there, the less exactly he has to arrive.
        bool isNear = Motions.IsUnderWay && Vector3.Distance(Transform.Position, RequiredWalker.Destination) < CrowdedDistance;
        RequiredWalker.StoppingDistance = isNear ? RequiredWalker.StoppingDistance + GivingUpSpeed * Time.Delta : 0;
    }

    protected virtual bool MayFetchFrom(KitchenActivity activity) => true;

    protected override void HandleOnDragBegin(PointerEvent eventData) => SetNavAgentPriority(0);

    /// <summary>Where there is food to fetch, or else room to cook it. Food that has been cooked is fetched first.</summary>
    KitchenActivity? GetClosestKitchenActivity(bool shouldHaveFoodItem, bool requireFoodProcessing) => room.KitchenActivities
        .Where(activity => activity.IsInActiveArea && !IsSomebodyElseAt(activity) && (activity.IsProcessingFood || !requireFoodProcessing)
            && (shouldHaveFoodItem ? activity.Food is not null && MayFetchFrom(activity) : activity.Food is null))
        .MinBy(activity => Vector3.DistanceSquared(Transform.Position, activity.FloorMark.Position) + activity.DistancePenalty
            + (activity.IsProcessingFood ? 0 : 100));

    bool IsSomebodyElseAt(KitchenActivity activity) => Array.Exists(room.KitchenCharacters,
        other => other != this && Vector3.Distance(other.Transform.Position, activity.FloorMark.Position) < WorkDistance);

    /// <summary>There is something in the fridge again, and its door tells.</summary>
    void AskForMore()
    {
        if (room.KitchenActivities.OfType<FridgeActivity>().FirstOrDefault() is not { } fridge) return;
        fridge.RespawnFood();
        fridge.Prompt();
        Happy();
    }

    void SetHolding(bool holds)
    {
        animator.SetBool("isHoldingItem", isHoldingFoodItem = holds);
        if (!IsSittingBehindTable && !Motions.IsUnderWay) ToIdle();
    }

    void Say(SoundClip[] clips) => PlayOnce(Chance.Pick(clips));

    // From either end of the table he turns to the viewer.
    void LookHappy()
    {
        animator.SetBool("flipSittingAnimations", Transform.Forward.X < 0);
        this.Trigger("Happy", .3f);
    }

    void EatItem(FoodItem food)
    {
        room.dog.FollowCharacter(this);
        meal = Do(_ => EatItemCoroutine(food));
    }

    void FinishFood(FoodItem food)
    {
        if (room.dog.ObjectOfInterest == food.Transform || room.dog.ObjectOfInterest == HeadTransform) room.dog.ToIdle();
        Say(voice.burpClips);
        food.Discard();
        ReleaseItem();
    }

    Wait GoTo(CharacterTask task, Vector3 position)
    {
        room.MakeCharTopNavPriority(this);
        return task.GoTo(position);
    }

    /// <summary>Turns on the spot with walking legs.</summary>
    IEnumerator<Wait> TurnOnSpot(Quaternion to, float degreesASecond, Func<float, float> ease)
    {
        var from = Transform.Rotation;
        try
        {
            CurrentWalkSpeed = walkMaxSpeed;
            yield return Over(Angle.Between(from, to) / degreesASecond,
                progress => Transform.Rotation = Blend.Lerp(from, to, ease(progress)));
        }
        finally
        {
            CurrentWalkSpeed = 0;
        }
    }

    IEnumerator<Wait> PlayFoodReceivedClipAfterDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        if (Food is not null) Say(voice.determinedClips);
    }

    IEnumerator<Wait> GoToActivityCoroutine(CharacterTask task, KitchenActivity activity)
    {
        var mark = activity.FloorMark;
        if (activity is DoorActivity appliance)
        {
            var watch = Run(OpenWhenNear(appliance, mark));
            task.Reservations.Acquire(watch, watch.Stop);
        }
        yield return GoTo(task, mark.Position);
        yield return Wait.For(TurnOnSpot(mark.Rotation, 180, Easing.Linear));
        activity.CharacterReachedActivityFloorMark(this);
        // With nothing more to do there he makes room, and shows his face again.
        if (!task.IsRunning) yield break;
        yield return GoTo(task, Transform.Position.Add(z: -1.2f));
        TurnToCamera();
    }

    IEnumerator<Wait> OpenWhenNear(DoorActivity appliance, Transform mark)
    {
        while (Vector3.DistanceSquared(Transform.Position, mark.Position) >= 1) yield return Wait.Frame;
        appliance.Open();
    }

    IEnumerator<Wait> CookCoroutine(CookerActivity cooker)
    {
        if (HandOver(cooker)) yield return Wait.Seconds(.1f);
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
        if (HandOver(sink)) yield return Wait.Seconds(.2f);
        BeginWork(sink, "WashDishes");
        sink.TurnOnWater();
        try
        {
            yield return Over(WorkSeconds, _ => sink.SetScrubbed(true));
        }
        finally
        {
            CurrentKitchenActivity = null;
            if (sink.IsActiveAndEnabled)
            {
                sink.SetScrubbed(false);
                sink.TurnOffWater();
            }
        }
        FinishWork(sink);
        SetTemporaryObjectOfInterest(Camera.For(this).Transform, 3, true);
    }

    bool HandOver(KitchenActivity activity)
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
        Say(voice.singAlongClips);
        room.WatchAtWork(this, WorkSeconds);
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
        Say(voice.munchingClips);
        food.Unfreeze();
        yield return Wait.Seconds(BiteSeconds);
        food.Bite();
        Say(voice.yumYumClips);
        if (food.Servings < 1) FinishFood(food);
        else PutFoodOnTable();
    }

    IEnumerator<Wait> SitBehindDinnerTableCoroutine(CharacterTask task)
    {
        yield return task.Idle();
        if (Table.GetClosestAvailableSitPeg(Transform.Position, this) is not { } chair || !task.Reserve(chair)) yield break;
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
        var toViewer = Angle.LookRotation((Camera.For(this).Transform.Position - Transform.Position) with { Y = 0 });
        yield return Wait.For(TurnOnSpot(toViewer, 270, Easing.Quadratic.In));
        yield return GoTo(task, Transform.Position.Add(z: -1));
        TurnToCamera();
    }

    IEnumerator<Wait> WalkFromToCoroutine(CharacterTask task, Vector3? fromPos, Vector3 targetPos)
    {
        yield return task.Idle();
        Food?.Discard();
        LeaveSeat();
        ReleaseItem();
        if (fromPos is { } start) Transform.Position = start;
        yield return GoTo(task, targetPos);
        TurnToCamera();
        yield return Wait.Seconds(.5f);
        yield return Wait.Until(IsIdle);
        WaveAt(Camera.For(this).Transform);
    }
}
