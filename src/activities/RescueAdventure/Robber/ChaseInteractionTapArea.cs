namespace Mobbi.RescueAdventure;

/// <summary>
/// Touch area on the ground of the police station's yard. Tapping it during a chase makes the police officer change direction.
/// </summary>
public sealed class ChaseInteractionTapArea : Component, IPointerDown
{
    public ChasingOfficer officer = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (officer.IsInChase) officer.OnTap(pointer);
    }
}
