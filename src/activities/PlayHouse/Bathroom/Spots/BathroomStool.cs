namespace Mobbi.PlayHouse;

/// <summary>Stool beside the bathtub, where a character can sit.</summary>
sealed class BathroomStool() : BathroomSpot(BathroomSpotType.Stool), IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => room.CancelTimeOut();
}
