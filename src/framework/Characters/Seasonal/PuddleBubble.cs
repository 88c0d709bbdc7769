namespace Mobbi;

/// <summary>Puddle that emits bubbles when tapped.</summary>
public class PuddleBubble : Component, IPointerClick
{
    void IPointerClick.OnPointerClick(PointerEvent pointer) => PuddleBubbleController.Instance.AliveOrNull()?.AnimateBubbles();
}
