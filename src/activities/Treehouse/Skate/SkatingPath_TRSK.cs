using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>One ride from one wall of the half-pipe up the other.</summary>
public sealed class SkatingPath_TRSK : Component
{
    public enum PathSide { Left, Right, None }

    // How fast a skater leans into the slope, and the share of a ride in which it gets there from wherever it comes.
    const float TurnSpeed = 18;
    const float JoinFraction = .25f;

    public WayPath wayPath = null!;

    /// <summary>The higher, the further up the walls.</summary>
    public int level = -1;

    /// <summary>Where it begins.</summary>
    public PathSide side = PathSide.None;

    /// <summary>From its beginning to its end, however fast that is by then.</summary>
    public IEnumerator<Wait> SkateOnPath(Tottle_TRSK skater)
    {
        skater.CurrentPath = this;
        Sound.PlayIfIdle(SFX.th_skateboard_fullsequence_01, skater.Transform);
        var away = skater.Transform.Position - wayPath.GetPoint(0);
        yield return skater.Over(skater.GetTimeToSkateInPath(), progress =>
        {
            skater.Transform.Position = wayPath.GetPoint(progress)
                + away * (1 - Easing.Quadratic.Out(Math.Clamp(progress / JoinFraction, 0, 1)));
            // At its very ends it stands still, and points nowhere.
            var direction = wayPath.GetDirection(Math.Clamp(progress, .02f, .98f));
            SetLean(skater, float.RadiansToDegrees(MathF.Atan(direction.Y / direction.X)));
        });
        Sound.Stop(SFX.th_skateboard_fullsequence_01, skater.Transform);
    }

    /// <summary>Turns softly to how it rides on this side.</summary>
    /// <param name="lean">Degrees by which the ground rises to the right.</param>
    public void SetLean(Tottle_TRSK skater, float lean) => skater.Transform.Rotation =
        Blend.Lerp(skater.Transform.Rotation, RotationAt(lean), Time.Delta * TurnSpeed);

    Quaternion RotationAt(float lean) => side == PathSide.Left ? Angle.Euler(0, 0, lean) : Angle.Euler(0, 180, -lean);
}
