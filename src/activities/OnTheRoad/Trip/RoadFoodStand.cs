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

    // Travellers who can use the food stand.
    readonly List<RoadFig> visitors = [];

    BaseProp? OfferedFood => foodPoint.Attached as BaseProp;

    protected override void OnStarted()
    {
        horse?.SetAnimal(0);
        horse?.TouchInput.OnTouchOrLenientTap += HandleHorseTouch;
    }

    protected override void OnDisabled()
    {
        ClearVisitors();
        // Food that is left on the counter is destroyed, and replaced on the next visit.
        OfferedFood?.Object.Destroy();
    }

    /// <summary>Opens the food stand. Called when the car has stopped.</summary>
    public void InitStand()
    {
        SellerGreets();
        TrySpawnFood();
    }

    public void SellerGreets() => seller.WaveAtCamera();

    /// <summary>Spawns random food on the stand's counter and returns it. Returns null if there is already food on the counter.</summary>
    public BaseProp? TrySpawnFood()
    {
        if (!foodPoint.IsAvailable || foodList.Count == 0) return null;
        var foodProp = GameRandom.Pick(foodList).Object.Copy(Transform, isActive: true).Require<BaseProp>();
        foodProp.Transform.Position = foodPoint.Transform.Position;
        foodPoint.Attach(foodProp);
        foodProp.OnTap += _ =>
        {
            if (foodProp == OfferedFood) HandleTap();
        };
        foodProp.OnDragEnd += HandleFoodDragEnd;
        foodProp.OnReturnedToOriginalPosition += HandleFoodReturnedToOrigin;
        foodProp.AddAttachPoints(visitors.Select(static figure => figure.HoldPoint));
        Sound.PlayIfIdle(SFX.default_item_appear_01, foodProp.Transform);
        return foodProp;
    }

    /// <summary>Allows a traveller to use the food stand. Returns the number of travellers who can use it.</summary>
    public int AddVisitor(RoadFig figure)
    {
        visitors.Add(figure);
        figure.OnTap += HandleFigTouch;
        figure.OnPropHeld += HandlePropHeld;
        figure.OnPropReleased += HandlePropReleased;
        figure.ShouldAllowPropHolding = true;
        figure.AddAttachPoints(stools);
        OfferedFood?.AddAttachPoint(figure.HoldPoint);
        return visitors.Count;
    }

    /// <summary>Unregisters all travellers. They can no longer use the food stand.</summary>
    public void ClearVisitors()
    {
        foreach (var figure in visitors)
        {
            figure.OnTap -= HandleFigTouch;
            figure.OnPropHeld -= HandlePropHeld;
            figure.OnPropReleased -= HandlePropReleased;
            figure.ShouldAllowPropHolding = false;
            figure.RemoveAttachPoints(stools);
        }
        visitors.Clear();
    }

    protected override void HandleTap()
    {
        SellerGreets();
        var hungryVisitors = visitors.FindAll(static figure => !figure.IsHoldingProp && !figure.IsSitting && figure.IsIdle);
        if (hungryVisitors.RandomElement() is { } figure) TryGrabFood(figure);
    }

    void HandleFigTouch(ITouchable touchable)
    {
        if (touchable is not RoadFig { IsIdle: true, IsSitting: false, IsHoldingProp: false } figure) return;
        figure.IsTapHandled = TryGrabFood(figure);
    }

    /// <summary>Makes a traveller fetch the food on the stand's counter. Returns false if that is not possible now.</summary>
    public bool TryGrabFood(RoadFig figure)
    {
        if (!figure.IsIdle || figure.IsBusy) return false;
        if ((OfferedFood ?? TrySpawnFood()) is not { } foodProp) return false;
        figure.StartTask(task => FetchFood(task, figure, foodProp));
        return true;
    }

    IEnumerator<Wait> FetchFood(FigureTask task, RoadFig figure, BaseProp foodProp)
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
        foodProp.AttachToPoint(figure.HoldPoint);
        if (stools.Find(static stool => stool.IsAvailable) is { } stool) yield return task.SeekAttachPoint(stool, stoppingDistance: .6f);
    }

    void HandlePropHeld(MobbiTottle fig, IAttachable prop, AttachPoint hand)
    {
        if (prop.TryGetComponent<Food>(out _)) NextFrame(() => TrySpawnFood());
    }

    // Called when a traveller has finished a meal: sends the traveller from the stool to the toilet.
    void HandlePropReleased(MobbiTottle fig, IAttachable prop, AttachPoint hand)
    {
        if (!prop.TryGetComponent<Food>(out var food) || !food.IsConsumed || fig is not RoadFig figure) return;
        figure.WhenIdle(() =>
        {
            bool isOnStool = figure.IsSitting && figure.AttachPoint is { } stool && stools.Contains(stool);
            if (isOnStool) figure.DismountTo(stoolFront);
            if (!figure.IsAttached) loo?.GoToToilet(figure);
        });
    }

    /// <summary>
    /// Called when the player drops food: makes food that was thrown away fly off the left edge of the screen, and then replaces it.
    /// </summary>
    void HandleFoodDragEnd(ITouchable touchable, PointerEvent pointer)
    {
        if (touchable is not BaseProp { IsAttached: false } foodProp) return;
        foodProp.SetOriginOffscreen();
        Sound.PlayIfIdle(SFX.default_jump, foodProp.Transform);
    }

    void HandleFoodReturnedToOrigin(IAttachable item)
    {
        if (item is BaseProp { IsAttached: false } foodProp) foodProp.Object.Destroy();
        TrySpawnFood();
    }

    void HandleHorseTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap || horse is null) return;
        horse.PlayCall();
        var feeders = visitors.FindAll(static figure => figure.IsHoldingProp && !figure.IsSitting && !figure.IsBusy);
        if (feeders.RandomElement() is { } feeder) FeedAnimal(feeder, horse);
        else horse.Tap(resetTrigger: true);
    }

    /// <summary>Makes a traveller feed an animal with the food in the traveller's hand.</summary>
    public void FeedAnimal(RoadFig figure, RoadAnimal animal) => figure.StartTask(task => Feed(task, figure, animal));

    IEnumerator<Wait> Feed(FigureTask task, RoadFig figure, RoadAnimal animal)
    {
        yield return task.TurnTo(animal.Transform);
        yield return task.Seek(animal.Transform, stopDistance);
        if (figure.HoldPoint.Attached is not BaseProp foodProp || foodProp.Get<Food>() is not { } food) yield break;
        animal.Eat(food.color1, food.color2);
        Sound.PlayIfIdle(VO.default_pug_eat_munch, animal.Transform);
        yield return Wait.Seconds(eatDuration);
        // The player may have taken the food away in the meantime.
        if (figure.HoldPoint.Attached != (IAttachable)foodProp) yield break;
        foodProp.Detach();
        foodProp.Object.Destroy();
    }
}
