namespace Mobbi.OnTheRoad;

/// <summary>Component for a bulldozer that tests the player's bridge before the waiting car crosses it.</summary>
public sealed class BB_Bulldozer : BB_Car
{
    public ParticleSystem dust = null!;

    protected override void HandleTap() => PlayCarSound(SFX.or_mobbi_dumpertruck_beep);
}
