namespace Mobbi.HomeSweetHome;

/// <summary>Soap bubble from the washbasin. Pops with a sound.</summary>
public sealed class PoppableBubble_ROOM : PoppableBubble
{
    protected override void HandlePop() => Sound.Restart(SFX.default_bubble_pop, Transform);
}
