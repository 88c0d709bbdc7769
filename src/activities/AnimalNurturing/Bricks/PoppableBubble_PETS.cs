namespace Mobbi.AnimalNurturing;

/// <summary>Soap bubble that rises from the pet's bathtub, and that the player can pop.</summary>
public sealed class PoppableBubble_PETS : PoppableBubble
{
    protected override void HandlePop() => Sound.Restart(SFX.pets_bedroom_bubble_pop, Transform);
}
