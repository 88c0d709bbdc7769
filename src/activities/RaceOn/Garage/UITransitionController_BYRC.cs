namespace Mobbi.RacingCars;

/// <summary>Panel with the buttons for the body, the wheels and the driver.</summary>
public sealed class UITransitionController_BYRC : SlidingPanel
{
    public override void RevealUI()
    {
        base.RevealUI();
        PlaySound(SFX.rem_dispenser_open);
    }
}
