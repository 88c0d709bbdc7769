namespace Mobbi;

/// <summary>Puddle that releases bubbles when it is tapped.</summary>
public class PuddleBubble : Component, IPointerClick
{
    void IPointerClick.OnPointerClick(PointerEvent pointer) => PuddleBubbleController.Instance.AliveOrNull()?.AnimateBubbles();
}
