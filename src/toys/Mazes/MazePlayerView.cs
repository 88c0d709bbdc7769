using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Visual of the player's vehicle in a maze. The maze piece jumps from cell to cell, while its image follows smoothly, turns to face the
/// direction of travel and vibrates.
/// </summary>
sealed class MazePlayerView : Component
{
    /// <summary>
    /// Maximum distance at which the image follows its maze piece smoothly, in board units. Beyond it, the image snaps to the piece.
    /// </summary>
    const float MaxFollowDistance = 400;

    /// <summary>
    /// Minimum distance between the image and its maze piece for the vehicle to count as driving, in board units. Shorter movements only
    /// align the piece with its cell.
    /// </summary>
    const float MinDriveDistance = 80;

    /// <summary>Minimum speed for the image to turn in the direction of travel, in board units per second.</summary>
    const float MinDriveSpeed = 100;

    MobbiDraggableMazePiece piece = null!;
    Vector3 restPosition;
    Vector3 imagePosition;
    Vector3 velocity;

    // Direction in which the vehicle faces: 1 for right, -1 for left.
    float facing = 1;

    /// <summary>Velocity of the vehicle in board units per second, or zero when it is not driving.</summary>
    public Vector3 DriveVelocity { get; private set; }

    protected override void OnCreated()
    {
        piece = Transform.Parent!.Require<MobbiDraggableMazePiece>();
        restPosition = Transform.LocalPosition;
    }

    protected override void OnEnabled() => facing = 1;

    protected override void OnLateUpdate()
    {
        var piecePosition = Transform.Parent!.LocalPosition;
        Follow(piecePosition);
        UpdateDriveVelocity(piecePosition);
        if (MathF.Abs(DriveVelocity.X) > MinDriveSpeed) facing = MathF.Sign(DriveVelocity.X);
        Transform.LocalPosition = restPosition + (imagePosition - piecePosition) + new Vector3(0, GetVibration(), 0);
        Transform.LocalScale = new(GetTurningScale(), 1, 1);
        Transform.LocalEulerAngles = new(0, 0, facing * GetTilt());
    }

    void Follow(Vector3 piecePosition)
    {
        const float SmoothTime = .06f;
        if (Vector3.Distance(imagePosition, piecePosition) > MaxFollowDistance) imagePosition = piecePosition;
        imagePosition = Smooth.Damp(imagePosition, piecePosition, ref velocity, SmoothTime);
    }

    void UpdateDriveVelocity(Vector3 piecePosition)
    {
        bool isDriving = piece.IsMovingProgrammatically || Vector3.Distance(imagePosition, piecePosition) > MinDriveDistance;
        DriveVelocity = isDriving && velocity.Length() > MinDriveSpeed ? velocity : default;
    }

    /// <summary>
    /// Returns the vertical offset for the engine vibration, in board units. The vibration is stronger while the vehicle moves.
    /// </summary>
    float GetVibration()
    {
        const float Frequency = 30, MinMovingSpeed = 50, MovingAmplitude = 4, IdlingAmplitude = 1;
        float amplitude = velocity.Length() > MinMovingSpeed ? MovingAmplitude : IdlingAmplitude;
        return MathF.Sin((float)Time.Now * Frequency) * amplitude;
    }

    /// <summary>Returns the horizontal scale of the image, which changes gradually between 1 and -1 as the vehicle turns around.</summary>
    float GetTurningScale()
    {
        const float ChangePerSecond = 14;
        return Transform.LocalScale.X.MoveToward(facing, ChangePerSecond * Time.Delta);
    }

    /// <summary>Returns the tilt of the vehicle in degrees, based on its vertical speed.</summary>
    float GetTilt()
    {
        const float MaxTilt = 25, SpeedPerDegree = 20;
        return Math.Clamp(velocity.Y / SpeedPerDegree, -MaxTilt, MaxTilt);
    }
}
