namespace Toybox.Engine.Tests;

/// <summary>Test component that counts clicks, and follows the pointer when dragged.</summary>
sealed class Ball : Component, IPointerClick, IDrag
{
    public int clicks;
    public Action? clicked;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.IsDragging) return;
        clicks++;
        clicked?.Invoke();
    }

    public void OnDrag(PointerEvent pointer) => Transform.Position = Camera.Main!.FromScreen(new(pointer.Position, 10));
}
