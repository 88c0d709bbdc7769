using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>Selection screen where the player chooses a truck, a digger or a bulldozer for the maze.</summary>
public sealed class MazeSelectionScreen : MazeChoiceScreen
{
    public MazeController controller = null!;

    /// <summary>Names of the sounds played when a vehicle is chosen, one for each button.</summary>
    public string[] honkClips = [];

    /// <summary>Names of the sounds played when a vehicle lands on the selection screen, one for each button.</summary>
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
