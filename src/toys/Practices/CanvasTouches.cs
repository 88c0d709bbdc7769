using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Extension methods for touch input on canvas images: tap handlers, and drags that are handed over to another image.</summary>
public static class CanvasTouches
{
    public static MobbiTouchInput AddTapInput(this Component component) => component.Add<MobbiTouchInput>(static input =>
    {
        input.isDraggable = false;
        input.isLongPressable = false;
    });

    /// <summary>
    /// Hands over a drag that began on another object to this one, which then receives all further events of the pointer.
    /// </summary>
    public static void TransferDrag(this AbstractTouchable touchable, PointerEvent pointer)
    {
        var input = touchable.Require<MobbiTouchInput>();
        pointer.Dragged = touchable.Object;
        pointer.Pressed = touchable.Object;
        pointer.EnteredObject = touchable.Object;
        input.OnPointerDown(pointer);
        input.OnBeginDrag(pointer);
    }

    public static void AddTapHandler(this MobbiTouchInput input, Action<PointerEvent> action) =>
        input.OnTouchOrLenientTap += (pointer, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap) action(pointer!);
        };
}
