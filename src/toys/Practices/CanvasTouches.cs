using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Sets up the touch inputs of images on a canvas, and passes drags on from one image to another.</summary>
public static class CanvasTouches
{
    public static MobbiTouchInput AddTapInput(this Component component) => component.Add<MobbiTouchInput>(static input =>
    {
        input.isDraggable = false;
        input.isLongPressable = false;
    });

    /// <summary>Makes an object take over a drag that began on another object.</summary>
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
