using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Shows the image of the player's vehicle in a maze. The vehicle's maze piece jumps from cell to cell, while the image follows smoothly,
/// turns into the direction of travel and vibrates.
/// </summary>
sealed class MazePlayerView : Component
{
    const float SmoothTime = .06f;

    /// <summary>
    /// Distance in board units beyond which the image appears at the new position of the vehicle's maze piece at once, instead of
    /// following it smoothly.
    /// </summary>
    const float JumpDistance = 400;

    /// <summary>
    /// Minimum distance that the vehicle's maze piece must move for the vehicle to drive, in board units. Shorter moves only align the
    /// piece with its cell.
    /// </summary>
    const float MinDriveDistance = 80;

    /// <summary>Minimum speed at which the vehicle's image turns to face the direction of travel, in board units per second.</summary>
    const float MinDriveSpeed = 100;

    // Above this speed, the vehicle vibrates more.
    const float VibrationSpeed = 50;
    const float VibrationFrequency = 30;
    const float SlowVibrationHeight = 1;
    const float FastVibrationHeight = 4;
    const float MaxTilt = 25;

    /// <summary>Vertical speed that tilts the vehicle by one more degree, in board units per second.</summary>
    const float SpeedPerDegree = 20;
    const float TurnSpeed = 14;

    MobbiDraggableMazePiece piece = null!;
    Vector3 restPosition;
    Vector3 position;
    Vector3 velocity;
    float facing = 1;

    /// <summary>Velocity of the vehicle in board units per second, or zero while it stands.</summary>
    public Vector3 DriveVelocity { get; private set; }

    protected override void OnCreated()
    {
        piece = Transform.Parent!.Require<MobbiDraggableMazePiece>();
        restPosition = Transform.LocalPosition;
    }

    protected override void OnEnabled() => facing = 1;

    protected override void OnLateUpdate()
    {
        var target = Transform.Parent!.LocalPosition;
        if (Vector3.Distance(position, target) > JumpDistance) position = target;
        position = Smooth.Damp(position, target, ref velocity, SmoothTime);
        float speed = velocity.Length();
        bool isDriving = piece.IsMovingProgrammatically || Vector3.Distance(position, target) > MinDriveDistance;
        DriveVelocity = isDriving && speed > MinDriveSpeed ? velocity : default;
        if (MathF.Abs(DriveVelocity.X) > MinDriveSpeed) facing = MathF.Sign(DriveVelocity.X);
        Animate(offset: position - target, speed);
    }

    // Makes the vehicle vibrate, tilt on the way up or down, and turn to the left or right.
    void Animate(Vector3 offset, float speed)
    {
        float vibrationHeight = speed > VibrationSpeed ? FastVibrationHeight : SlowVibrationHeight;
        float vibration = MathF.Sin((float)Time.Now * VibrationFrequency) * vibrationHeight;
        float tilt = Math.Clamp(velocity.Y / SpeedPerDegree, -MaxTilt, MaxTilt);
        Transform.LocalPosition = restPosition + offset + new Vector3(0, vibration, 0);
        Transform.LocalScale = new(Transform.LocalScale.X.MoveToward(facing, TurnSpeed * Time.Delta), 1, 1);
        Transform.LocalEulerAngles = new(0, 0, facing * tilt);
    }
}
