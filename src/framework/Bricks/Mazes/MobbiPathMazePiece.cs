namespace Mobbi.Mazes;

/// <summary>Path tile of a maze. When tapped, the player's piece moves to it.</summary>
public class MobbiPathMazePiece : MobbiMazePiece, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => TriggerTapEvent();
}
