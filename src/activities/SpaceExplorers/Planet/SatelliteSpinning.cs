namespace Mobbi.SpaceExplorers;

/// <summary>The dish of the rover: it whirls when it is tapped. A second tap at once means the rover.</summary>
public sealed class SatelliteSpinning : Component, IPointerClick
{
    const float Pause = .5f;

    public PlanetRover rover = null!;

    double nextSpinTime;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (Time.Now < nextSpinTime)
        {
            rover.draggableItem.OnPointerClick(pointer);
            return;
        }
        nextSpinTime = Time.Now + Pause;
        rover.SpinSatellite();
    }
}
