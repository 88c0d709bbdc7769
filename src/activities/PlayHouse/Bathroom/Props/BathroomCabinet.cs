namespace Mobbi.PlayHouse;

/// <summary>Component for a wall cabinet with a drawer. Soap bubbles fly out when the drawer opens.</summary>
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
