namespace Mobbi.AirplaneAdventures.Tests;

sealed class AirportRound() : AirplaneRound("Airport")
{
    AtTheAirportController airport = null!;

    protected override void Play()
    {
        airport = Require<AtTheAirportController>();
        var xRay = Require<XRayMachine>();
        var toilet = Require<Toilet>();
        var flushed = ListenFor("Flush");
        Until("somebody is in the toilet", () => toilet.StationPeg!.AttachedItem is not null, () => Send(toilet.StationPeg!));
        Until("the x-ray runs", () => xRay.Animator.IsInState("Scanning"), () => Use(xRay));
        Wait(1.5f);
        Show("One on the toilet, one in the x-ray");
        Until("the toilet flushes", flushed, () => Use(toilet));

        var belt = airport.conveyorBelt;
        Until("somebody rides the walkway", () => airport.AirportVisitors.Any(static visitor => visitor.IsOnConveyorBelt), () =>
        {
            if (Free() is { } rider) Drag(rider, onto: Target.Beside(belt, 0, 1.2f));
        });
        Wait(.5f);
        Show("Wobbling on the walkway");
        if (CanTouch(belt)) Tap(belt);
        if (xRay.StationPeg is { AttachedItem: null } tray && All<Suitcase>().Find(suitcase => CanTouch(suitcase)) is { } packed)
        {
            Put(packed, tray);
            Wait(2);
            Show("What is in the suitcase?");
        }

        var plane = Until("a plane waits", () => airport.ParkedAirplane);
        if (All<Suitcase>().Find(suitcase => CanTouch(suitcase)) is { } luggage) Put(luggage, plane.luggagePegs[0]);
        Until("the plane leaves", () => airport.ParkedAirplane != plane, () => Board(plane));
        Wait(3.3f);
        Reward("it takes off with its passengers", () => !plane.IsAlive || plane.Transform.Position.Y > .6f);
        WaitUntil("a new plane has landed", () => airport.ParkedAirplane is not null);
    }

    // Whoever stands about first, then whoever sits, and last whoever is on the plane.
    AirportVisitor? Free(BigAirplane? butNotOn = null) => airport.AirportVisitors
        .Where(visitor => visitor.Seat?.GetAbove<Cabin>() is null && butNotOn?.IsProperSitPeg(visitor.Seat!) != true
            && visitor.CurrentWalkSpeed < .1f)
        .OrderBy(static visitor => visitor.Seat is not null).FirstOrDefault(visitor => CanTouch(visitor));

    void Send(BaseSnapPeg peg)
    {
        if (peg.AttachedItem is null && Free() is { } visitor) Put(visitor, peg);
    }

    void Use(Cabin cabin)
    {
        if (cabin.StationPeg!.AttachedItem is null) Send(cabin.StationPeg);
        else
        {
            Wait(1);
            if (cabin is { IsOpen: true, StationPeg.AttachedItem: not (null or AirportVisitor { IsInAir: true }) }
                && CanTouch(cabin.doorTransform)) Tap(cabin.doorTransform);
        }
    }

    void Board(BigAirplane plane)
    {
        if (plane.sitPegs.Take(3).FirstOrDefault(static seat => seat.AttachedItem is null) is not { } seat)
        {
            Show("All aboard");
            Wait(2.5f);
            if (airport.ParkedAirplane == plane) Tap(plane.lid);
        }
        else if (Free(plane) is { } visitor) Put(visitor, seat);
    }
}
