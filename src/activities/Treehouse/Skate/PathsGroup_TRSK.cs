using static Mobbi.Treehouse.SkatingPath_TRSK;

namespace Mobbi.Treehouse;

/// <summary>
/// A lane of the half-pipe, for one skater at a time. Its paths are the rungs of a ladder: left 1, right 1, left 2, right 2 and so on. Who
/// is fast climbs them, who is slow comes down again and rolls out.
/// </summary>
public sealed class PathsGroup_TRSK : Component
{
    const float RollOutTime = 2.4f;

    public List<SkatingPath_TRSK> leftSkatingPaths = [];
    public List<SkatingPath_TRSK> rightSkatingPaths = [];

    /// <summary>
    /// How far to the right of the middle its skater stands in the end, and not in front of or behind those of other lanes.
    /// </summary>
    public float restX;

    /// <summary>Seconds for the hop from one path to the next.</summary>
    public float timeToGoToFirstPathPosition = .5f;

    Tottle_TRSK? holder;

    public bool IsPathAvailable => !holder.IsAlive();

    /// <summary>Of its skater.</summary>
    public float Depth => Transform.Position.Z;

    public void Take(Tottle_TRSK skater) => holder = skater;

    /// <summary>Whoever has another lane by now leaves this one alone.</summary>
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

    /// <summary>Rides to and fro until the skater has no speed left.</summary>
    public IEnumerator<Wait> SkateInPath(Tottle_TRSK skater, SkatingPath_TRSK path)
    {
        while (true)
        {
            yield return Wait.For(path.SkateOnPath(skater));
            bool isFaster = skater.CurrentSpeedState == Tottle_TRSK.SpeedState.Faster;
            var next = (isFaster ? GetNextFasterPath(path) : null) ?? GetNextSlowerPath(path);
            if (next is null)
            {
                yield return Wait.For(RollOut(skater, path));
                // A tap may have pushed it.
                if (skater.CurrentSpeed <= 0) break;
                next = skater.Transform.Position.X < 0 ? GetLeftPathByLevel(1)! : GetRightPathByLevel(1)!;
            }
            yield return Wait.For(StartSkating(skater, next));
            path = next;
        }
        skater.StoppedSkating();
    }

    /// <summary>Hops over to the beginning of a path; whoever is fast turns over in the air.</summary>
    IEnumerator<Wait> StartSkating(Tottle_TRSK skater, SkatingPath_TRSK path)
    {
        float power = skater.GetHalfPipeJumpForce();
        bool isTrick = power >= 2 && skater.CanDoTrickJump;
        if (isTrick) skater.DoTrickJump();
        Vector3 from = skater.Transform.Position;
        Vector3 to = path.wayPath.GetPoint(0);
        var start = skater.Transform.Rotation;
        // It looks out of the picture in the middle of its way, not up the wall.
        var end = path.side == PathSide.Left ? Quaternion.Identity : Angle.Euler(0, 180, 0);
        yield return skater.Over(timeToGoToFirstPathPosition, progress => skater.Transform.SetPose(Curves.Throw(from, to, power, progress),
            isTrick ? start * Angle.Euler(0, 0, 400 * Easing.Quadratic.Out(progress)) : Blend.Lerp(start, end, progress)));
    }

    /// <summary>To and fro, less each time, until it stands at the bottom.</summary>
    IEnumerator<Wait> RollOut(Tottle_TRSK skater, SkatingPath_TRSK path)
    {
        float last = HalfPipe.ProgressAt(restX);
        float far = HalfPipe.ProgressAt(skater.Transform.Position.X) - last;
        yield return skater.Over(RollOutTime, progress =>
        {
            var (feet, lean) = HalfPipe.PoseAt(last + far * (1 - progress) * MathF.Cos(MathF.PI * 1.5f * progress));
            skater.Transform.Position = new(feet, Depth);
            path.SetLean(skater, lean);
        }, asLongAs: () => skater.CurrentSpeed <= 0);
    }
}
