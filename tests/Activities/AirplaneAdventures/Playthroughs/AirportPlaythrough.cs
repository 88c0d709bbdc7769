namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>
/// Automated playthrough of the airport: uses the toilet, the X-ray machine and the conveyor belt, and boards visitors until a plane takes
/// off.
/// </summary>
sealed class AirportPlaythrough() : AirplanePlaythrough("Airport")
{
    AtTheAirportController airport = null!;

    protected override void Play()
    {
        airport = Require<AtTheAirportController>();
        UseCabins();
        RideConveyorBelt();
        XRaySuitcase();
        FlyAway();
    }

    void UseCabins()
    {
        var xRay = Require<XRayMachine>();
        var toilet = Require<Toilet>();
        var flushed = ListenFor("Flush");
        RepeatUntil("somebody is in the toilet", () => toilet.StationPeg!.AttachedItem is not null, () => SeatVisitor(toilet.StationPeg!));
        RepeatUntil("the x-ray runs", () => xRay.Animator.IsInState("Scanning"), () => Use(xRay));
        Wait(1.5f);
        TakeScreenshot("One on the toilet, one in the x-ray");
        RepeatUntil("the toilet flushes", flushed, () => Use(toilet));
    }

    void RideConveyorBelt()
    {
        var belt = airport.conveyorBelt;
        RepeatUntil("somebody rides the conveyor belt", () => airport.AirportVisitors.Any(static visitor => visitor.IsOnConveyorBelt), () =>
        {
            if (FindFreeVisitor() is { } rider) Drag(rider, onto: Target.Beside(belt, 0, 1.2f));
        });
        Wait(.5f);
        TakeScreenshot("Wobbling on the walkway");
        if (CanTouch(belt)) Tap(belt);
    }

    void XRaySuitcase()
    {
        var peg = airport.xRayStation.StationPeg!;
        if (peg.AttachedItem is not null || FindSuitcase() is not { } suitcase) return;
        DragOntoPeg(suitcase, peg);
        Wait(2);
        TakeScreenshot("What is in the suitcase?");
    }

    void FlyAway()
    {
        var plane = RepeatUntil("a plane waits", () => airport.ParkedAirplane);
        if (FindSuitcase() is { } suitcase) DragOntoPeg(suitcase, plane.luggagePegs[0]);
        RepeatUntil("the plane leaves", () => airport.ParkedAirplane != plane, () => Board(plane));
        Wait(3.3f);
        WaitForReward("it takes off with its passengers", () => !plane.IsAlive || plane.Transform.Position.Y > .6f);
        WaitUntil("a new plane has landed", () => airport.ParkedAirplane is not null);
    }

    Suitcase? FindSuitcase() => FindAll<Suitcase>().Find(suitcase => CanTouch(suitcase));

    // Returns a visitor who can be dragged, preferably a standing one, or null.
    AirportVisitor? FindFreeVisitor(BigAirplane? excludedPlane = null)
    {
        return airport.AirportVisitors.Where(CanLeave)
            .OrderBy(static visitor => visitor.Seat is not null).FirstOrDefault(visitor => CanTouch(visitor));

        bool CanLeave(AirportVisitor visitor)
        {
            bool isInCabin = visitor.Seat?.GetInParents<Cabin>() is not null;
            bool isInExcludedPlane = excludedPlane is not null && excludedPlane.IsProperSitPeg(visitor.Seat!);
            return visitor.CurrentWalkSpeed < .1f && !isInCabin && !isInExcludedPlane;
        }
    }

    void SeatVisitor(BaseSnapPeg peg)
    {
        if (peg.AttachedItem is null && FindFreeVisitor() is { } visitor) DragOntoPeg(visitor, peg);
    }

    // Puts a visitor into an empty cabin (toilet or X-ray machine), or closes the door of an occupied one.
    void Use(Cabin cabin)
    {
        if (cabin.StationPeg!.AttachedItem is null)
        {
            SeatVisitor(cabin.StationPeg);
            return;
        }
        Wait(1);
        bool isOccupied = cabin.StationPeg.AttachedItem is not (null or AirportVisitor { IsInAir: true });
        if (cabin.IsOpen && isOccupied && CanTouch(cabin.doorTransform)) Tap(cabin.doorTransform);
    }

    void Board(BigAirplane plane)
    {
        var freeSeat = plane.sitPegs.Take(3).FirstOrDefault(static seat => seat.AttachedItem is null);
        if (freeSeat is not null)
        {
            if (FindFreeVisitor(plane) is { } visitor) DragOntoPeg(visitor, freeSeat);
            return;
        }
        TakeScreenshot("All aboard");
        Wait(2.5f);
        if (airport.ParkedAirplane == plane) Tap(plane.lid);
    }
}
