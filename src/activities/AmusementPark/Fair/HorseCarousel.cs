namespace Mobbi.AmusementPark;

/// <summary>Carousel with horses that move up and down. The riders celebrate when it starts, and are disappointed when it stops.</summary>
sealed class HorseCarousel : Station
{
    /// <summary>Amplitude of the horses' vertical movement, in units.</summary>
    const float GallopHeight = .22f;

    /// <summary>
    /// Delay between a stop and the reaction of the riders, in seconds. They ignore shorter stops, such as the one during a tap.
    /// </summary>
    const float StopDelay = .25f;

    public Gear ride = null!;

    /// <summary>Horses that move up and down while the carousel rotates.</summary>
    public Transform[] horses = [];

    float[] heights = [];

    public bool IsStopped => ride.SpinVelocity == 0;

    public void StartCarousel() => ride.OnTap();

    public void StopCarousel() => ride.Stop();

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

    protected override void OnUpdate()
    {
        foreach (var rider in Guests) rider.ResetNeck();
        float angle = float.DegreesToRadians(3 * ride.Transform.LocalEulerAngles.Y);
        for (int i = 0; i < horses.Length; i++)
            horses[i].LocalPosition = horses[i].LocalPosition with { Y = heights[i] + GallopHeight * MathF.Sin(angle + i * 2) };
    }

    void HandleSpin(Spinner spinner)
    {
        foreach (var rider in Guests.ToList()) ShowFeeling(rider, rider.Celebrate);
    }

    void HandleStop(Spinner spinner) => After(StopDelay, () =>
    {
        if (!IsStopped) return;
        foreach (var rider in Guests.ToList()) ShowFeeling(rider, rider.Fret);
    });

    static void ShowFeeling(MobbiTottle rider, Func<bool> show)
    {
        rider.TrySetState(new IdleState());
        show();
    }
}
