namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for the family members in the kitchen. Each tap makes a character do the next step with food: fetch it, cook or wash it,
/// serve it, or eat it.
/// </summary>
abstract class KitchenCharacter : KitchenWalker, ICanHoldItem
{
    static readonly HopStyle chairHop = new(Duration: .3f, Height: .4f, Trigger: "JumpToSit");

    static readonly TurnStyle watchTurn = new(MinAngle: 15, Delay: 0, Hops: false);

    public KitchenVoice voice = null!;
    public EatingParticles eatingParticles = null!;

    readonly FoodPreparation preparation;
    readonly Meal meal;
    readonly FoodWorkflow foodWorkflow;
    bool isHoldingFoodItem;

    protected KitchenCharacter()
    {
        preparation = new(this);
        meal = new(this);
        foodWorkflow = new(this, meal);
    }

    public Transform ItemHoldParent { get; set; } = null!;

    /// <summary>Whether the character is a kid. Kids neither cook nor take food out of hot appliances.</summary>
    public virtual bool IsChild => false;

    /// <summary>Cooker or sink where the character is preparing food, or null.</summary>
    public KitchenActivity? CurrentKitchenActivity => preparation.Activity;

    public FoodItem? Food => ItemHoldParent.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    public bool IsSittingBehindTable => Seat is not null;

    public bool IsEating => meal.IsRunning;

    public Transform SnapRefTransform => ItemHoldParent;

    Animal ICanHoldItem.Animal => this;

    DinnerTableActivity Table => room.dinnerTableActivity;

    protected override void OnCreated()
    {
        base.OnCreated();
        animator.ClipEventReached += mark =>
        {
            if (mark.Name == "Chew" && IsEating) BurstEatingParticles(6);
        };
    }

    /// <summary>
    /// Whether the character may take food from a place in the kitchen. Kids may not take it out of the hot oven, for example.
    /// </summary>
    public virtual bool CanFetchFrom(KitchenActivity activity) => true;

    public override void OnTap(PointerEvent eventData)
    {
        // Repeated taps must not restart what is in progress.
        bool isBusyWithFood = IsEating || CurrentKitchenActivity is not null;
        if (!isInAir && !isBusyWithFood) foodWorkflow.DoNextStep();
    }

    /// <summary>Returns the nearest place where the character can fetch or put down food, such as the sink or the oven, or null.</summary>
    internal KitchenActivity? GetClosestKitchenActivity(bool shouldHaveFoodItem, bool requireFoodProcessing) =>
        KitchenActivitySearch.FindFor(this, shouldHaveFoodItem, requireFoodProcessing);

    public void GoToActivity(KitchenActivity activity) => StartTask(task => GoToActivityCoroutine(task, activity));

    IEnumerator<Wait> GoToActivityCoroutine(CharacterTask task, KitchenActivity activity)
    {
        const float StepBackDistance = 1.2f;
        var mark = activity.FloorMark;
        if (activity is DoorActivity doorActivity)
        {
            var watch = RunCoroutine(OpenWhenNear(doorActivity, mark));
            task.Reservations.Reserve(watch, watch.Stop);
        }
        yield return GoTo(task, mark.Position);
        yield return Wait.For(TurnOnSpot(mark.Rotation, degreesPerSecond: 180, Easing.Linear));
        activity.CharacterReachedActivityFloorMark(this);
        bool hasNextTask = !task.IsRunning;
        if (hasNextTask) yield break;
        // Makes room for other characters.
        yield return GoTo(task, Transform.Position.Add(z: -StepBackDistance));
        TurnToCamera();
    }

    IEnumerator<Wait> OpenWhenNear(DoorActivity doorActivity, Transform mark)
    {
        const float Reach = 1;
        while (Vector3.DistanceSquared(Transform.Position, mark.Position) >= Reach * Reach) yield return Wait.NextFrame;
        doorActivity.Open();
    }

    public void Cook(CookerActivity cooker) => StartTask(_ => CookCoroutine(cooker));

    IEnumerator<Wait> CookCoroutine(CookerActivity cooker) => preparation.Cook(cooker);

    public void Wash(SinkActivity sink) => StartTask(_ => WashCoroutine(sink));

    IEnumerator<Wait> WashCoroutine(SinkActivity sink) => preparation.Wash(sink);

    public void ServeFood() => GoToActivity(Table);

    public void PutFoodOnTable()
    {
        if (Food is { } food) Table.AssignItem(food);
        ReleaseItem();
        if (IsSittingBehindTable) return;
        SitBehindDinnerTable();
        room.HappySittingFamily();
    }

