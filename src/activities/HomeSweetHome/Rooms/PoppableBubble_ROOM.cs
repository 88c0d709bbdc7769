namespace Mobbi.HomeSweetHome;

/// <summary>A soap bubble from the basin.</summary>
public sealed class PoppableBubble_ROOM : PoppableBubble
{
    protected override void HandlePop() => Sound.Restart(SFX.default_bubble_pop, Transform);
}
