namespace Mobbi.UI;

/// <summary>
/// Panel of a <see cref="FlickNavigation"/> carousel. Its interactive elements only receive touches while it is in the centre.
/// </summary>
public class FlickMenuPanel : Component
{
    /// <summary>Elements of the panel that receive touches, from back to front.</summary>
    public List<SceneObject> interactiveElements = [];

    readonly PointerEvent pointer = new();

    SceneObject? draggedUIElement;

    public void BoxFingerDown(Vector2 position)
    {
        draggedUIElement = FindElementAt(position);
        pointer.Position = position;
        Pointers.Send(draggedUIElement, pointer, static (IPointerEnter target, PointerEvent finger) => target.OnPointerEnter(finger));
    }

    public void BoxFingerUp(Vector2 position)
    {
        pointer.Position = position;
        Pointers.Send(draggedUIElement.AliveOrNull(), pointer,
            static (IPointerExit target, PointerEvent finger) => target.OnPointerExit(finger));
    }

    public void BoxTapped(Vector2 position)
    {
        pointer.Position = position;
        var element = FindElementAt(position);
        Pointers.Send(element, pointer, static (IPointerClick target, PointerEvent finger) => target.OnPointerClick(finger));
    }

    SceneObject? FindElementAt(Vector2 position) => interactiveElements.FindLast(element =>
        element.IsAlive && element.IsActiveInHierarchy && element.Get<UiRect>()?.Contains(position) == true);
}
