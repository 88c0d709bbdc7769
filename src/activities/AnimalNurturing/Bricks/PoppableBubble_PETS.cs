namespace Mobbi.AnimalNurturing;

/// <summary>Soap bubble that rises from the pet's bathtub and pops when touched.</summary>
public sealed class PoppableBubble_PETS : PoppableBubble
{
    protected override void HandlePop() => Sound.Restart(SFX.pets_bedroom_bubble_pop, Transform);
}
