namespace Mobbi.AtTheVet;

/// <summary>
/// Flight behaviour of a bird in the vet's yard. The bird flies to a free perch on the tree, the ground or the clock tower, and reserves it
/// during the flight.
/// </summary>
sealed class COIN_FlyingAnimal : Component
{
    /// <summary>Attach point for a bird on the tree.</summary>
    public AttachPoint TreeAp = null!;

    /// <summary>Attach point for a bird on the ground.</summary>
    public AttachPoint LandAp = null!;

    /// <summary>Attach point for a bird on the tip of the clock tower.</summary>
    public AttachPoint BigBenAp = null!;

    // Bird of this component. Cached in the field, because the property is also used while both components are being destroyed.
    COIN_Tottle Bird => field ??= this.Require<COIN_Tottle>();

    public bool CanReachTree => TreeAp.IsAvailable;

    /// <summary>Flies the bird to the first free perch. Returns false if no perch is free or the bird is busy.</summary>
    public bool TryToFlyAndLand()
    {
        if (TreeAp.IsAvailable) return TryToFlyTo(TreeAp, seconds: 4);
        if (LandAp.IsAvailable) return TryToFlyTo(LandAp, seconds: 2);
        return BigBenAp.IsAvailable && TryToFlyTo(BigBenAp, seconds: 1.5f);
    }

    bool TryToFlyTo(AttachPoint perch, float seconds) => Bird.TryStartTask(task => FlyAndLand(task, perch, seconds)) is not null;

    IEnumerator<Wait> FlyAndLand(FigureTask task, AttachPoint perch, float seconds)
    {
        const float HeightAbovePerch = .5f;
        const float GroundRestSeconds = 2;
        try
        {
            perch.ReserveFor(Bird);
            yield return FlyTo(task, perch.Transform.Position.Add(y: HeightAbovePerch), seconds);
            perch.CancelReservationFor(Bird);
            yield return HopOntoPerch(task, perch);
        }
        finally { perch.CancelReservationFor(Bird); }
        // On the ground, the bird soon looks for another perch.
        if (perch != LandAp) yield break;
        yield return Wait.Seconds(GroundRestSeconds);
        yield return Wait.For(ReturnToFloor(task, x: 0, z: -.5f, seconds: .4f));
    }

    /// <summary>Makes the bird flutter up and land again when its tree is shaken.</summary>
    public void FlyScaryWhenTreeShakes() => Bird.TryStartTask(task => FlutterAndReturn(task, Bird.AttachPoint!));

    IEnumerator<Wait> FlutterAndReturn(FigureTask task, AttachPoint perch)
    {
        var position = Bird.Transform.Position;
        yield return FlyTo(task, position.Add(y: .3f), seconds: 1);
        yield return FlyTo(task, position, seconds: 1);
        if (perch.IsAvailable)
        {
            yield return HopOntoPerch(task, perch);
            yield break;
        }
        // Another figure has taken the perch in the meantime.
        yield return Wait.For(ReturnToFloor(task, x: .5f, z: -2, seconds: 1));
    }

    /// <summary>Task step that flies the bird to a position.</summary>
    /// <param name="seconds">Flight duration, in seconds.</param>
    public Wait FlyTo(FigureTask task, Vector3 position, float seconds) =>
        task.Step(onComplete => Bird.TrySetState(new BirdFlightState(position, seconds, onComplete)));

    Wait HopOntoPerch(FigureTask task, AttachPoint perch) => Bird.HopOnto(task, perch, seconds: .25f, height: .75f);

    IEnumerator<Wait> ReturnToFloor(FigureTask task, float x, float z, float seconds)
    {
        yield return FlyTo(task, Bird.GetFloorPosition(x, z), seconds);
        Bird.TryPlayAfterTime();
    }
}
