namespace Mobbi.AirplaneAdventures;

/// <summary>Propeller of the world trip's plane, which speeds up and slows down gradually.</summary>
sealed class Propeller(WW_Airplane plane)
{
    // Maximum speed in degrees per second, and acceleration in degrees per second squared.
    const float MaxSpeed = 1500;
    const float Acceleration = 1200;

    float speed;

    /// <summary>Spins the propeller, which slows to a stop after the landing. Must be called once per frame.</summary>
    public void Turn()
    {
        float targetSpeed = plane.IsLanded ? 0 : MaxSpeed;
        speed = speed.MoveToward(targetSpeed, Acceleration * Time.Delta);
        plane.propeller.Rotate(z: speed * Time.Delta);
    }
}
