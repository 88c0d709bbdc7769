namespace Mobbi.HomeSweetHome;

/// <summary>Component for a soap bubble from the washbasin.</summary>
public sealed class PoppableBubble_ROOM : PoppableBubble
{
    protected override void HandlePop() => Sound.Restart(SFX.default_bubble_pop, Transform);
}
