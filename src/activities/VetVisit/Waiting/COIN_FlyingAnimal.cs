namespace Mobbi.AtTheVet;

/// <summary>
/// Lets a bird fly to the tree, to the ground or to the clock tower, whichever is free first. It keeps its perch while it is on its way.
/// </summary>
sealed class COIN_FlyingAnimal : Component
{
    public AttachPoint TreeAp = null!;
    public AttachPoint LandAp = null!;
    public AttachPoint BigBenAp = null!;

    // Still asked for when both are taken away.
    COIN_Tottle Bird => field ??= this.Require<COIN_Tottle>();

    public bool CanReachTree => TreeAp.IsAvailable;

    public bool TryToFlyAndLand()
    {
        var (perch, seconds) = TreeAp.IsAvailable ? (TreeAp, 4f) : LandAp.IsAvailable ? (LandAp, 2) : (BigBenAp, 1.5f);
        return perch.IsAvailable && Bird.Go(task => FlyAndLand(task, perch, seconds)) is not null;
    }

    /// <summary>Flutters up, and settles again.</summary>
    public void FlyScaryWhenTreeShakes() => Bird.Go(task => Flutter(task, Bird.AttachPoint!));

    public Wait FlyTo(FigureTask task, Vector3 position, float seconds) =>
        task.Step(onComplete => Bird.TrySetState(new COIN_FlightState(position, seconds, onComplete)));

    IEnumerator<Wait> FlyAndLand(FigureTask task, AttachPoint perch, float seconds)
    {
        try
        {
            perch.ReserveFor(Bird);
            yield return FlyTo(task, perch.Transform.Position.Add(y: .5f), seconds);
            perch.CancelReservationFor(Bird);
            yield return Bird.HopOnto(task, perch, .25f, .75f);
        }
        finally { perch.CancelReservationFor(Bird); }
        // On the ground it soon thinks of something better.
        if (perch != LandAp) yield break;
        yield return Wait.Seconds(2);
        yield return FlyTo(task, Bird.FloorAt(0, -.5f), .4f);
        Bird.TryPlayAfterTime();
    }

    IEnumerator<Wait> Flutter(FigureTask task, AttachPoint perch)
    {
        var position = Bird.Transform.Position;
        yield return FlyTo(task, position.Add(y: .3f), 1);
        yield return FlyTo(task, position, 1);
        if (perch.IsAvailable) yield return Bird.HopOnto(task, perch, .25f, .75f);
        else
        {
            // Another bird has taken it meanwhile.
            yield return FlyTo(task, Bird.FloorAt(.5f, -2), 1);
            Bird.TryPlayAfterTime();
        }
    }
}
