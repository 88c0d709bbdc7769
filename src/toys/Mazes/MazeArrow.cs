namespace Toybox.Toys.Mazes;

/// <summary>An arrow button that tells when it is pressed and when it is let go.</summary>
sealed class MazeArrow : Component, IPointerDown, IPointerUp
{
    public Action<SceneObject> pressed = null!, released = null!;

    public void OnPointerDown(PointerEvent finger) => pressed(Object);

    public void OnPointerUp(PointerEvent finger) => released(Object);
}
