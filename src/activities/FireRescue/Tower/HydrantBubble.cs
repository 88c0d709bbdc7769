namespace Mobbi.FireRescue;

/// <summary>Soap bubble from a hydrant in the rescue training.</summary>
sealed class HydrantBubble : PoppableBubble
{
    protected override void HandlePop() => Sound.Play("bubble_pop", Transform);
}
