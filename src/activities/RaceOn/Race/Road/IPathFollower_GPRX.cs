namespace Mobbi.RacingCars;

/// <summary>Object that scrolls past the car together with the road.</summary>
public interface IPathFollower_GPRX
{
    /// <summary>Scrolls the object together with the road.</summary>
    /// <param name="step">Displacement of the car along the road. The object moves the same distance in the opposite direction.</param>
    void UpdateRoad(Vector3 step);
}
