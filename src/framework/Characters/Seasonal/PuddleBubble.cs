namespace Mobbi;

/// <summary>A puddle that releases bubbles when tapped.</summary>
public class PuddleBubble : Component, IPointerClick
{
    void IPointerClick.OnPointerClick(PointerEvent pointer) => PuddleBubbleController.Instance.AliveOrNull()?.AnimateBubbles();
}
