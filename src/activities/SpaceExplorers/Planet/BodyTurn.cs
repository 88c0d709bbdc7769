namespace Mobbi.SpaceExplorers;

/// <summary>Direction in which the body of a walking astronaut faces. It turns smoothly, and spins during the highest jumps.</summary>
sealed class BodyTurn(WalkingAstronaut astronaut)
{
    /// <summary>Yaw of the body while it faces the player, in degrees.</summary>
    public const float CameraYaw = 180;

    /// <summary>Exponential smoothing rate of the turns, per second. Higher values make the astronaut turn faster.</summary>
    const float TurnSpeed = 9;

    Coroutine? spinning;
    float yaw = CameraYaw;
    float targetYaw = CameraYaw;

    /// <summary>Makes the astronaut turn smoothly towards the camera.</summary>
    public void FaceCamera() => targetYaw = CameraYaw;

    /// <summary>Makes the astronaut face the camera immediately.</summary>
    public void SnapToCamera()
    {
        yaw = CameraYaw;
        targetYaw = CameraYaw;
    }

    /// <summary>Makes the astronaut turn smoothly to the left or the right.</summary>
    /// <param name="side">1 for right, -1 for left.</param>
    /// <param name="angleFromCamera">Angle between the new direction and the direction to the camera, in degrees.</param>
    public void FaceSide(float side, float angleFromCamera = 75) =>
        targetYaw = side > 0 ? CameraYaw - angleFromCamera : CameraYaw + angleFromCamera;

    /// <summary>Makes the astronaut spin once around the vertical axis.</summary>
    /// <param name="startYaw">Yaw at which the spin starts and ends, in degrees, or null for the direction that the body faces.</param>
    public void Spin(float seconds, float? startYaw = null) => astronaut.Over(ref spinning, seconds,
        progress => astronaut.meshGroup.LocalEulerAngles = new(0, (startYaw ?? targetYaw) + 360 * progress, 0));

    /// <summary>Ends a spin early.</summary>
    public void StopSpinning() => spinning?.Stop();

    /// <summary>Turns the body towards its target direction. Called once per frame.</summary>
    public void Update()
    {
        yaw = Blend.LerpAngle(yaw, targetYaw, TurnSpeed * Time.Delta);
        if (spinning is not { IsRunning: true }) astronaut.meshGroup.LocalEulerAngles = new(0, yaw, 0);
    }
}
