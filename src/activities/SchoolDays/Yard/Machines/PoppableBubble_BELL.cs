namespace Mobbi.SchoolDays;

/// <summary>A soap bubble out of the whale.</summary>
public sealed class PoppableBubble_BELL : PoppableBubble
{
    protected override void HandlePop()
    {
        SceneController_BELL.Instance.ResetTimeout();
        Sound.Restart(SFX.default_bubble_pop, Transform);
    }
}
