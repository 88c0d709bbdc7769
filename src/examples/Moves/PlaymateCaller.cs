namespace Toybox.Examples;

/// <summary>Component for the ground that makes a <see cref="Playmate"/> walk to the touched position.</summary>
sealed class PlaymateCaller : Component, IPointerClick
{
    public Playmate playmate = null!;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => playmate.WalkTo(pointer.WorldPosition);
}
