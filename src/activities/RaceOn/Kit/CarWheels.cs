namespace Mobbi.RacingCars;

/// <summary>Spins the wheels of a car, and steers those that can be steered.</summary>
public sealed class CarWheels : Component
{
    const float SpinFactor = 1000;

    public CarWheel[] wheels = [];

    /// <summary>What carries the wheels that steer.</summary>
    public Transform[] wheelsDirection = [];

    public float speed;

    /// <summary>Degrees to the right.</summary>
    public float Direction { get; set; }

    protected override void OnLateUpdate()
    {
        if (speed == 0) return;
        foreach (var wheel in wheels) wheel.Turn(speed * SpinFactor * Time.Delta);
        foreach (var pivot in wheelsDirection) pivot.LocalAngles = new(0, Direction, 0);
    }

    /// <param name="Orientation">The axis about which it spins; the longer, the faster.</param>
    public sealed record CarWheel(Transform Wheel, Vector3 Orientation)
    {
        internal void Turn(float degrees)
        {
            var offset = degrees * Orientation;
            Wheel.Rotate(offset.X, offset.Y, offset.Z);
        }
    }
}
