namespace Mobbi.OnTheRoad;

/// <summary>Drives over a new bridge first, and stamps it firm.</summary>
public sealed class BB_Bulldozer : BB_Car
{
    public ParticleSystem dust = null!;

    protected override void HandleTap() => PlayCarSound(SFX.or_mobbi_dumpertruck_beep);
}
