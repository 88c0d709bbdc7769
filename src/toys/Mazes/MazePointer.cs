using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Arrow that hops towards the next tile of the maze as a hint. It starts at the edge of the vehicle, which covers half of the next tile.
/// </summary>
public sealed class MazePointer : Component
{
    const float Duration = 1.6f;

    UiImage arrow = null!;

    public void ShowDirection(MobbiMazePiece from, MobbiMazePiece to)
    {
        StopCoroutines();
        Transform.MoveToFront();
        var direction = Vector3.Normalize(to.Position - from.Position);
        float cellSize = from.Require<UiRect>().Size.X;
        var centre = from.Position + new Vector3(cellSize / 2, cellSize / 2, 0);
        Transform.LocalEulerAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X)));
        Over(Duration, progress =>
        {
            float hop = MathF.Abs(MathF.Sin(3 * MathF.PI * progress));
            Transform.LocalPosition = centre + direction * cellSize * (1.45f + .3f * hop);
            arrow.Alpha = MathF.Min(1, 6 * MathF.Min(progress, 1 - progress));
        });
    }

    protected override void OnCreated() => arrow = this.Require<UiImage>();

    // Hides the hint arrow, whose last animation may have been interrupted.
    protected override void OnEnabled() => arrow.Alpha = 0;
}
