namespace Mobbi.SpaceExplorers;

/// <summary>Makes the rover's satellite dish spin when tapped. A second tap within half a second counts as a tap on the rover.</summary>
public sealed class SatelliteSpinning : Component, IPointerClick
{
    const float DoubleTapTime = .5f;

    public PlanetRover rover = null!;

    double nextSpinTime;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (Time.Now < nextSpinTime)
        {
            rover.draggableItem.OnPointerClick(pointer);
            return;
        }
        nextSpinTime = Time.Now + DoubleTapTime;
        rover.SpinSatellite();
    }
}
