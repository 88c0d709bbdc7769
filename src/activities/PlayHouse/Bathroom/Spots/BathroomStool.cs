namespace Mobbi.PlayHouse;

/// <summary>Component for a stool beside the bathtub, on which characters can sit.</summary>
sealed class BathroomStool() : BathroomSpot(BathroomSpotType.Stool), IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => room.CancelTimeOut();
}
