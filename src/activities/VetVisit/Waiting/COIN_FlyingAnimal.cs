namespace Mobbi.AtTheVet;

/// <summary>
/// Lets a bird fly to the tree, to the ground or to the clock tower, whichever is free first. It keeps its perch while it is on its way.
/// </summary>
sealed class COIN_FlyingAnimal : Component
{
    public AttachPoint TreeAp = null!, LandAp = null!, BigBenAp = null!;

    // Still asked for when both are taken away.
    COIN_Tottle Bird => field ??= this.Require<COIN_Tottle>();

    public bool CanReachTree => TreeAp.IsAvailable;

    public bool TryToFlyAndLand()
    {
        var (perch, seconds) = TreeAp.IsAvailable ? (TreeAp, 4f) : LandAp.IsAvailable ? (LandAp, 2) : (BigBenAp, 1.5f);
        return perch.IsAvailable && Bird.Go(errand => FlyAndLand(errand, perch, seconds)) is not null;
    }

    /// <summary>Flutters up, and settles again.</summary>
    public void FlyScaryWhenTreeShakes() => Bird.Go(errand => Flutter(errand, Bird.AttachPoint!));

    public Wait FlyTo(FigureTask errand, Vector3 place, float seconds) =>
        errand.Step(done => Bird.TrySetState(new COIN_FlightState(place, seconds, done)));

    IEnumerator<Wait> FlyAndLand(FigureTask errand, AttachPoint perch, float seconds)
    {
        try
        {
            perch.ReserveFor(Bird);
            yield return FlyTo(errand, perch.Transform.Position.Add(y: .5f), seconds);
            perch.CancelReservationFor(Bird);
            yield return Bird.HopOnto(errand, perch, .25f, .75f);
        }
        finally { perch.CancelReservationFor(Bird); }
        // On the ground it soon thinks of something better.
        if (perch != LandAp) yield break;
        yield return Wait.Seconds(2);
        yield return FlyTo(errand, Bird.FloorAt(0, -.5f), .4f);
        Bird.TryPlayAfterTime();
    }

    IEnumerator<Wait> Flutter(FigureTask errand, AttachPoint perch)
    {
        var place = Bird.Transform.Position;
        yield return FlyTo(errand, place.Add(y: .3f), 1);
        yield return FlyTo(errand, place, 1);
        if (perch.IsAvailable) yield return Bird.HopOnto(errand, perch, .25f, .75f);
        else
        {
            // Another bird has taken it meanwhile.
            yield return FlyTo(errand, Bird.FloorAt(.5f, -2), 1);
            Bird.TryPlayAfterTime();
        }
    }
}
