using static Mobbi.Treehouse.SkatingPath_TRSK;

namespace Mobbi.Treehouse;

/// <summary>
/// Lane of the half-pipe, for one skater at a time. Its paths are ordered by level and alternate between the sides: left 1, right 1, left
/// 2, right 2 and so on. After each ride, a fast skater moves up to the next path, and a slow one down to the previous path, until the
/// skater rolls to a stop.
/// </summary>
public sealed class PathsGroup_TRSK : Component
{
    /// <summary>Time that a skater takes to roll to a stop at the bottom, in seconds.</summary>
    const float RollOutTime = 2.4f;

    public List<SkatingPath_TRSK> leftSkatingPaths = [];
    public List<SkatingPath_TRSK> rightSkatingPaths = [];

    /// <summary>
    /// X coordinate where the lane's skater comes to rest. Neighbouring lanes use different values, so that skaters do not hide each other.
    /// </summary>
    public float restX;

    /// <summary>Duration of a skater's hop from one path to the next, in seconds.</summary>
    public float timeToGoToFirstPathPosition = .5f;

    Tottle_TRSK? holder;

    public bool IsPathAvailable => !holder.IsAlive();

    /// <summary>Z coordinate of the lane in the half-pipe.</summary>
    public float Depth => Transform.Position.Z;

    public void Take(Tottle_TRSK skater) => holder = skater;

    /// <summary>Frees the lane for other skaters. Does nothing if the skater no longer holds it.</summary>
    public void Leave(Tottle_TRSK skater)
    {
        if (holder == skater) holder = null;
    }

    public SkatingPath_TRSK? GetLeftPathByLevel(int level) => leftSkatingPaths.Find(path => path.level == level);

    public SkatingPath_TRSK? GetRightPathByLevel(int level) => rightSkatingPaths.Find(path => path.level == level);

    public SkatingPath_TRSK? GetNextFasterPath(SkatingPath_TRSK path) =>
        path.side == PathSide.Right ? GetLeftPathByLevel(path.level + 1) : GetRightPathByLevel(path.level);

    public SkatingPath_TRSK? GetNextSlowerPath(SkatingPath_TRSK path) =>
        path.side == PathSide.Right ? GetLeftPathByLevel(path.level) : GetRightPathByLevel(path.level - 1);

    /// <summary>Makes a skater ride back and forth until all speed is lost.</summary>
    /// <param name="path">First path to ride.</param>
    public IEnumerator<Wait> SkateInPath(Tottle_TRSK skater, SkatingPath_TRSK path)
    {
        while (true)
        {
            yield return Wait.For(path.SkateOnPath(skater));
            var next = FindNextPath(skater, path);
            if (next is null)
            {
                yield return Wait.For(RollToRest(skater, path));
                // Continues if a tap has made the skater faster again.
                if (skater.CurrentSpeed <= 0) break;
                next = skater.Transform.Position.X < 0 ? GetLeftPathByLevel(1)! : GetRightPathByLevel(1)!;
            }
            yield return Wait.For(StartSkating(skater, next));
            path = next;
        }
        skater.StoppedSkating();
    }

    /// <summary>Returns the next path for a skater, or null if the skater is too slow for any path.</summary>
    /// <param name="path">Path that the skater has just finished.</param>
    SkatingPath_TRSK? FindNextPath(Tottle_TRSK skater, SkatingPath_TRSK path)
    {
        bool isFaster = skater.CurrentSpeedState == Tottle_TRSK.SpeedState.Faster;
        var fasterPath = isFaster ? GetNextFasterPath(path) : null;
        return fasterPath ?? GetNextSlowerPath(path);
    }

    /// <summary>Makes a skater roll back and forth in ever smaller swings, and come to rest at the bottom.</summary>
    IEnumerator<Wait> RollToRest(Tottle_TRSK skater, SkatingPath_TRSK path)
    {
        const float HalfSwings = 1.5f;
        float restProgress = HalfPipe.GetProgressAt(restX);
        float startOffset = HalfPipe.GetProgressAt(skater.Transform.Position.X) - restProgress;
        yield return skater.Over(RollOutTime, progress =>
        {
            float offset = startOffset * (1 - progress) * MathF.Cos(MathF.PI * HalfSwings * progress);
            var (feet, lean) = HalfPipe.GetPose(restProgress + offset);
            skater.Transform.Position = new(feet, Depth);
            path.SetLean(skater, lean);
        }, asLongAs: () => skater.CurrentSpeed <= 0);
    }

    /// <summary>Makes a skater hop to the start of a path. Fast skaters do a trick in mid-air.</summary>
    IEnumerator<Wait> StartSkating(Tottle_TRSK skater, SkatingPath_TRSK path)
    {
        const float TrickForce = 2;
        const float TrickAngle = 400;
        float jumpForce = skater.GetHalfPipeJumpForce();
        bool isTrick = jumpForce >= TrickForce && skater.CanDoTrickJump;
        if (isTrick) skater.DoTrickJump();
        var startPosition = skater.Transform.Position;
        var endPosition = path.wayPath.GetPoint(0);
        var startRotation = skater.Transform.Rotation;
        // With these rotations, the skater faces the camera and not the wall halfway through the turn.
        var endRotation = path.side == PathSide.Left ? Quaternion.Identity : Angle.Euler(0, 180, 0);
        yield return skater.Over(timeToGoToFirstPathPosition, progress =>
        {
            var position = Curves.GetThrowPosition(startPosition, endPosition, height: jumpForce, progress);
            var rotation = isTrick
                ? startRotation * Angle.Euler(0, 0, TrickAngle * Easing.Quadratic.Out(progress))
                : Blend.Lerp(startRotation, endRotation, progress);
            skater.Transform.SetPose(position, rotation);
        });
    }
}
