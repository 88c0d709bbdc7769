using Toybox.Toys.Mazes;
using AudioId = Mobbi.RecycleAndGo.BinDaySceneController.AudioId;

namespace Mobbi.RecycleAndGo;

/// <summary>Selection screen for the three bin trucks of the maze.</summary>
public sealed class BinDayMazeSelectionPanel : MazeChoiceScreen
{
    public BinDaySceneController controller = null!;

    protected override void HandleDrop(int index) => controller.PlayAudio(AudioId.Transition);

    protected override void HandleWiggle() => controller.PlayAudio(AudioId.Prompt);

    protected override void HandleChoice(int index)
    {
        controller.PlayAudio(AudioId.ItemSelect);
        controller.ResetTimeout();
        controller.PlayAudio(AudioId.CarHorn);
        controller.StartEngine();
    }

    protected override void HandleDrivenOff() => controller.PlayAudio(AudioId.StopAllLoops);
}
