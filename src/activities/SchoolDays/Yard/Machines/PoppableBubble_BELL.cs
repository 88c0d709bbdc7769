namespace Mobbi.SchoolDays;

/// <summary>Soap bubble from the whale's hatch that pops when tapped.</summary>
public sealed class PoppableBubble_BELL : PoppableBubble
{
    protected override void HandlePop()
    {
        SceneController_BELL.Instance.ResetTimeout();
        Sound.Restart(SFX.default_bubble_pop, Transform);
    }
}
