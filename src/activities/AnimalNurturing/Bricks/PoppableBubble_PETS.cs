namespace Mobbi.AnimalNurturing;

/// <summary>Soap bubble that rises from the tub and can be popped.</summary>
public sealed class PoppableBubble_PETS : PoppableBubble
{
    protected override void HandlePop() => Sound.Restart(SFX.pets_bedroom_bubble_pop, Transform);
}
