namespace Mobbi.Mazes;

/// <summary>Path tile of a maze. Tapping the tile moves the player's maze piece to it.</summary>
public class MobbiPathMazePiece : MobbiMazePiece, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => TriggerTapEvent();
}
