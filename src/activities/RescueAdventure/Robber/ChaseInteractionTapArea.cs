namespace Mobbi.RescueAdventure;

/// <summary>The ground of the yard. While she chases him, a tap there makes her change her course.</summary>
public sealed class ChaseInteractionTapArea : Component, IPointerDown
{
    public ChasingOfficer officer = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (officer.IsInChase) officer.OnTap(pointer);
    }
}
