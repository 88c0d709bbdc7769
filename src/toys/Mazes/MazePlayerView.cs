using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Shows the image of the player's vehicle in a maze. The vehicle's maze piece jumps from cell to cell, while the image follows smoothly,
/// turns into the direction of travel and vibrates.
/// </summary>
sealed class MazePlayerView : Component
{
    /// <summary>Distance of the piece, in board units, beyond which the image jumps to it instead of following smoothly.</summary>
    const float MaxFollowDistance = 400;

    /// <summary>
    /// Distance that the vehicle's maze piece must move for the vehicle to drive, in board units. Shorter moves only align the piece with
    /// its cell.
    /// </summary>
    const float MinDriveDistance = 80;

    /// <summary>Minimum speed at which the vehicle's image turns to face the direction of travel, in board units per second.</summary>
    const float MinDriveSpeed = 100;

    MobbiDraggableMazePiece piece = null!;
    Vector3 restPosition;
    Vector3 position;
    Vector3 velocity;

    // 1 if the vehicle faces right, -1 if it faces left.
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
        var piecePosition = Transform.Parent!.LocalPosition;
        Follow(piecePosition);
        if (MathF.Abs(DriveVelocity.X) > MinDriveSpeed) facing = MathF.Sign(DriveVelocity.X);
        Transform.LocalPosition = restPosition + (position - piecePosition) + new Vector3(0, GetVibration(), 0);
        Transform.LocalScale = new(GetTurningScale(), 1, 1);
        Transform.LocalEulerAngles = new(0, 0, facing * GetTilt());
    }

    void Follow(Vector3 piecePosition)
    {
        const float SmoothTime = .06f;
        if (Vector3.Distance(position, piecePosition) > MaxFollowDistance) position = piecePosition;
        position = Smooth.Damp(position, piecePosition, ref velocity, SmoothTime);
        bool isDriving = piece.IsMovingProgrammatically || Vector3.Distance(position, piecePosition) > MinDriveDistance;
        DriveVelocity = isDriving && velocity.Length() > MinDriveSpeed ? velocity : default;
    }

    /// <summary>Returns the current height of the vibration, which is stronger while the vehicle moves.</summary>
    float GetVibration()
    {
        const float Frequency = 30, MinMovingSpeed = 50;
        float amplitude = velocity.Length() > MinMovingSpeed ? 4 : 1;
        return MathF.Sin((float)Time.Now * Frequency) * amplitude;
    }

    /// <summary>Returns the horizontal scale, which changes gradually between 1 and -1 while the vehicle turns round.</summary>
    float GetTurningScale()
    {
        const float ChangePerSecond = 14;
        return Transform.LocalScale.X.MoveToward(facing, ChangePerSecond * Time.Delta);
    }

    /// <summary>Returns the angle in degrees by which the vehicle tilts on its way up or down.</summary>
    float GetTilt()
    {
        const float MaxTilt = 25, SpeedPerDegree = 20;
        return Math.Clamp(velocity.Y / SpeedPerDegree, -MaxTilt, MaxTilt);
    }
}
