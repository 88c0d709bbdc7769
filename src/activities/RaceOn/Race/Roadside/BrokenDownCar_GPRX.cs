namespace Mobbi.RacingCars;

/// <summary>Broken-down car at the roadside. Waves its warning flag when tapped.</summary>
public sealed class BrokenDownCar_GPRX : AbstractTappable
{
    public Flag_GPRX flag = null!;

    protected override void HandleTap() => flag.WaveFlag();
}
