namespace Mobbi.Cars;

/// <summary>A soap bubble that is heard when it pops.</summary>
public sealed class CarWashBubble : PoppableBubble
{
    protected override void HandlePop() => Sound.Play("bubble_pop", Transform);
}
