namespace Toybox.Examples;

/// <summary>Calls a playmate to where it is touched.</summary>
sealed class Lawn : Component, IPointerClick
{
    public Playmate playmate = null!;

    void IPointerClick.OnPointerClick(PointerEvent finger) => playmate.WalkTo(finger.WorldPosition);
}
