namespace Mobbi.WorldAnimals;

/// <summary>Squirrel in a treetop. When tapped, it hops along random paths until it reaches a treetop again.</summary>
public sealed class Squirrel : Animal
{
    /// <summary>Horizontal distance within which the squirrel counts as being at a position.</summary>
    const float ArrivalDistance = .25f;

    /// <summary>Number of failed searches for a free path before the squirrel returns to a treetop.</summary>
    const int MaxSearches = 4;

    /// <summary>Minimum height of the squirrel's hops, in units.</summary>
    const float MinHeight = .5f;

    /// <summary>Paths between the treetops, which the squirrel uses in both directions.</summary>
    public SquirrelPath[] paths = [];

    public BaseSnapPeg[] treeTopSnapPegs = [];

    /// <summary>Characters that block a path of the squirrel when close to it.</summary>
    public Transform[] obstacles = [];

    public SoundClip jumpClip = null!;
    public SoundClip callClip = null!;

    readonly TreePaths treePaths;
    Coroutine? turningRound;
    bool isRunning;

    public Squirrel() => treePaths = new(this);

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
        ResetSquirrel();
    }

    /// <summary>Moves the squirrel to the nearest free treetop immediately. No effect if no treetop is free.</summary>
    public void ResetSquirrel()
    {
        var treeTop = FindNearest(treeTopSnapPegs.Where(peg => peg.AttachedItem is null || peg.AttachedItem == this));
        if (treeTop is null) return;
        Transform.SetPose(treeTop.Transform.Position, treeTop.Transform.Rotation);
        TiePegAndHole();
    }

    /// <summary>Attaches the squirrel to the peg of the nearest treetop.</summary>
    public void TiePegAndHole() => FindNearest(treeTopSnapPegs)?.Attach(this);

    BaseSnapPeg? FindNearest(IEnumerable<BaseSnapPeg> pegs) =>
        pegs.MinBy(peg => Vector3.DistanceSquared(peg.Transform.Position, Transform.Position));

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (isRunning) return;
        treePaths.ChooseRandomDirection();
        ResetZoomCamera();
        TakeNextRandomPath();
    }

    public override void OnBeginDrag(PointerEvent eventData) => OnTap(eventData);

    /// <summary>Makes the squirrel hop to a treetop along random paths. No effect if it is already on its way.</summary>
    public void TakeNextRandomPath()
    {
        if (!isRunning) RunCoroutine(RunThroughTrees());
    }

    IEnumerator<Wait> RunThroughTrees()
    {
        turningRound?.Stop();
        isRunning = true;
        try
        {
            bool hasArrived = false;
            while (!hasArrived)
            {
                yield return Wait.For(TurnUntilPathIsFree());
                var freePaths = treePaths.FindFree();
                if (freePaths.Length == 0)
                {
                    ResetSquirrel();
                    yield break;
                }
                yield return Wait.For(HopAlong(GameRandom.Pick(freePaths)));
                hasArrived = IsTreeTopReached();
                if (!hasArrived && GameRandom.Happens(.5f)) PlayOnce(callClip);
            }
            TiePegAndHole();
        }
        finally
        {
            isRunning = false;
        }
        TurnToCamera();
    }

    /// <summary>Reverses the squirrel's direction until a path is free. Gives up after several attempts.</summary>
    IEnumerator<Wait> TurnUntilPathIsFree()
    {
        for (int i = 0; i < MaxSearches && treePaths.FindFree().Length == 0; i++)
        {
            treePaths.ReverseDirection();
            yield return Wait.NextFrame;
        }
    }

    public bool IsPathFree(SquirrelPath path) => treePaths.IsFree(path);

    IEnumerator<Wait> HopAlong(SquirrelPath path)
    {
        for (int i = 1; i < path.wayPoints.Length; i++)
        {
            var (position, rotation) = treePaths.GetPose(path, i);
            yield return Hop(position, rotation);
        }
    }

    /// <summary>Makes the squirrel hop to a position and rotation.</summary>
    /// <param name="seconds">Duration of the hop, in seconds. Null to derive it from the height of the hop.</param>
    Wait Hop(Vector3 end, Quaternion endRotation, float? seconds = null)
    {
        var start = Transform.Position;
        var startRotation = Transform.Rotation;
        float height = MathF.Max(Vector3.Distance(start, end) / 2, MinHeight);
        animator.SetTrigger("Jump");
        PlayOnce(jumpClip);
        return Over(seconds ?? height / 2, progress =>
        {
            var rotation = Blend.Lerp(startRotation, endRotation, Tween.QuadOut(progress, 0, 1, 1));
            Transform.SetPose(Curves.GetThrowPosition(start, end, height, progress), rotation);
        });
    }

    public bool IsTreeTopReached() => Array.Exists(treeTopSnapPegs, peg => IsAt(peg.Transform));

    /// <summary>Whether the squirrel is at a target, or hopping in place above it.</summary>
    internal bool IsAt(Transform target) => Transform.Position.GroundDistanceTo(target.Position) < ArrivalDistance;

    public void TurnToCamera() => Restart(ref turningRound, HopTowardsCamera());

    IEnumerator<Wait> HopTowardsCamera()
    {
        var facingCamera = Angle.Euler(0, 180, 0);
        if (Angle.Between(Transform.Rotation, facingCamera) >= 20)
        {
            yield return Wait.Seconds(.35f);
            yield return Hop(Transform.Position, facingCamera, seconds: .5f);
        }
        PlayOnce(callClip);
    }

    public void ResetZoomCamera() => CameraEffects.Instance.AliveOrNull()?.ResetCamera();
}
