namespace Mobbi.RescueAdventure;

/// <summary>He rides, and no finger gets him off his bike: a touch on him is one on the bike.</summary>
public sealed class PolicemanOnBike : Human
{
    public override bool CanBeDragged => false;

    public override void OnPointerDown(PointerEvent eventData) { }

    public override void OnPointerClick(PointerEvent eventData) => this.RequireAbove<PoliceBike>().OnPointerClick(eventData);
}
