using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Selection screen for the three cars of the racing maze. A chequered flag waves when the chosen car drives off.</summary>
public sealed class MazeSelectionScreen_FTFL : MazeChoiceScreen
{
    public MazeController_FTFL controller = null!;

    protected override void HandleDrop(int index) => controller.PlaySound(SFX.rem_mobbi_item_transition);

    protected override void HandleLanding(int index) => controller.PlaySound(SFX.rcrs_car_landing);

    protected override void HandleWiggle() => controller.PlaySound(SFX.rem_mobbi_prompt_01);

    protected override void HandleChoice(int index)
    {
        controller.ResetTimeout();
        FlagTransitionController.Instance.WaveFlag();
        controller.PlaySound(SFX.rcrs_car_faststart);
    }
}
