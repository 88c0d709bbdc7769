namespace Mobbi.HomeSweetHome;

/// <summary>Soap bubble from the wash basin.</summary>
public sealed class PoppableBubble_ROOM : PoppableBubble
{
    protected override void HandlePop() => Sound.Restart(SFX.default_bubble_pop, Transform);
}
