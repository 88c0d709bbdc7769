namespace Toybox.Examples;

/// <summary>Tap target on the ground that sends a <see cref="Playmate"/> to the tapped position.</summary>
sealed class PlaymateCaller : Component, IPointerClick
{
    public Playmate playmate = null!;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => playmate.WalkTo(pointer.WorldPosition);
}
