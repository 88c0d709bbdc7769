namespace Mobbi;

/// <summary>Spins the wheels of a vehicle to match the distance that it moves, forwards or backwards.</summary>
/// <example section="Vehicles and rides" seen="SchoolDays/Bus"/>
public class SpinningWheels : Component
{
    // Squared movement per frame below which the wheels do not rotate.
    const float MinSquaredMovement = 1e-10f;

    /// <summary>Vehicle whose movement spins the wheels. Defaults to this object.</summary>
    public Transform relativeTransform = null!;

    public Transform[] wheelTransforms = [];

    public float wheelRadius = .4585274f;

    public Vector3 wheelAxisLocalOrientation = Vector3.UnitX;
    public Vector3 vehicleForwardOrientation = Vector3.UnitZ;

    Vector3 prevPos;
    float wheelCircumference;

    protected override void OnCreated() => relativeTransform ??= Transform;

    protected override void OnStarted()
    {
        prevPos = relativeTransform.Position;
        wheelCircumference = wheelRadius * MathF.Tau;
    }

    protected override void OnLateUpdate()
    {
        var offset = relativeTransform.Position - prevPos;
        if (offset.LengthSquared() < MinSquaredMovement) return;
        prevPos += offset;
        float distance = Vector3.Dot(offset, relativeTransform.DirectionToWorld(vehicleForwardOrientation));
        float angle = distance / wheelCircumference * MathF.Tau;
        var roll = Quaternion.CreateFromAxisAngle(Vector3.Normalize(wheelAxisLocalOrientation), angle);
        foreach (var wheel in wheelTransforms) wheel.LocalRotation = Quaternion.Normalize(wheel.LocalRotation * roll);
    }

    public void SetRelativeTransform(Transform transform) => relativeTransform = transform;
}
