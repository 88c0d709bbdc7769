using Toybox.Toys.Mazes;
using AudioId = Mobbi.Cars.CarMazeController.AudioId;

namespace Mobbi.Cars;

/// <summary>Selection screen where the player chooses one of three cars for the maze.</summary>
public sealed class CarMazeSelectionScreen : MazeChoiceScreen
{
    public CarMazeController controller = null!;

    IReadOnlyList<ActiveMazeOption> options = [];

    /// <summary>Shows a car on each button of the selection screen.</summary>
    public void ShowCars(IReadOnlyList<ActiveMazeOption> cars)
    {
        options = cars;
        for (int i = 0; i < buttons.Length; i++) buttons[i].Require<UiImage>().Texture = cars[i].CarSprite;
    }

    protected override void HandleDrop(int index) => controller.PlayAudio(AudioId.Transition);

    protected override void HandleWiggle() => controller.PlayAudio(AudioId.Prompt);

    protected override void HandleChoice(int index)
    {
        var option = options[index];
        controller.PlayAudio(AudioId.ItemSelect);
        controller.SetActiveMenuOption(option);
        controller.ResetTimeout();
        controller.PlayAudio(option.CarEngineLoop);
        controller.PlayAudio(option.CarEngineBeep);
        controller.PlayAudio(option.CarEngineRev);
    }

    protected override void HandleDrivenOff() => controller.PlayAudio(AudioId.StopAllLoops);
}
