namespace Mobbi.RescueAdventure;

/// <summary>Component for the rider of the police bike. A tap on the rider counts as a tap on the bike.</summary>
public sealed class PolicemanOnBike : Human
{
    public override bool CanBeDragged => false;

    public override void OnPointerDown(PointerEvent eventData) { }

    public override void OnPointerClick(PointerEvent eventData) => this.RequireInParents<PoliceBike>().OnPointerClick(eventData);
}
