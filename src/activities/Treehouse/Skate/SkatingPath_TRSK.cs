using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>Path for a single ride from one wall of the half-pipe to the other.</summary>
public sealed class SkatingPath_TRSK : Component
{
    public enum PathSide { Left, Right, None }

    /// <summary>Exponential smoothing rate for rotating a skater to match the slope, per second. Higher values are faster.</summary>
    const float TurnSpeed = 18;

    /// <summary>Fraction of a ride spent blending from the end of the previous path into this one.</summary>
    const float JoinFraction = .25f;

    public WayPath wayPath = null!;

    /// <summary>Level of the path, starting at 1. Higher levels reach further up the walls of the half-pipe.</summary>
    public int level = -1;

    /// <summary>Side of the half-pipe where the path starts.</summary>
    public PathSide side = PathSide.None;

    /// <summary>Makes a skater ride along the path once. The ride's duration depends on the skater's speed at the start.</summary>
    public IEnumerator<Wait> SkateOnPath(Tottle_TRSK skater)
    {
        skater.CurrentPath = this;
        Sound.PlayIfIdle(SFX.th_skateboard_fullsequence_01, skater.Transform);
        var startOffset = skater.Transform.Position - wayPath.GetPoint(0);
        yield return skater.Over(skater.GetTimeToSkateInPath(), progress =>
        {
            float joinProgress = Math.Clamp(progress / JoinFraction, 0, 1);
            skater.Transform.Position = wayPath.GetPoint(progress) + startOffset * (1 - Easing.Quadratic.Out(joinProgress));
            // The direction is undefined at the very ends of the path.
            var direction = wayPath.GetDirection(Math.Clamp(progress, .02f, .98f));
            // At the ends of the highest paths, the ground is vertical, and the sign of its slope depends on the direction of the ride.
            var rightward = -side.GetSign() * direction;
            SetLean(skater, float.RadiansToDegrees(MathF.Atan2(rightward.Y, rightward.X)));
        });
        Sound.Stop(SFX.th_skateboard_fullsequence_01, skater.Transform);
    }

    /// <summary>Smoothly rotates a skater to match the slope and direction of the path.</summary>
    /// <param name="lean">Slope of the surface, in degrees. Positive if it rises to the right.</param>
    public void SetLean(Tottle_TRSK skater, float lean) => skater.Transform.Rotation =
        Blend.Lerp(skater.Transform.Rotation, GetRotation(lean), Time.Delta * TurnSpeed);

    Quaternion GetRotation(float lean) => side == PathSide.Left ? Angle.Euler(0, 0, lean) : Angle.Euler(0, 180, -lean);
}
