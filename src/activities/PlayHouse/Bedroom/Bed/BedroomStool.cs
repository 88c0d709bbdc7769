namespace Mobbi.PlayHouse;

/// <summary>Component for a stool beside the bed. A tap calls a nearby character onto the stool.</summary>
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
