namespace Mobbi.AmusementPark.Tests;

/// <summary>
/// Automated playthrough of the fair: buys food for a figure that eats at the table, lets another figure ride the carousel, and fetches a
/// balloon.
/// </summary>
sealed class FairRound() : Round("AmusementPark/Fair")
{
    FunAtTheFair game = null!;

    FoodStand Stand => game.stationFoodStand;

    HorseCarousel Carousel => game.stationCarousel;

    /// <summary>Idle visitors who stand on the ground and can be touched.</summary>
    List<FU_Tottle> FreeVisitors => IdleVisitors.FindAll(static visitor => !visitor.IsAttached);

    List<FU_Tottle> IdleVisitors =>
        All<FU_Tottle>().FindAll(visitor => visitor is { IsIdle: true, IsTouchable: true } && CanTouch(visitor));

    protected override void Play()
    {
        game = Require<FunAtTheFair>();
        Wait(1);
        Show("An afternoon at the fair");
        BuyAndEatFood();
        RideCarousel();
        FetchBalloon();
    }

    void BuyAndEatFood()
    {
        var customer = Until("somebody has something to eat", FindEater, OrderFood);
        Wait(1);
        Show("Something good");
        Until("it is eaten up", () => !customer.IsHoldingFood, () =>
        {
            if (customer.IsIdle && CanTouch(customer)) Tap(customer);
            // The customer may already sit on a carousel horse at the back.
            else if (Carousel.IsInASpot(customer) && Carousel.IsStopped) Tap(Carousel.ride);
            Wait(.6f);
        });
        Reward("no crumb is left", () => true);
    }

    FU_Tottle? FindEater() => All<FU_Tottle>().Find(static visitor => visitor.IsHoldingFood);

    void OrderFood()
    {
        if (Stand.Served is null)
        {
            var candidates = IdleVisitors;
            if (candidates.Count > 0) Drag(AnyOf(candidates), Stand.spots[0]);
        }
        else if (Stand.Server is { IsTouchable: true, IsIdle: true } server && Stand.orderUpPoint.IsAvailable)
        {
            Tap(server);
        }
        Wait(1);
    }

    void RideCarousel()
    {
        var rider = Until("somebody rides", () => All<FU_Tottle>().Find(Carousel.IsInASpot), SeatRider);
        Until("the carousel turns", () => !Carousel.IsStopped, () => Tap(Carousel.ride));
        Wait(1.2f);
        Show("Round and round");
        WaitUntil("it stands still", () => Carousel.IsStopped);
        Until("the rider hops off", () => !Carousel.IsInASpot(rider), () =>
        {
            if (Carousel.IsStopped && CanTouch(rider)) Tap(rider);
            else if (Carousel.IsStopped) Tap(Carousel.ride);
            Wait(1);
        });
        Reward("the next one can ride", () => Carousel.GetAvailableSpot() is not null);
    }

    void SeatRider()
    {
        var candidates = FreeVisitors;
        // If all other visitors float under balloons, a visitor from the table rides the carousel.
        if (candidates.Count == 0)
            candidates = All<FU_Tottle>().FindAll(visitor => game.stationTable.IsInASpot(visitor) && CanTouch(visitor));
        if (candidates.Count > 0)
            Drag(AnyOf(candidates), AnyOf(Carousel.spots.FindAll(seat => seat.IsAvailable && CanSee(seat))));
        Wait(1);
    }

    void FetchBalloon()
    {
        Until("the balloon seller is here", () => game.seller.IsReadyToInteract, () => Wait(.5f));
        var hasFetchedBalloon = Watch(() => All<FU_Tottle>().Exists(IsHoldingBalloon));
        Until("somebody has a balloon", hasFetchedBalloon, () =>
        {
            var candidates = FreeVisitors;
            if (candidates.Count == 0) MakeVisitorFree();
            else if (game.seller.IsReadyToInteract) Tap(AnyOf(candidates));
            Wait(2);
        });
        Show("A balloon");
        Reward("somebody takes a balloon along", hasFetchedBalloon);
    }

    // Drags a visitor from a station onto the ground.
    void MakeVisitorFree()
    {
        var attachedVisitors = All<FU_Tottle>().FindAll(visitor => visitor.IsAttached && CanTouch(visitor));
        Drag(AnyOf(attachedVisitors), Target.OnScreen(.45f, .25f));
    }

    static bool IsHoldingBalloon(FU_Tottle visitor) =>
        visitor.HeldProps.Exists(static prop => prop.TryGetComponent<Props.Balloon>(out _));
}
