namespace Mobbi.OnTheRoad;

/// <summary>
/// Lane of the road that steers the car to where the player taps. Taps close to the car are ignored, because they count as taps on the car.
/// </summary>
public sealed class RoadLane : Component, IPointerClick, IBackdrop
{
    /// <summary>Raised with the pointer when the player taps the lane.</summary>
    public event Action<PointerEvent>? OnTap;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) OnTap?.Invoke(pointer);
    }
}
