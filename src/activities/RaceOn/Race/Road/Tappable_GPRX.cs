namespace Mobbi.RacingCars;

/// <summary>
/// Component for the touch area of a lane in a road segment. It has no effect of its own, but raises the event <c>OnTap</c>.
/// </summary>
public sealed class Tappable_GPRX : AbstractTappable
{
    public int laneIndex;

    protected override void HandleTap() { }
}
