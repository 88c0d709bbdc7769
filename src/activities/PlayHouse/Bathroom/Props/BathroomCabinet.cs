namespace Mobbi.PlayHouse;

/// <summary>The cabinet on the wall. Bubbles fly out when its drawer is opened.</summary>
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
