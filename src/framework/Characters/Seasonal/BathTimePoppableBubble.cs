namespace Mobbi;

/// <summary>Soap bubble that plays a sound when it pops.</summary>
public class BathTimePoppableBubble : PoppableBubble, IClipEventListener
{
    public void PopSound() => PuddleBubbleController.Instance.AliveOrNull()?.PlayPopSound();

    /// <summary>Plays the popping sound. Called by the bubble's animation clip when the bubble pops.</summary>
    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == nameof(PopSound)) PopSound();
    }
}
