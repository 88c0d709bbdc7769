namespace Mobbi.FireRescue;

/// <summary>Soap bubble from a hydrant.</summary>
sealed class HydrantBubble : PoppableBubble
{
    protected override void HandlePop() => Sound.Play("bubble_pop", Transform);
}