    public void SitBehindDinnerTable()
    {
        if (CanWalk()) StartTask(SitBehindDinnerTableCoroutine);
    }

    IEnumerator<Wait> SitBehindDinnerTableCoroutine(CharacterTask task)
    {
        yield return task.WaitUntilReady();
        var chair = Table.GetClosestAvailableSitPeg(Transform.Position, this);
        if (chair is null || !task.TryReserve(chair)) yield break;
        if (Seat != chair)
        {
            yield return task.GoTo(chair.FloorMark.Position);
            yield return task.HopOnto(chair, chairHop);
        }
        room.CharacterSatBehindTable(this);
    }

    /// <summary>Stops the character's current bite. Called when the player takes the food away.</summary>
    public void EndMeal() => meal.End();

    public void BurstEatingParticles(int amount) => eatingParticles.Burst(amount, forceMagnitude: 3);

    public void Take(FoodItem food)
    {
        HoldItem();
        AssignItem(food);
    }

    public void HoldItem() => SetHolding(true);

    void SetHolding(bool isHolding)
    {
        isHoldingFoodItem = isHolding;
        animator.SetBool("isHoldingItem", isHolding);
        if (!IsSittingBehindTable && !Motions.IsMoving) ToIdle();
    }

    public void ReleaseItem() => SetHolding(false);

    public void AssignItem(IHoldable holdable)
    {
        var food = (FoodItem)holdable;
        food.HopTo(ItemHoldParent, food.HoldInHandsRef);
        ReactToFood(food);
    }

    void ReactToFood(FoodItem food)
    {
        if (IsSittingBehindTable) meal.EatItem(food);
        RunCoroutine(PlayFoodReceivedClipAfterDelay(.1f));
        if (room.ActiveArea == Area.Dining) room.dog.FollowCharacter(this);
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
    }

    IEnumerator<Wait> PlayFoodReceivedClipAfterDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        if (Food is not null) PlayRandomClip(voice.determinedClips);
    }

    void ICanHoldItem.HandleItemDragAttachedToCharacter(DraggableItem item) { }

    public override void Land()
    {
        if (isHoldingFoodItem) TurnToCamera();
        else base.Land();
    }

    /// <summary>Makes the character walk to a position and then wave at the player.</summary>
    /// <param name="fromPos">Start position, or null to start from the current position.</param>
    public void WalkFromTo(Vector3? fromPos, Vector3 targetPos)
    {
        if (CanWalk()) StartTask(task => WalkFromToCoroutine(task, fromPos, targetPos));
    }

    IEnumerator<Wait> WalkFromToCoroutine(CharacterTask task, Vector3? fromPos, Vector3 targetPos)
    {
        const float WaveDelay = .5f;
        yield return task.WaitUntilReady();
        Food?.DetachAndDestroy();
        LeaveSeat();
        ReleaseItem();
        if (fromPos is { } start) Transform.Position = start;
        yield return GoTo(task, targetPos);
        TurnToCamera();
        yield return Wait.Seconds(WaveDelay);
        yield return Wait.Until(IsIdle);
        WaveAt(Camera.GetCameraOf(this).Transform);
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

    // Plays a happy animation. At the table, it is mirrored for some seats, so that the character turns to the camera.
    void PlayHappyAnimation()
    {
        animator.SetBool("flipSittingAnimations", Transform.Forward.X < 0);
        this.SetTriggerBriefly("Happy", resetAfter: .3f);
    }

    public void Happy()
    {
        if (IsEating) return;
        PlayHappyAnimation();
        PlayRandomClip(IsSittingBehindTable ? voice.happyFoodClips : voice.happyClips);
    }

    /// <summary>Makes the character watch another one who is cooking or washing food. Does nothing if the character is busy.</summary>
    public void WatchWorker(KitchenCharacter worker, float seconds)
    {
        if (IsBusy || !IsVisible || !(IsIdle() || IsSittingBehindTable)) return;
        SetTemporaryObjectOfInterest(worker.HeadTransform, seconds, overrideCurrent: true);
        // Turns towards a point in front of the worker, so that the player can still see this character's face.
        if (!IsSittingBehindTable) Motions.TurnTo(worker.Transform.Position with { Z = Transform.Position.Z - 5 }, style: watchTurn);
    }

    public void PlayRandomClip(SoundClip[] clips) => PlayOnce(GameRandom.Pick(clips));
}
