namespace Mobbi.AnimalNurturing;

/// <summary>A soap bubble from the tub.</summary>
public sealed class PoppableBubble_PETS : PoppableBubble
{
    protected override void HandlePop() => Sound.Restart(SFX.pets_bedroom_bubble_pop, Transform);
}
