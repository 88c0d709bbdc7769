namespace Mobbi.RacingCars;

/// <summary>The panel with the buttons for body, wheels and driver.</summary>
public sealed class UITransitionController_BYRC : SlidingPanel
{
    public override void RevealUI()
    {
        base.RevealUI();
        PlaySound(SFX.rem_dispenser_open);
    }
}
