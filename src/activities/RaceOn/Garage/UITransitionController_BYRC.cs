namespace Mobbi.RacingCars;

/// <summary>Sliding panel in the garage with the buttons for the car's body, wheels and driver.</summary>
public sealed class UITransitionController_BYRC : SlidingPanel
{
    public override void RevealUI()
    {
        base.RevealUI();
        PlaySound(SFX.rem_dispenser_open);
    }
}
