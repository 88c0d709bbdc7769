namespace Mobbi.RescueAdventure;

/// <summary>Rider of the police bike. Tapping him has the same effect as tapping the bike.</summary>
public sealed class PolicemanOnBike : Human
{
    public override bool CanBeDragged => false;

    public override void OnPointerDown(PointerEvent eventData) { }

    public override void OnPointerClick(PointerEvent eventData) => this.RequireInParents<PoliceBike>().OnPointerClick(eventData);
}
