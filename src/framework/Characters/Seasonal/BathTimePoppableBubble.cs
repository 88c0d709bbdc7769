namespace Mobbi;

/// <summary>A bubble that is heard when it pops.</summary>
public class BathTimePoppableBubble : PoppableBubble, IClipListener
{
    public void PopSound() => PuddleBubbleController.Instance.OrNone()?.PlayPopSound();

    /// <summary>Its movement says when.</summary>
    void IClipListener.OnClipMark(string name)
    {
        if (name == nameof(PopSound)) PopSound();
    }
}
