namespace Mobbi.AmusementPark.Tests;

/// <summary>
/// Automated playthrough of the fair: buys food for a figure that eats at the table, lets another figure ride the carousel, and fetches a
/// balloon.
/// </summary>
sealed class FairPlaythrough() : Playthrough("AmusementPark/Fair")
{
    FunAtTheFair game = null!;

    FoodStand Stand => game.stationFoodStand;

    HorseCarousel Carousel => game.stationCarousel;

    /// <summary>Idle, touchable visitors standing on the ground.</summary>
    List<FU_Tottle> FreeVisitors => IdleVisitors.FindAll(static visitor => !visitor.IsAttached);

    List<FU_Tottle> IdleVisitors =>
        FindAll<FU_Tottle>().FindAll(visitor => visitor is { IsIdle: true, IsTouchable: true } && CanTouch(visitor));

    protected override void Play()
    {
        game = Require<FunAtTheFair>();
        Wait(1);
        TakeScreenshot("An afternoon at the fair");
        BuyAndEatFood();
        RideCarousel();
        FetchBalloon();
    }

    void BuyAndEatFood()
    {
        var customer = RepeatUntil("somebody has something to eat", FindEater, OrderFood);
        Wait(1);
        TakeScreenshot("Something good");
        RepeatUntil("it is eaten up", () => !customer.IsHoldingFood, () =>
        {
            if (customer.IsIdle && CanTouch(customer)) Tap(customer);
            // A customer on a carousel horse at the back cannot be touched until the carousel turns.
            else if (Carousel.IsInASpot(customer) && Carousel.IsStopped) Tap(Carousel.ride);
            Wait(.6f);
        });
        WaitForReward("no crumb is left", () => !customer.IsHoldingFood);
    }

    FU_Tottle? FindEater() => FindAll<FU_Tottle>().Find(static visitor => visitor.IsHoldingFood);

    void OrderFood()
    {
        if (Stand.Served is null)
        {
            var candidates = IdleVisitors;
            if (candidates.Count > 0) Drag(PickRandom(candidates), Stand.spots[0]);
        }
        else if (Stand.Server is { IsTouchable: true, IsIdle: true } server && Stand.orderUpPoint.IsAvailable)
        {
            Tap(server);
        }
        Wait(1);
    }

    void RideCarousel()
    {
        var rider = RepeatUntil("somebody rides", () => FindAll<FU_Tottle>().Find(Carousel.IsInASpot), SeatRider);
        RepeatUntil("the carousel turns", () => !Carousel.IsStopped, () => Tap(Carousel.ride));
        Wait(1.2f);
        TakeScreenshot("Round and round");
        WaitUntil("it stands still", () => Carousel.IsStopped);
        RepeatUntil("the rider hops off", () => !Carousel.IsInASpot(rider), () =>
        {
            if (Carousel.IsStopped && CanTouch(rider)) Tap(rider);
            else if (Carousel.IsStopped) Tap(Carousel.ride);
            Wait(1);
        });
        WaitForReward("the next one can ride", () => Carousel.GetAvailableSpot() is not null);
    }

    void SeatRider()
    {
        var candidates = FreeVisitors;
        // If no visitor on the ground is free, for example because all float under balloons, a visitor from the table rides the carousel.
        if (candidates.Count == 0)
            candidates = FindAll<FU_Tottle>().FindAll(visitor => game.stationTable.IsInASpot(visitor) && CanTouch(visitor));
        if (candidates.Count > 0)
            Drag(PickRandom(candidates), PickRandom(Carousel.spots.FindAll(seat => seat.IsAvailable && CanSee(seat))));
        Wait(1);
    }

    void FetchBalloon()
    {
        RepeatUntil("the balloon seller is here", () => game.seller.IsReadyToInteract, () => Wait(.5f));
        var hasFetchedBalloon = Watch(() => FindAll<FU_Tottle>().Exists(IsHoldingBalloon));
        RepeatUntil("somebody has a balloon", hasFetchedBalloon, () =>
        {
            var candidates = FreeVisitors;
            if (candidates.Count == 0) MakeVisitorFree();
            else if (game.seller.IsReadyToInteract) Tap(PickRandom(candidates));
            Wait(2);
        });
        TakeScreenshot("A balloon");
        WaitForReward("somebody takes a balloon along", hasFetchedBalloon);
    }

    // Frees a visitor from a station of the fair, such as the carousel or the table, by dragging the visitor onto the ground.
    void MakeVisitorFree()
    {
        var attachedVisitors = FindAll<FU_Tottle>().FindAll(visitor => visitor.IsAttached && CanTouch(visitor));
        Drag(PickRandom(attachedVisitors), Target.OnScreen(.45f, .25f));
    }

    static bool IsHoldingBalloon(FU_Tottle visitor) =>
        visitor.HeldProps.Exists(static prop => prop.TryGetComponent<Props.Balloon>(out _));
}
