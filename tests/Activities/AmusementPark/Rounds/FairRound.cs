namespace Mobbi.AmusementPark.Tests;

/// <summary>
/// Automated playthrough of the fair: buys food for a figure that eats at the table, lets another figure ride the carousel, and fetches a
/// balloon.
/// </summary>
sealed class FairRound() : Round("AmusementPark/Fair")
{
    FunAtTheFair game = null!;

    protected override void Play()
    {
        game = Require<FunAtTheFair>();
        Wait(1);
        Show("An afternoon at the fair");
        Eat();
        Ride();
        Balloon();
    }

    FoodStand Stand => game.stationFoodStand;

    List<FU_Tottle> FreeFigures =>
        All<FU_Tottle>().FindAll(figure => figure is { IsAttached: false, IsIdle: true, IsTouchable: true } && CanTouch(figure));

    void Eat()
    {
        var customer = Until("somebody has something to eat", () => All<FU_Tottle>().Find(static figure => figure.IsHoldingFood), () =>
        {
            if (Stand.Served is null)
            {
                var candidates = All<FU_Tottle>().FindAll(figure => figure is { IsIdle: true, IsTouchable: true } && CanTouch(figure));
                if (candidates.Count > 0) Drag(AnyOf(candidates), Stand.spots[0]);
            }
            else if (Stand.Server is { IsTouchable: true, IsIdle: true } server && Stand.orderUpPoint.IsAvailable) Tap(server);
            Wait(1);
        });
        Wait(1);
        Show("Something good");
        Until("it is eaten up", () => !customer.IsHoldingFood, () =>
        {
            if (customer.IsIdle && CanTouch(customer)) Tap(customer);
            // The customer may already sit on a carousel horse at the back.
            else if (game.stationCarousel.IsInASpot(customer) && game.stationCarousel.IsStopped) Tap(game.stationCarousel.ride);
            Wait(.6f);
        });
        Reward("no crumb is left", () => true);
    }

    void Ride()
    {
        var rider = Until("somebody rides", () => All<FU_Tottle>().Find(game.stationCarousel.IsInASpot), () =>
        {
            var candidates = FreeFigures;
            // If all other figures float under balloons, a figure from the table rides the carousel.
            if (candidates.Count == 0)
                candidates = All<FU_Tottle>().FindAll(figure => game.stationTable.IsInASpot(figure) && CanTouch(figure));
            if (candidates.Count > 0)
                Drag(AnyOf(candidates), AnyOf(game.stationCarousel.spots.FindAll(seat => seat.IsAvailable && CanSee(seat))));
            Wait(1);
        });
        Until("the carousel turns", () => !game.stationCarousel.IsStopped, () => Tap(game.stationCarousel.ride));
        Wait(1.2f);
        Show("Round and round");
        WaitUntil("it stands still", () => game.stationCarousel.IsStopped);
        Until("the rider hops off", () => !game.stationCarousel.IsInASpot(rider), () =>
        {
            if (game.stationCarousel.IsStopped && CanTouch(rider)) Tap(rider);
            else if (game.stationCarousel.IsStopped) Tap(game.stationCarousel.ride);
            Wait(1);
        });
        Reward("the next one can ride", () => game.stationCarousel.GetAvailableSpot() is not null);
    }

    void Balloon()
    {
        Until("the balloon seller is here", () => game.seller.IsReadyToInteract, () => Wait(.5f));
        var held = Watch(() => All<FU_Tottle>()
            .Exists(static figure => figure.HeldProps.Exists(static prop => prop.TryGetComponent<Props.Balloon>(out _))));
        Until("somebody has a balloon", held, () =>
        {
            var free = FreeFigures;
            if (free.Count == 0)
                Drag(AnyOf(All<FU_Tottle>().FindAll(figure => figure.IsAttached && CanTouch(figure))), Target.OnScreen(.45f, .25f));
            else if (game.seller.IsReadyToInteract) Tap(AnyOf(free));
            Wait(2);
        });
        Show("A balloon");
        Reward("somebody takes a balloon along", held);
    }
}
