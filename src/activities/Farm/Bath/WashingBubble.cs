namespace Mobbi.Farm;

/// <summary>A soap bubble from the pool, which is heard when it pops.</summary>
public sealed class WashingBubble : PoppableBubble
{
    protected override void HandlePop() => BathTimeController.Instance.PlaySFX(BathTimeController.AudioId.BubblePop);
}
