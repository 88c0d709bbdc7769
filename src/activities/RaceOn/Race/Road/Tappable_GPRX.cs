namespace Mobbi.RacingCars;

/// <summary>Touch area of a lane on a road segment. Only raises the event <c>OnTap</c>, which other objects handle.</summary>
public sealed class Tappable_GPRX : AbstractTappable
{
    public int laneIndex;

    protected override void HandleTap() { }
}
