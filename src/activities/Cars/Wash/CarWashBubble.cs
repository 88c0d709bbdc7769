namespace Mobbi.Cars;

/// <summary>Soap bubble in the car wash that pops with a sound.</summary>
public sealed class CarWashBubble : PoppableBubble
{
    protected override void HandlePop() => Sound.Play("bubble_pop", Transform);
}
