namespace Mobbi;

/// <summary>A bubble with a pop sound.</summary>
public class BathTimePoppableBubble : PoppableBubble, IClipEventListener
{
    public void PopSound() => PuddleBubbleController.Instance.AliveOrNull()?.PlayPopSound();

    /// <summary>Called by the animation clip when the bubble pops.</summary>
    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == nameof(PopSound)) PopSound();
    }
}
