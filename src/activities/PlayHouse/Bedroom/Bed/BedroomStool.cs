namespace Mobbi.PlayHouse;

/// <summary>Stool beside the bed that calls a nearby character when tapped.</summary>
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
