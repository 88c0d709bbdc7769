namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>
/// Automated playthrough of the airport: uses the toilet, the X-ray machine and the moving walkway, and boards visitors until a plane takes
/// off.
/// </summary>
sealed class AirportRound() : AirplaneRound("Airport")
{
    AtTheAirportController airport = null!;

    protected override void Play()
    {
        airport = Require<AtTheAirportController>();
        var xRay = Require<XRayMachine>();
        var toilet = Require<Toilet>();
        var flushed = ListenFor("Flush");
        Until("somebody is in the toilet", () => toilet.StationPeg!.AttachedItem is not null, () => SeatVisitor(toilet.StationPeg!));
        Until("the x-ray runs", () => xRay.Animator.IsInState("Scanning"), () => Use(xRay));
        Wait(1.5f);
        Show("One on the toilet, one in the x-ray");
        Until("the toilet flushes", flushed, () => Use(toilet));

        var belt = airport.conveyorBelt;
        Until("somebody rides the walkway", () => airport.AirportVisitors.Any(static visitor => visitor.IsOnConveyorBelt), () =>
        {
            if (FindFreeVisitor() is { } rider) Drag(rider, onto: Target.Beside(belt, 0, 1.2f));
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

    // Returns a visitor who can be dragged, preferably a standing one, or null.
    AirportVisitor? FindFreeVisitor(BigAirplane? excludedPlane = null) => airport.AirportVisitors
        .Where(visitor => visitor.Seat?.GetInParents<Cabin>() is null && excludedPlane?.IsProperSitPeg(visitor.Seat!) != true
            && visitor.CurrentWalkSpeed < .1f)
        .OrderBy(static visitor => visitor.Seat is not null).FirstOrDefault(visitor => CanTouch(visitor));

    void SeatVisitor(BaseSnapPeg peg)
    {
        if (peg.AttachedItem is null && FindFreeVisitor() is { } visitor) Put(visitor, peg);
    }

    void Use(Cabin cabin)
    {
        if (cabin.StationPeg!.AttachedItem is null) SeatVisitor(cabin.StationPeg);
        else
        {
            Wait(1);
            bool isOccupied = cabin is { IsOpen: true, StationPeg.AttachedItem: not (null or AirportVisitor { IsInAir: true }) };
            if (isOccupied && CanTouch(cabin.doorTransform)) Tap(cabin.doorTransform);
        }
    }

    void Board(BigAirplane plane)
    {
        var freeSeat = plane.sitPegs.Take(3).FirstOrDefault(static seat => seat.AttachedItem is null);
        if (freeSeat is null)
        {
            Show("All aboard");
            Wait(2.5f);
            if (airport.ParkedAirplane == plane) Tap(plane.lid);
        }
        else if (FindFreeVisitor(plane) is { } visitor) Put(visitor, freeSeat);
    }
}
