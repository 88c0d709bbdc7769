namespace Mobbi.RacingCars;

/// <summary>One lane of a stretch. Who wants to know listens for its taps.</summary>
public sealed class Tappable_GPRX : AbstractTappable
{
    public int laneIndex;

    protected override void HandleTap() { }
}
