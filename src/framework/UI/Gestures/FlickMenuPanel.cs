namespace Mobbi.UI;

/// <summary>Hands touches in the middle of a <see cref="FlickNavigation"/> on to what the panel holds.</summary>
public class FlickMenuPanel : Component
{
    /// <summary>The last ones lie on top.</summary>
    public List<SceneObject> interactiveElements = [];

    readonly PointerEvent pointer = new();

    SceneObject? draggedUIElement;

    public void BoxFingerDown(Vector2 position)
    {
        draggedUIElement = Find(position);
        pointer.Position = position;
        Pointers.Send(draggedUIElement, pointer, static (IPointerEnter to, PointerEvent finger) => to.OnPointerEnter(finger));
    }

    public void BoxFingerUp(Vector2 position)
    {
        pointer.Position = position;
        Pointers.Send(draggedUIElement.OrNull(), pointer, static (IPointerExit to, PointerEvent finger) => to.OnPointerExit(finger));
    }

    public void BoxTapped(Vector2 position)
    {
        pointer.Position = position;
        Pointers.Send(Find(position), pointer, static (IPointerClick to, PointerEvent finger) => to.OnPointerClick(finger));
    }

    SceneObject? Find(Vector2 position) => interactiveElements.FindLast(element =>
        element.IsAlive && element.IsActiveInHierarchy && element.Get<UiRect>()?.Contains(position) == true);
}
