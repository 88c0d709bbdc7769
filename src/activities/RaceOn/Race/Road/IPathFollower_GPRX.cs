namespace Mobbi.RacingCars;

/// <summary>Object that moves along with the road.</summary>
public interface IPathFollower_GPRX
{
    /// <summary>Moves the object along with the road.</summary>
    /// <param name="step">Distance that the car has covered. The object moves by the same distance in the opposite direction.</param>
    void UpdateRoad(Vector3 step);
}
