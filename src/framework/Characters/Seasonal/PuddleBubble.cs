namespace Mobbi;

/// <summary>A puddle that bubbles when it is tapped.</summary>
public class PuddleBubble : Component, IPointerClick
{
    void IPointerClick.OnPointerClick(PointerEvent pointer) => PuddleBubbleController.Instance.OrNull()?.AnimateBubbles();
}
