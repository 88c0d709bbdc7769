namespace Mobbi.RacingCars;

/// <summary>Spins the wheels of a car and steers the front wheels.</summary>
public sealed class CarWheels : Component
{
    const float SpinFactor = 1000;

    public CarWheel[] wheels = [];

    /// <summary>Steering pivots of the front wheels.</summary>
    public Transform[] wheelsDirection = [];

    public float speed;

    /// <summary>Steering angle of the front wheels, in degrees. Positive to the right.</summary>
    public float Direction { get; set; }

    protected override void OnLateUpdate()
    {
        if (speed == 0) return;
        foreach (var wheel in wheels) wheel.Turn(speed * SpinFactor * Time.Delta);
        foreach (var pivot in wheelsDirection) pivot.LocalEulerAngles = new(0, Direction, 0);
    }

    /// <summary>Wheel that spins while the car is driving.</summary>
    /// <param name="Orientation">Rotation axis of the wheel. Its length is a speed multiplier.</param>
    public sealed record CarWheel(Transform Wheel, Vector3 Orientation)
    {
        internal void Turn(float degrees)
        {
            var angles = degrees * Orientation;
            Wheel.Rotate(angles.X, angles.Y, angles.Z);
        }
    }
}
