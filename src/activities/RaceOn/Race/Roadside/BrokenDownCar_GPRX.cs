namespace Mobbi.RacingCars;

/// <summary>Component for a broken-down car beside the road. A tap waves its flag.</summary>
public sealed class BrokenDownCar_GPRX : AbstractTappable
{
    public Flag_GPRX flag = null!;

    protected override void HandleTap() => flag.WaveFlag();
}
