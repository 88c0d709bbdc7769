using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Hint arrow that hops towards the next tile of the maze. It starts at the edge of the vehicle, which covers half of that tile.
/// </summary>
public sealed class MazePointer : Component
{
    const float Duration = 1.6f;
    const int HopCount = 3;

    /// <summary>Distance between the centres of the vehicle and the arrow at rest, in cells.</summary>
    const float RestDistance = 1.45f;

    /// <summary>Distance that the arrow hops away from the vehicle, in cells.</summary>
    const float HopDistance = .3f;

    /// <summary>Speed of the arrow's fade-in and fade-out, as the change in opacity per <see cref="Duration"/>.</summary>
    const float FadeSpeed = 6;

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
            float hop = MathF.Abs(MathF.Sin(HopCount * MathF.PI * progress));
            Transform.LocalPosition = centre + direction * cellSize * (RestDistance + HopDistance * hop);
            arrow.Alpha = MathF.Min(1, FadeSpeed * MathF.Min(progress, 1 - progress));
        });
    }

    protected override void OnCreated() => arrow = this.Require<UiImage>();

    // Hides the hint arrow, whose last animation may have been interrupted.
    protected override void OnEnabled() => arrow.Alpha = 0;
}
