namespace Mobbi.PlayHouse;

/// <summary>The seat beside the tub.</summary>
sealed class BathroomStool() : BathroomSpot(BathroomSpotType.Stool), IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => room.CancelTimeOut();
}
