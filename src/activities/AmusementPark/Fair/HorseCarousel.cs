namespace Mobbi.AmusementPark;

/// <summary>Horses that rise and fall as they go round. Whoever rides cheers when it starts, and is sorry when it stops.</summary>
sealed class HorseCarousel : Station
{
    const float GallopHeight = .22f;

    /// <summary>Seconds until they believe that it is over: a tap only holds it for a moment.</summary>
    const float StopDelay = .25f;

    public Gear ride = null!;

    /// <summary>They gallop for as long as it turns.</summary>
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
        float angle = float.DegreesToRadians(3 * ride.Transform.LocalAngles.Y);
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
