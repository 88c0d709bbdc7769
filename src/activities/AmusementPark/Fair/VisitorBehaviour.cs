namespace Mobbi.AmusementPark;

/// <summary>
/// Decides what visitors to the fair do next after a tap, or after arriving at or leaving a station such as the carousel.
/// </summary>
sealed class VisitorBehaviour(FunAtTheFair fair)
{
    /// <summary>Delay before a visitor who has arrived at a station reacts to it, in seconds.</summary>
    const float SettleDelay = .3f;

    /// <summary>Delay before a customer who has been served leaves the food stand, in seconds.</summary>
    const float DepartureDelay = .4f;

    HorseCarousel Carousel => fair.stationCarousel;

    FoodStand FoodStand => fair.stationFoodStand;

    /// <summary>Subscribes to the events of the visitors and of the food stand. Called before the player sees the fair.</summary>
    public void Subscribe()
    {
        foreach (var visitor in fair.figs)
        {
            visitor.OnTap += HandleFigTap;
            visitor.OnAttached += CheckNonDragAttached;
            visitor.OnDragBegin += HandleFigDragBegin;
            visitor.OnDragEnd += CheckDragAttached;
            visitor.Get<BalloonHoldingBehavior>()?.OnFloatBegin += HandleTottleFloat;
        }
        FoodStand.OnSpawnOrder += HandleSpawnOrder;
        FoodStand.OnPickUpOrder += HandlePickUpOrder;
        // The cook may have served the customer after the player had left.
        if (FoodStand.Served is FU_Tottle { IsHoldingFood: true } customer) SendToTable(customer);
    }

    /// <summary>Unsubscribes from all events. Called when the player leaves the fair.</summary>
    public void Unsubscribe()
    {
        foreach (var visitor in fair.figs)
        {
            visitor.OnTap -= HandleFigTap;
            visitor.OnAttached -= CheckNonDragAttached;
            visitor.OnDragBegin -= HandleFigDragBegin;
            visitor.OnDragEnd -= CheckDragAttached;
            visitor.Get<BalloonHoldingBehavior>()?.OnFloatBegin -= HandleTottleFloat;
        }
        FoodStand.OnSpawnOrder -= HandleSpawnOrder;
        FoodStand.OnPickUpOrder -= HandlePickUpOrder;
    }

    void HandleFigDragBegin(ITouchable touched, PointerEvent pointer) => fair.Visitors.EnsureLane((FU_Tottle)touched);

    void HandleFigTap(ITouchable touched)
    {
        var visitor = (FU_Tottle)touched;
        if (!visitor.IsHoldingFood && TryContinueVisit(visitor)) visitor.IsTapHandled = true;
    }

    // Makes a visitor do what a tap asks for at the visitor's place. Returns false if there is nothing to do.
    bool TryContinueVisit(FU_Tottle visitor)
    {
        if (Carousel.IsInASpot(visitor))
        {
            if (Carousel.IsStopped) LeaveCarousel(visitor);
            return true;
        }
        if (FoodStand.IsInASpot(visitor)) return FoodStand.GetOrder();
        if (visitor.IsAttached) return false;
        if (fair.seller.IsReadyToInteract)
        {
            visitor.FetchBalloon(fair.seller);
            return true;
        }
        return visitor.IsIdle && Carousel.AddToSpot(visitor);
    }

    void LeaveCarousel(FU_Tottle visitor) => Carousel.Exit(visitor, () =>
    {
        visitor.ResetNeck();
        visitor.WhenIdle(() => ChooseNextActivity(visitor));
    });

    /// <summary>Makes a visitor who has left the carousel fetch a balloon, buy food, or leave the fair.</summary>
    void ChooseNextActivity(FU_Tottle visitor)
    {
        visitor.Detach();
        if (fair.seller.IsReadyToInteract) visitor.FetchBalloon(fair.seller);
        else if (FoodStand.GetAvailableSpot() is not null) visitor.GoTo(FoodStand);
        else visitor.Leave(GameRandom.Pick(fair.exits), stoppingDistance: 0, fair.Visitors.HandleFigLeft);
    }

    void CheckNonDragAttached(IAttachable item, AttachPoint point)
    {
        if (item is FU_Tottle { IsDragging: false } visitor) HandleFigAttached(visitor, point);
    }

    void CheckDragAttached(ITouchable touched, PointerEvent pointer)
    {
        if (touched is FU_Tottle { AttachPoint: { } point } visitor) HandleFigAttached(visitor, point);
    }

    void HandleFigAttached(FU_Tottle visitor, AttachPoint point)
    {
        if (Carousel.IsASpot(point)) visitor.ReleaseBalloons();
        fair.After(SettleDelay, () =>
        {
            if (visitor.AttachPoint == point) ReactToStation(visitor, point);
        });
    }

    void ReactToStation(FU_Tottle visitor, AttachPoint point)
    {
        if (Carousel.IsASpot(point)) visitor.Celebrate();
        else if (FoodStand.IsASpot(point))
        {
            FoodStand.GreetCustomer(visitor);
            visitor.WhenIdle(() => FoodStand.PickUpOrder());
        }
    }

    void HandleSpawnOrder(BaseProp order) => order.OnReturnedToOriginalPosition += HandleOrderReturnedToOrigin;

    void HandleOrderReturnedToOrigin(IAttachable order)
    {
        var prop = (BaseProp)order;
        prop.OnReturnedToOriginalPosition -= HandleOrderReturnedToOrigin;
        prop.Object.Destroy();
    }

    void HandlePickUpOrder(BaseProp order)
    {
        if (FoodStand.Served is FU_Tottle visitor) SendToTable(visitor);
    }

    void SendToTable(FU_Tottle visitor) => fair.After(DepartureDelay, () =>
    {
        if (FoodStand.Served == visitor) LeaveFoodStand(visitor);
    });

    // Sends a visitor with food to the table, or away from the fair if the table is full.
    void LeaveFoodStand(FU_Tottle visitor)
    {
        if (fair.stationTable.AddToSpot(visitor)) return;
        if (FoodStand.GetAvailableExit() is { } exit) visitor.Leave(exit, stoppingDistance: 1, fair.Visitors.HandleFigLeft);
    }

    void HandleTottleFloat(MobbiTottle visitor) => fair.PlayAudio(FunAtTheFair.AudioId.CharacterFloat);
}
