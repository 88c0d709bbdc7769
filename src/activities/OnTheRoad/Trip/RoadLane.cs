namespace Mobbi.OnTheRoad;

/// <summary>
/// Component for a lane of the road. A tap on the lane steers the car there. Taps close to the car are ignored, because they count as taps
/// on the car.
/// </summary>
public sealed class RoadLane : Component, IPointerClick, IBackdrop
{
    /// <summary>Raised when the player taps the lane. Called with the pointer.</summary>
    public event Action<PointerEvent>? OnTap;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) OnTap?.Invoke(pointer);
    }
}
