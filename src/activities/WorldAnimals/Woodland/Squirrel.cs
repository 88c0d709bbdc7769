namespace Mobbi.WorldAnimals;

/// <summary>Sits on a tree top. A tap sends it through branches and over stones until it reaches a tree top again.</summary>
public sealed class Squirrel : Animal
{
    /// <summary>Squares of the distances within which it is at a place, and within which somebody is in its way.⧉2</summary>
    const float ArrivalDistanceSquared = .06f;

    const float ObstacleDistanceSquared = .25f;

    /// <summary>It gives up after so many searches in vain.</summary>
    const int MaxSearches = 4;

    const float MinHeight = .5f;

    Coroutine? turningRound;
    int pathDirection = 1;
    bool isRunning;

    /// <summary>It takes them either way.</summary>
    public SquirrelPath[] paths = [];

    public BaseSnapPeg[] treeTopSnapPegs = [];

    /// <summary>Whoever bars a way by standing near it.</summary>
    public Transform[] obstacles = [];

    public SoundClip jumpClip = null!;
    public SoundClip callClip = null!;

    /// <summary>Puts it on the nearest tree top that is free.</summary>
    public void ResetSquirrel()
    {
        if (NearestTreeTop(static (peg, squirrel) => peg.AttachedItem is null || peg.AttachedItem == squirrel) is not { } top) return;
        Transform.SetPose(top.Transform.Position, top.Transform.Rotation);
        TiePegAndHole();
    }

    public void TiePegAndHole() => NearestTreeTop(static (_, _) => true)?.Attach(this);

    public bool IsTreeTopReached() => Array.Exists(treeTopSnapPegs, peg => IsAt(peg.Transform));

    public bool IsPathFree(SquirrelPath path)
    {
        var line = new Line(path.wayPoints);
        return Array.TrueForAll(obstacles, target =>
            Vector3.DistanceSquared(line.GetPoint(line.GetDistanceFromStart(target.Position)), target.Position) >= ObstacleDistanceSquared);
    }

    public void TakeNextRandomPath()
    {
        if (!isRunning) Run(RunThroughTrees());
    }

    public void TurnToCamera() => Restart(ref turningRound, HopRound());

    public void ResetZoomCamera() => CameraEffects.Instance.OrNull()?.ResetCamera();

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (isRunning) return;
        pathDirection = Chance.Happens(.5f) ? 1 : -1;
        ResetZoomCamera();
        TakeNextRandomPath();
    }

    public override void OnBeginDrag(PointerEvent eventData) => OnTap(eventData);

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
        ResetSquirrel();
    }

    BaseSnapPeg? NearestTreeTop(Func<BaseSnapPeg, Squirrel, bool> mayBe) => treeTopSnapPegs.Where(peg => mayBe(peg, this))
        .MinBy(peg => Vector3.DistanceSquared(peg.Transform.Position, Transform.Position));

    bool IsAt(Transform target) => Vector3.DistanceSquared(target.Position, Transform.Position) < ArrivalDistanceSquared;

    IEnumerator<Wait> RunThroughTrees()
    {
        turningRound?.Stop();
        isRunning = true;
        try
        {
            for (int searches = 0; ;)
            {
                var free = Array.FindAll(paths, path => IsAt(path.wayPoints[pathDirection > 0 ? 0 : ^1]) && IsPathFree(path));
                if (free.Length == 0)
                {
                    if (++searches > MaxSearches)
                    {
                        ResetSquirrel();
                        yield break;
                    }
                    pathDirection = -pathDirection;
                    yield return Wait.Frame;
                    continue;
                }
                searches = 0;
                yield return Wait.For(HopAlong(Chance.Pick(free)));
                if (IsTreeTopReached()) break;
                if (Chance.Happens(.5f)) PlayOnce(callClip);
            }
            TiePegAndHole();
        }
        finally
        {
            isRunning = false;
        }
        TurnToCamera();
    }

    IEnumerator<Wait> HopAlong(SquirrelPath path)
    {
        int count = path.wayPoints.Length;
        for (int i = 1; i < count; i++)
        {
            var point = path.wayPoints[pathDirection > 0 ? i : count - 1 - i];
            var ahead = pathDirection > 0 ? point.Rotation : Quaternion.Concatenate(point.Rotation, Angle.Euler(0, 180, 0));
            yield return Hop(point.Position, ahead);
        }
    }

    /// <param name="seconds">By default, the higher it hops, the longer it takes.</param>
    Wait Hop(Vector3 end, Quaternion to, float? seconds = null)
    {
        var start = Transform.Position;
        var from = Transform.Rotation;
        float height = MathF.Max(Vector3.Distance(start, end) / 2, MinHeight);
        animator.SetTrigger("Jump");
        PlayOnce(jumpClip);
        return Over(seconds ?? height / 2, progress =>
            Transform.SetPose(Curves.Throw(start, end, height, progress), Blend.Lerp(from, to, Tween.QuadOut(progress, 0, 1, 1))));
    }

    IEnumerator<Wait> HopRound()
    {
        var toChild = Angle.Euler(0, 180, 0);
        if (Angle.Between(Transform.Rotation, toChild) >= 20)
        {
            yield return Wait.Seconds(.35f);
            yield return Hop(Transform.Position, toChild, seconds: .5f);
        }
        PlayOnce(callClip);
    }
}
