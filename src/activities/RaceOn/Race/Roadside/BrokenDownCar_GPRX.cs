namespace Mobbi.RacingCars;

/// <summary>A car beside the road that waves for help when it is tapped.</summary>
public sealed class BrokenDownCar_GPRX : AbstractTappable
{
    public Flag_GPRX flag = null!;

    protected override void HandleTap() => flag.WaveFlag();
}
