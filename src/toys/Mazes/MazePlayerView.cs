using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Holds the picture of the player's piece: where that jumps from cell to cell it drives, faces its way and rumbles.</summary>
sealed class MazePlayerView : Component
{
    const float SmoothTime = .06f;

    /// <summary>
    /// In units of the board. A longer jump is a new beginning, and no drive; a shorter one only puts it into its cell.⧉2
    /// </summary>
    const float MaxDriveDistance = 400;
    const float MinDriveDistance = 80;

    /// <summary>It does not turn for less than so many units a second.</summary>
    const float MinSpeed = 100;

    MobbiDraggableMazePiece piece = null!;
    Vector3 restPosition;
    Vector3 place;
    Vector3 speed;
    float facing = 1;

    /// <summary>Which way it drives, in units of the board a second.</summary>
    public Vector3 Drive { get; private set; }

    protected override void OnCreated()
    {
        piece = Transform.Parent!.Require<MobbiDraggableMazePiece>();
        restPosition = Transform.LocalPosition;
    }

    protected override void OnEnabled() => facing = 1;

    protected override void OnLateUpdate()
    {
        var target = Transform.Parent!.LocalPosition;
        if (Vector3.Distance(place, target) > MaxDriveDistance) place = target;
        place = Smooth.Damp(place, target, ref speed, SmoothTime);
        bool isDriving = piece.IsMovingProgrammatically || Vector3.Distance(place, target) > MinDriveDistance;
        Drive = isDriving && speed.Length() > MinSpeed ? speed : default;
        if (MathF.Abs(Drive.X) > MinSpeed) facing = MathF.Sign(Drive.X);
        float rumble = MathF.Sin((float)Time.Now * 30) * (speed.Length() > 50 ? 4 : 1);
        Transform.LocalPosition = restPosition + place - target + new Vector3(0, rumble, 0);
        Transform.LocalScale = new(Transform.LocalScale.X.MoveToward(facing, 14 * Time.Delta), 1, 1);
        Transform.LocalAngles = new(0, 0, facing * Math.Clamp(speed.Y / 20, -25, 25));
    }
}
