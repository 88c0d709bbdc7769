namespace Mobbi;

/// <summary>A bubble that is heard when it pops.</summary>
public class BathTimePoppableBubble : PoppableBubble, IClipEventListener
{
    public void PopSound() => PuddleBubbleController.Instance.OrNull()?.PlayPopSound();

    /// <summary>Its movement says when.</summary>
    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == nameof(PopSound)) PopSound();
    }
}
