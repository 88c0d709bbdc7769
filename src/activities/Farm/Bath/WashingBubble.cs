namespace Mobbi.Farm;

/// <summary>Soap bubble from the washing trough. Makes a sound when it pops.</summary>
public sealed class WashingBubble : PoppableBubble
{
    protected override void HandlePop() => BathTimeController.Instance.PlaySFX(BathTimeController.AudioId.BubblePop);
}
