namespace Mobbi.RacingCars;

/// <summary>Interface of objects that move past the car together with the road.</summary>
public interface IPathFollower_GPRX
{
    /// <summary>Moves the object together with the road.</summary>
    /// <param name="step">Displacement of the car along the road. The object moves by the same distance in the opposite direction.</param>
    void UpdateRoad(Vector3 step);
}
