namespace Mobbi.SpaceExplorers;

/// <summary>Facing direction of a walking astronaut's body. It turns smoothly, and spins during the highest jumps.</summary>
sealed class BodyTurn(WalkingAstronaut astronaut)
{
    /// <summary>Yaw at which the astronaut faces the camera, in degrees.</summary>
    public const float CameraYaw = 180;

    /// <summary>Exponential smoothing rate of the turn, per second. Higher values turn the astronaut faster.</summary>
    const float TurnSpeed = 9;

    Coroutine? spinning;
    float yaw = CameraYaw;
    float targetYaw = CameraYaw;

    /// <summary>Turns the astronaut smoothly towards the camera.</summary>
    public void FaceCamera() => targetYaw = CameraYaw;

    /// <summary>Turns the astronaut towards the camera at once, without smoothing.</summary>
    public void SnapToCamera()
    {
        yaw = CameraYaw;
        targetYaw = CameraYaw;
    }

    /// <summary>Turns the astronaut smoothly to the left or right.</summary>
    /// <param name="side">Side to face: 1 for right, -1 for left.</param>
    /// <param name="angleFromCamera">Angle away from the camera direction, in degrees.</param>
    public void FaceSide(float side, float angleFromCamera = 75) =>
        targetYaw = side > 0 ? CameraYaw - angleFromCamera : CameraYaw + angleFromCamera;

    /// <summary>Spins the astronaut once around the vertical axis.</summary>
    /// <param name="startYaw">Yaw at the start and end of the spin, in degrees, or null for the yaw that the astronaut is turning
    /// towards.</param>
    public void Spin(float seconds, float? startYaw = null) => astronaut.Over(ref spinning, seconds,
        progress => astronaut.meshGroup.LocalEulerAngles = new(0, (startYaw ?? targetYaw) + 360 * progress, 0));

    /// <summary>Stops the current spin early.</summary>
    public void StopSpinning() => spinning?.Stop();

    /// <summary>Turns the body towards its target yaw. Called every frame.</summary>
    public void Update()
    {
        yaw = Blend.LerpAngle(yaw, targetYaw, TurnSpeed * Time.Delta);
        if (spinning is not { IsRunning: true }) astronaut.meshGroup.LocalEulerAngles = new(0, yaw, 0);
    }
}
