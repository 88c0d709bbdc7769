namespace Mobbi.OnTheRoad;

/// <summary>A lane of the road. A tap tells where the car is wanted; fingers that come down beside the car mean the car.</summary>
public sealed class RoadLane : Component, IPointerClick, IBackdrop
{
    public event Action<PointerEvent>? OnTap;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) OnTap?.Invoke(pointer);
    }
}
