namespace Mobbi.OnTheRoad;

/// <summary>
/// Food stand with one food item on its counter. When the player taps the stand, the food or a traveller, a traveller fetches the food,
/// sits down and eats. Travellers can also feed the horse.
/// </summary>
public sealed class RoadFoodStand : AbstractTappable
{
    public RoadFig seller = null!;

    /// <summary>Inactive prefabs of the stand's food items.</summary>
    public List<BaseProp> foodList = [];

    /// <summary>Spot in front of the counter where travellers pick up the food.</summary>
    public Transform waitPosition = null!;

    /// <summary>Attach point for the food on the counter.</summary>
    public AttachPoint foodPoint = null!;

    public List<AttachPoint> stools = [];

    /// <summary>Spot where travellers stand after leaving the first stool.</summary>
    public Transform stoolFront = null!;

    /// <summary>Toilet that travellers use after eating at the stand, or null if there is none.</summary>
    public RoadLoo? loo;

    /// <summary>Horse that travellers can feed with food from the stand, or null if there is none.</summary>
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

    /// <summary>Travellers who are at the food stand and can currently use it.</summary>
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

    /// <summary>Opens the food stand: the seller waves, and food appears on the counter. Called when the car has stopped.</summary>
    public void InitStand()
    {
        SellerGreets();
        TrySpawnFood();
    }

    public void SellerGreets() => seller.WaveAtCamera();

    /// <summary>Spawns a random food item on the counter and returns it, or returns null if the counter is occupied.</summary>
    public BaseProp? TrySpawnFood() => counter.TrySpawnFood();

    /// <summary>Lets a traveller use the food stand. Returns the number of travellers who can use it.</summary>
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

    /// <summary>Removes all travellers from the food stand, so that they can no longer use it.</summary>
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

    /// <summary>Makes a traveller fetch food from the counter. Returns false if the traveller is busy or there is no food.</summary>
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
        visitor.WhenIdle(() => visitor.StartTask(task => LeaveStool(task, visitor)));
    }

    IEnumerator<Wait> LeaveStool(FigureTask task, RoadFig visitor)
    {
        if (visitor.IsSitting && visitor.AttachPoint is { } stool && stools.Contains(stool))
        {
            // Travellers who get off both stools at once land side by side.
            var landingSpot = stool == stools[0] ? stoolFront : waitPosition;
            yield return task.HopTo(() => landingSpot, duration: .4f, height: .5f);
        }
        if (!visitor.IsAttached && loo is not null) yield return task.Run(loo.RunInside(task, visitor));
    }

    /// <summary>Makes a traveller feed an animal the food in the traveller's hand.</summary>
    public void FeedAnimal(RoadFig visitor, RoadAnimal animal) => visitor.StartTask(task => feeding.Feed(task, visitor, animal));
}
