using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Holds the picture of the player's piece: where that jumps from cell to cell it drives, faces its way and rumbles.</summary>
sealed class MazePlayerView : Component
{
    const float CatchUp = .06f;

    /// <summary>In units of the board. A longer jump is a new beginning, and no drive; a shorter one only puts it into its cell.</summary>
    const float LongestJump = 400, ShortestJump = 80;

    /// <summary>It does not turn for less than so many units a second.</summary>
    const float Least = 100;

    MobbiDraggableMazePiece piece = null!;
    Vector3 rest, place, speed;
    float facing = 1;

    /// <summary>Which way it drives, in units of the board a second.</summary>
    public Vector3 Drive { get; private set; }

    protected override void OnCreated()
    {
        piece = Transform.Parent!.Require<MobbiDraggableMazePiece>();
        rest = Transform.LocalPosition;
    }

    protected override void OnEnabled() => facing = 1;

    protected override void OnLateUpdate()
    {
        var target = Transform.Parent!.LocalPosition;
        if (Vector3.Distance(place, target) > LongestJump) place = target;
        place = Smooth.Damp(place, target, ref speed, CatchUp);
        bool isDriving = piece.IsMovingProgrammatically || Vector3.Distance(place, target) > ShortestJump;
        Drive = isDriving && speed.Length() > Least ? speed : default;
        if (MathF.Abs(Drive.X) > Least) facing = MathF.Sign(Drive.X);
        float rumble = MathF.Sin((float)Time.Now * 30) * (speed.Length() > 50 ? 4 : 1);
        Transform.LocalPosition = rest + place - target + new Vector3(0, rumble, 0);
        Transform.LocalScale = new(Transform.LocalScale.X.MoveToward(facing, 14 * Time.Delta), 1, 1);
        Transform.LocalAngles = new(0, 0, facing * Math.Clamp(speed.Y / 20, -25, 25));
    }
}
