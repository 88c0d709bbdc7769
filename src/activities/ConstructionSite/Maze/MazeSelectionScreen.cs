using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>The choice of truck, digger or bulldozer, with their thuds and horns.</summary>
public sealed class MazeSelectionScreen : MazeChoiceScreen
{
    public MazeController controller = null!;

    /// <summary>One for each button.⧉2</summary>
    public string[] honkClips = [];
    public string[] dropClips = [];

    public string promptClip = "mobbi_prompt";

    protected override void HandleLanding(int index) => controller.PlayOneShotAudio(dropClips[index]);

    protected override void HandleAllDropped() => controller.ResetTimeout();

    protected override void HandleWiggle() => controller.PlayOneShotAudio(promptClip);

    protected override void HandleChoice(int index)
    {
        controller.PlayOneShotAudio(honkClips[index]);
        controller.PlayMovingAgentAudio(playStartMovingClip: false);
    }

    protected override void HandleDrivenOff() => controller.PlayIdleAgentAudio(immediate: false);
}
