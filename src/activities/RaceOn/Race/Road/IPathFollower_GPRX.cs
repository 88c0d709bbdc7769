namespace Mobbi.RacingCars;

/// <summary>Moves with the road.</summary>
public interface IPathFollower_GPRX
{
    /// <param name="step">How far the car has come; so much it moves back.</param>
    void UpdateRoad(Vector3 step);
}
