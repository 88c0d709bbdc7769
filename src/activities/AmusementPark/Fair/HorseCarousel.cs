namespace Mobbi.AmusementPark;

/// <summary>Carousel with horses that move up and down. The riders cheer when it starts, and are disappointed when it stops.</summary>
sealed class HorseCarousel : Station
{
    /// <summary>Amplitude of the horses' up-and-down movement, in units.</summary>
    const float GallopHeight = .22f;

    /// <summary>
    /// Delay before the riders react to a stop of the carousel, in seconds. Riders ignore shorter stops, for instance during a tap.
    /// </summary>
    const float StopDelay = .25f;

    public Gear ride = null!;

    /// <summary>Carousel horses, which move up and down during rotation.</summary>
    public Transform[] horses = [];

    float[] heights = [];

    public bool IsStopped => ride.SpinVelocity == 0;

    protected override void OnStarted()
    {
        heights = [.. horses.Select(static horse => horse.LocalPosition.Y)];
        ride.OnStartSpin += HandleSpin;
        ride.EventStop += HandleStop;
    }

    protected override void OnDestroyed()
    {
        ride.OnStartSpin -= HandleSpin;
        ride.EventStop -= HandleStop;
    }

    public void StartCarousel() => ride.OnTap();

    public void StopCarousel() => ride.Stop();

    protected override void OnUpdate()
    {
        const int GallopsPerTurn = 3;
        const int PhaseDifference = 2;
        foreach (var rider in Occupants) rider.ResetNeck();
        float angle = float.DegreesToRadians(GallopsPerTurn * ride.Transform.LocalEulerAngles.Y);
        for (int i = 0; i < horses.Length; i++)
        {
            float height = heights[i] + GallopHeight * MathF.Sin(angle + i * PhaseDifference);
            horses[i].LocalPosition = horses[i].LocalPosition with { Y = height };
        }
    }

    void HandleSpin(Spinner spinner)
    {
        foreach (var rider in Occupants.ToList()) InterruptWith(rider, rider.Celebrate);
    }

    // Interrupts the current gesture of a rider, and starts another one immediately.
    static void InterruptWith(MobbiTottle rider, Func<bool> gesture)
    {
        rider.TrySetState(new IdleState());
        gesture();
    }

    void HandleStop(Spinner spinner) => After(StopDelay, () =>
    {
        if (!IsStopped) return;
        foreach (var rider in Occupants.ToList()) InterruptWith(rider, rider.Fret);
    });
}
