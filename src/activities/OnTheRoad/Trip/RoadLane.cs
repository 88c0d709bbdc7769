namespace Mobbi.OnTheRoad;

/// <summary>
/// Lane of the road. Taps on it steer the car. A touch close to the car is ignored, because it counts as a touch on the car.
/// </summary>
public sealed class RoadLane : Component, IPointerClick, IBackdrop
{
    /// <summary>Raised when the player taps the lane.</summary>
    public event Action<PointerEvent>? OnTap;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) OnTap?.Invoke(pointer);
    }
}
