namespace Mobbi.PlayHouse;

/// <summary>Wall cabinet with a drawer that releases soap bubbles when it opens.</summary>
sealed class BathroomCabinet : SlidingDrawer
{
    public BathroomBubbleGun bubbleGun = null!;

    public override void OnPointerClick(PointerEvent pointer)
    {
        BathroomController.Instance.CancelTimeOut();
        base.OnPointerClick(pointer);
    }

    protected override void HandleOpened() => bubbleGun.ShootBubbles(1);
}
