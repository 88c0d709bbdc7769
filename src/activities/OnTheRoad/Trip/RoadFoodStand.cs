namespace Mobbi.OnTheRoad;

/// <summary>
/// A snack bar. One thing at a time waits on the counter; the family fetch it when it, they or the stand are tapped, sit down with it,
/// and eat. The horse would like some, too.
/// </summary>
public sealed class RoadFoodStand : AbstractTappable
{
    public RoadFig seller = null!;

    /// <summary>What there is: sleeping food, to be copied.</summary>
    public List<BaseProp> foodList = [];

    /// <summary>Where one waits at the counter.</summary>
    public Transform waitPosition = null!;

    /// <summary>On the counter.</summary>
    public AttachPoint foodPoint = null!;

    public List<AttachPoint> stools = [];

    /// <summary>Where one stands after getting off a stool.</summary>
    public Transform stoolFront = null!;

    public RoadLoo? loo;
    public RoadAnimal? horse;

    /// <summary>Seconds in which the horse eats, and how near one comes to it.⧉2</summary>
    public float eatDuration = 1.66f;
    public float stopDistance = 1.5f;

    readonly List<RoadFig> figs = [];

    BaseProp? OfferedFood => foodPoint.Attached as BaseProp;

    public void InitStand()
    {
        SellerGreets();
        TrySpawnFood();
    }

    public void SellerGreets() => seller.WaveAt(null);

    /// <returns>None as long as something lies there.</returns>
    public BaseProp? TrySpawnFood()
    {
        if (!foodPoint.IsAvailable || foodList.Count == 0) return null;
        var food = Chance.Pick(foodList).Object.Copy(Transform, isActive: true).Require<BaseProp>();
        food.Transform.Position = foodPoint.Transform.Position;
        foodPoint.Attach(food);
        food.OnTap += _ =>
        {
            if (food == OfferedFood) HandleTap();
        };
        food.OnDragEnd += HandleFoodDragEnd;
        food.OnReturnedToOriginalPosition += HandleFoodReturnedToOrigin;
        food.AddAttachPoints(figs.Select(static figure => figure.HoldPoint));
        Sound.PlayIfIdle(SFX.default_item_appear_01, food.Transform);
        return food;
    }

    public int AddVisitor(RoadFig figure)
    {
        figs.Add(figure);
        figure.OnTap += HandleFigTouch;
        figure.OnPropHeld += HandlePropHeld;
        figure.OnPropReleased += HandlePropReleased;
        figure.ShouldAllowPropHolding = true;
        figure.AddAttachPoints(stools);
        OfferedFood?.AddAttachPoint(figure.HoldPoint);
        return figs.Count;
    }

    public void ClearVisitors()
    {
        foreach (var figure in figs)
        {
            figure.OnTap -= HandleFigTouch;
            figure.OnPropHeld -= HandlePropHeld;
            figure.OnPropReleased -= HandlePropReleased;
            figure.ShouldAllowPropHolding = false;
            figure.RemoveAttachPoints(stools);
        }
        figs.Clear();
    }

    public bool TryGrabFood(RoadFig figure)
    {
        if (!figure.IsIdle || figure.IsBusy || (OfferedFood ?? TrySpawnFood()) is not { } food) return false;
        figure.Do(task => Fetch(task, figure, food));
        return true;
    }

    /// <summary>Brings the animal what somebody has in the hand.</summary>
    public void FeedAnimal(RoadFig figure, RoadAnimal animal) => figure.Do(task => Feed(task, figure, animal));

    protected override void OnStarted()
    {
        horse?.SetAnimal(0);
        horse?.TouchInput.OnPlainTouch += HandleHorseTouch;
    }

    protected override void OnDisabled()
    {
        ClearVisitors();
        // What was not fetched is fresh again next time.
        OfferedFood?.Object.Destroy();
    }

    protected override void HandleTap()
    {
        SellerGreets();
        if (figs.FindAll(static figure => !figure.IsHoldingProp && !figure.IsSitting
            && figure.IsIdle).RandomElement() is { } hungry) TryGrabFood(hungry);
    }

    IEnumerator<Wait> Fetch(FigureTask task, RoadFig figure, BaseProp food)
    {
        yield return task.TurnTo(Transform);
        yield return task.Seek(waitPosition, .5f);
        if (!food.IsAlive() || food.AttachPoint != foodPoint || food.IsDragging)
        {
            yield return task.TurnTo(Camera.For(this).Transform);
            yield break;
        }
        food.Detach();
        food.AttachToPoint(figure.HoldPoint);
        if (stools.Find(static stool => stool.IsAvailable) is { } stool) yield return task.SeekAttachPoint(stool, .6f);
    }

    IEnumerator<Wait> Feed(FigureTask task, RoadFig figure, RoadAnimal animal)
    {
        yield return task.TurnTo(animal.Transform);
        yield return task.Seek(animal.Transform, stopDistance);
        if (figure.HoldPoint.Attached is not BaseProp { } food || food.Get<Food>() is not { } meal) yield break;
        animal.Eat(meal.color1, meal.color2);
        Sound.PlayIfIdle(VO.default_pug_eat_munch, animal.Transform);
        yield return Wait.Seconds(eatDuration);
        // The child may have taken it away.
        if (figure.HoldPoint.Attached != (IAttachable)food) yield break;
        food.Detach();
        food.Object.Destroy();
    }

    void HandleFigTouch(ITouchable touchable)
    {
        if (touchable is RoadFig { IsIdle: true, IsSitting: false, IsHoldingProp: false } figure) figure.IsTapHandled = TryGrabFood(figure);
    }

    void HandlePropHeld(MobbiTottle fig, IAttachable prop, AttachPoint hand)
    {
        if (prop.TryGetComponent<Food>(out _)) NextFrame(() => TrySpawnFood());
    }

    void HandlePropReleased(MobbiTottle fig, IAttachable prop, AttachPoint hand)
    {
        if (!prop.TryGetComponent<Food>(out var food) || !food.IsConsumed || fig is not RoadFig full) return;
        full.WhenIdle(() =>
        {
            if (full.IsSitting && full.AttachPoint is { } stool && stools.Contains(stool)) full.DismountTo(stoolFront);
            if (!full.IsAttached) loo?.GoToToilet(full);
        });
    }

    /// <summary>Thrown away, it flies off to the left, and there is something new.</summary>
    void HandleFoodDragEnd(ITouchable touchable, PointerEvent pointer)
    {
        if (touchable is not BaseProp { IsAttached: false } food) return;
        food.SetOriginPoint(null);
        food.SetOrigin(Camera.For(this).LeftEdge(food.Transform.Position, beyond: 1), default);
        Sound.PlayIfIdle(SFX.default_jump, food.Transform);
    }

    void HandleFoodReturnedToOrigin(IAttachable item)
    {
        if (item is BaseProp { IsAttached: false } food) food.Object.Destroy();
        TrySpawnFood();
    }

    void HandleHorseTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        horse!.Call();
        if (figs.FindAll(static figure => figure.IsHoldingProp && !figure.IsSitting
            && !figure.IsBusy).RandomElement() is { } kind) FeedAnimal(kind,
            horse);
        else horse.Tap(resetTrigger: true);
    }
}
