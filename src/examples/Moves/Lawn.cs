namespace Toybox.Examples;

/// <summary>Calls a playmate to the touched position.</summary>
sealed class Lawn : Component, IPointerClick
{
    public Playmate playmate = null!;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => playmate.WalkTo(pointer.WorldPosition);
}
