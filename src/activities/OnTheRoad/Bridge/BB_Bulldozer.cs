namespace Mobbi.OnTheRoad;

/// <summary>Bulldozer that tests the player's bridge before the waiting car crosses it.</summary>
public sealed class BB_Bulldozer : BB_Car
{
    /// <summary>Duration of the bulldozer's drive along the road, in seconds.</summary>
    const float DriveTime = 8;

    public ParticleSystem dust = null!;

    /// <summary>Shows the bulldozer at one marker, and drives it to another.</summary>
    public void Drive(Transform start, Transform end)
    {
        PlaceAt(start);
        Object.IsActive = true;
        dust.Play();
        PlayCarSound(SFX.or_mobbi_luggage_cart_idle_loop);
        PlayCarSound(SFX.or_mobbi_truck_engine_rev_01);
        Transform.MoveTo(DriveTime, x: end.Position.X).WithEase(Ease.Linear);
    }

    protected override void HandleTap() => PlayCarSound(SFX.or_mobbi_dumpertruck_beep);
}
