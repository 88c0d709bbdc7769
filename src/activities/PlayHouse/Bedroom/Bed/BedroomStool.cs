namespace Mobbi.PlayHouse;

/// <summary>The stool beside the bed. A tap calls a nearby character onto it.</summary>
sealed class BedroomStool : Component, IPointerClick
{
    public BedroomController room = null!;
    public StoolSnapPeg peg = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!peg.IsAvailableAndUnoccupied) return;
        room.GetNearestCharacter(peg.Transform.Position)?.HopOnto(peg);
    }
}
