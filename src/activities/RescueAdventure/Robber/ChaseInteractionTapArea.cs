namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for a touch area on the ground of the police station's yard. During a chase, a tap on the ground counts as a tap on the police
/// officer, who then changes direction.
/// </summary>
public sealed class ChaseInteractionTapArea : Component, IPointerDown
{
    public ChasingOfficer officer = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (officer.IsInChase) officer.OnTap(pointer);
    }
}
