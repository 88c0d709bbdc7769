namespace Mobbi.SchoolDays;

/// <summary>Component for a soap bubble that comes out of the whale.</summary>
public sealed class PoppableBubble_BELL : PoppableBubble
{
    protected override void HandlePop()
    {
        SceneController_BELL.Instance.ResetTimeout();
        Sound.Restart(SFX.default_bubble_pop, Transform);
    }
}
