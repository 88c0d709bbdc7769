namespace Mobbi.Cars;

/// <summary>Soap bubble that pops with a sound.</summary>
public sealed class CarWashBubble : PoppableBubble
{
    protected override void HandlePop() => Sound.Play("bubble_pop", Transform);
}
