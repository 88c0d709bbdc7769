using Mobbi;
using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>An arrow of light that hops beside the vehicle, towards the next tile: that one lies half under the vehicle.</summary>
public sealed class MazePointer : Component
{
    const float Duration = 1.6f;

    UiImage arrow = null!;

    public void Point(MobbiMazePiece from, MobbiMazePiece to)
    {
        StopCoroutines();
        Transform.MoveToFront();
        var direction = Vector3.Normalize(to.Position - from.Position);
        var cell = from.Require<UiRect>().Size.X;
        var position = from.Position + new Vector3(cell / 2, cell / 2, 0);
        Transform.LocalAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X)));
        Over(Duration, progress =>
        {
            Transform.LocalPosition = position + direction * cell * (1.45f + .3f * MathF.Abs(MathF.Sin(3 * MathF.PI * progress)));
            arrow.Alpha = MathF.Min(1, 6 * MathF.Min(progress, 1 - progress));
        });
    }

    protected override void OnCreated() => arrow = this.Require<UiImage>();

    // One that is interrupted does not stay.
    protected override void OnEnabled() => arrow.Alpha = 0;
}
