namespace Mobbi.OnTheRoad;

/// <summary>
/// Component for a food stand with one item of food on its counter. When the player taps the stand, the food or a traveller, a traveller
/// takes the food, sits down and eats. Travellers can also feed the horse.
/// </summary>
public sealed class RoadFoodStand : AbstractTappable
{
    public RoadFig seller = null!;

    /// <summary>Inactive prefabs of the food that the stand offers.</summary>
    public List<BaseProp> foodList = [];

    /// <summary>Position in front of the food stand's counter, where travellers take the food.</summary>
    public Transform waitPosition = null!;

    /// <summary>Attach point of the food on the stand's counter.</summary>
    public AttachPoint foodPoint = null!;

    public List<AttachPoint> stools = [];

    /// <summary>Position at which travellers stand after leaving a stool.</summary>
    public Transform stoolFront = null!;

    /// <summary>Toilet that travellers use after a meal at the stand. Null if there is none.</summary>
    public RoadLoo? loo;

    /// <summary>Horse that travellers can feed with food from the stand. Null if there is none.</summary>
    public RoadAnimal? horse;

    /// <summary>Time that the horse takes to eat, in seconds.</summary>
    public float eatDuration = 1.66f;

    /// <summary>Distance from the horse at which travellers stop to feed it, in units.</summary>
    public float stopDistance = 1.5f;

    readonly FoodCounter counter;
    readonly HorseFeeding feeding;

    public RoadFoodStand()
    {
        counter = new(this);
        feeding = new(this);
    }

    /// <summary>Travellers who are currently at the food stand and can use it.</summary>
    internal List<RoadFig> Visitors { get; } = [];

    protected override void OnStarted()
    {
        horse?.SetAnimal(0);
        horse?.TouchInput.OnTouchOrLenientTap += feeding.HandleHorseTouch;
    }

    protected override void OnDisabled()
    {
        ClearVisitors();
        // Food that is left on the counter is destroyed, and replaced on the next visit.
        counter.OfferedFood?.Object.Destroy();
    }

    /// <summary>Opens the food stand. Called when the car has stopped.</summary>
    public void InitStand()
    {
        SellerGreets();
        TrySpawnFood();
    }

    public void SellerGreets() => seller.WaveAtCamera();

    /// <summary>Spawns random food on the stand's counter and returns it. Returns null if there is already food on the counter.</summary>
    public BaseProp? TrySpawnFood() => counter.TrySpawnFood();

    /// <summary>Allows a traveller to use the food stand. Returns the number of travellers who can use it.</summary>
    public int AddVisitor(RoadFig visitor)
    {
        Visitors.Add(visitor);
        visitor.OnTap += HandleFigTouch;
        visitor.OnPropHeld += HandlePropHeld;
        visitor.OnPropReleased += HandlePropReleased;
        visitor.ShouldAllowPropHolding = true;
        visitor.AddAttachPoints(stools);
        counter.OfferedFood?.AddAttachPoint(visitor.HoldPoint);
        return Visitors.Count;
    }

    /// <summary>Unregisters all travellers. They can no longer use the food stand.</summary>
    public void ClearVisitors()
    {
        foreach (var visitor in Visitors)
        {
            visitor.OnTap -= HandleFigTouch;
            visitor.OnPropHeld -= HandlePropHeld;
            visitor.OnPropReleased -= HandlePropReleased;
            visitor.ShouldAllowPropHolding = false;
            visitor.RemoveAttachPoints(stools);
        }
        Visitors.Clear();
    }

    protected override void HandleTap() => ServeRandomVisitor();

    /// <summary>Makes a random traveller with free hands fetch food from the counter.</summary>
    internal void ServeRandomVisitor()
    {
        SellerGreets();
        if (Visitors.FindAll(CanTakeFood).RandomElement() is { } visitor) TryGrabFood(visitor);
    }

    void HandleFigTouch(ITouchable touchable)
    {
        if (touchable is RoadFig visitor && CanTakeFood(visitor)) visitor.IsTapHandled = TryGrabFood(visitor);
    }

    static bool CanTakeFood(RoadFig visitor) => !visitor.IsHoldingProp && !visitor.IsSitting && visitor.IsIdle;

    /// <summary>Makes a traveller fetch the food on the stand's counter. Returns false if that is not possible now.</summary>
    public bool TryGrabFood(RoadFig visitor)
    {
        if (!visitor.IsIdle || visitor.IsBusy) return false;
        if ((counter.OfferedFood ?? TrySpawnFood()) is not { } foodProp) return false;
        visitor.StartTask(task => FetchFood(task, visitor, foodProp));
        return true;
    }

    IEnumerator<Wait> FetchFood(FigureTask task, RoadFig visitor, BaseProp foodProp)
    {
        yield return task.TurnTo(Transform);
        yield return task.Seek(waitPosition, stoppingDistance: .5f);
        bool isFoodGone = !foodProp.IsAlive() || foodProp.AttachPoint != foodPoint || foodProp.IsDragging;
        if (isFoodGone)
        {
            yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
            yield break;
        }
        foodProp.Detach();
        foodProp.AttachToPoint(visitor.HoldPoint);
        if (stools.Find(static stool => stool.IsAvailable) is { } stool) yield return task.SeekAttachPoint(stool, stoppingDistance: .6f);
    }

    void HandlePropHeld(MobbiTottle holder, IAttachable prop, AttachPoint hand)
    {
        if (prop.TryGetComponent<Food>(out _)) NextFrame(() => TrySpawnFood());
    }

    // Called when a traveller has finished a meal: sends the traveller from the stool to the toilet.
    void HandlePropReleased(MobbiTottle holder, IAttachable prop, AttachPoint hand)
    {
        if (!prop.TryGetComponent<Food>(out var food) || !food.IsConsumed || holder is not RoadFig visitor) return;
        visitor.WhenIdle(() =>
        {
            bool isOnStool = visitor.IsSitting && visitor.AttachPoint is { } stool && stools.Contains(stool);
            if (isOnStool) visitor.DismountTo(stoolFront);
            if (!visitor.IsAttached) loo?.GoToToilet(visitor);
        });
    }

    /// <summary>Makes a traveller feed an animal with the food in the traveller's hand.</summary>
    public void FeedAnimal(RoadFig visitor, RoadAnimal animal) => visitor.StartTask(task => feeding.Feed(task, visitor, animal));
}
