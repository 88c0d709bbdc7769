namespace Mobbi.Mazes;

/// <summary>A tile to walk on. Tapped, it calls the player.</summary>
public class MobbiPathMazePiece : MobbiMazePiece, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => TriggerTapEvent();
}
