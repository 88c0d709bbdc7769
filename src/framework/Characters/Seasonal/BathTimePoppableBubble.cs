namespace Mobbi;

/// <summary>Soap bubble that pops with a sound.</summary>
public class BathTimePoppableBubble : PoppableBubble, IClipEventListener
{
    public void PopSound() => PuddleBubbleController.Instance.AliveOrNull()?.PlayPopSound();

    /// <summary>Plays the pop sound when the bubble's animation clip raises the "PopSound" event.</summary>
    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == nameof(PopSound)) PopSound();
    }
}
