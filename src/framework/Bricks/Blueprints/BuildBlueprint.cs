namespace Mobbi;

/// <summary>
/// A model that grows, flies apart and is rebuilt by the child on the base of the <see cref="BrickBuilding"/>. Its bricks hang on it until
/// they fly; from then on it marks the spots where they belong, and goes where the child begins to build.
/// </summary>
public partial class BuildBlueprint : Component, ITimeOutHandler
{
    /// <summary>Bricks stand in one row if their heights differ by no more.</summary>
    const float SameHeightCheckRange = .1f;

    /// <summary>How far within the picture loose bricks have to stay.</summary>
    const float ScreenBoundsAllowance = .5f;

    const float GrowDuration = .8f, LongestWait = 1.5f, ShortestWait = .35f;

    static readonly Wait delayBetweenBlocks = Wait.Seconds(.175f);

    /// <summary>The index of its place among the spawn positions.</summary>
    public int SpawnPosition;

    public Transform[] spawnPositions = [];

    /// <summary>Its bricks; once it has been initialised, from the lowest row up and from left to right.</summary>
    public FreeBuildKiroBrick[] buildComponenets = [];

    /// <summary>For play sets.</summary>
    public KiroBrick? newBase;

    /// <summary>How bricks hop, and how the model grows; over a time from 0 to 1.</summary>
    public KeyCurve bounceCurve = BrickCurves.Arch, scaleupAnimation = BrickCurves.Grow;

    /// <summary>The finished model, for the play set's panel.</summary>
    public Picture? referenceImage;

    /// <summary>Seconds without play before a hint.</summary>
    public float timeOutPeriod = 8;

    /// <summary>For play sets.</summary>
    public Vector3 raycastPoint = new(0, .15f, 0);

    protected IFreeBuildController? controller;

    /// <summary>Its bricks have been told to fly.</summary>
    protected bool isExploded;

    TimeOutManager timeOutManager = new();
    float blueprintPositionOffset, explodeDelayTimer;
    bool isExplodeInterupted;

    /// <summary>The spots, in the order of the bricks.</summary>
    public List<PositionMarker> BrickPositions { get; } = [];

    /// <summary>All bricks have set out.</summary>
    public bool FullyExploded { get; set; }

    /// <summary>For play sets.</summary>
    public int FilledMarkers { get; set; }

    /// <inheritdoc cref="FilledMarkers"/>
    public int WobbleCoroutine { get; set; }

    /// <summary>The brick that flies to its spot or hops because it was tapped.</summary>
    public FreeBuildKiroBrick? TappedBlock { get; set; }

    public bool IsBuildComplete { get; set; }

    public FreeBuildKiroBrick[] BuildComponenets => buildComponenets;

    public KiroBrick? NewBase => newBase;

    public KeyCurve BounceCurve => bounceCurve;

    public Picture? ReferenceImage => referenceImage;

    public Vector3 RaycastPoint => raycastPoint;

    /// <summary>Between them loose bricks stay.</summary>
    public Vector3 ScreenLeftBounds { get; protected set; }

    /// <inheritdoc cref="ScreenLeftBounds"/>
    public Vector3 ScreenRightBounds { get; protected set; }

    protected static BrickBuilding Building => BrickBuilding.Instance!;

    /// <summary>Brings the model into play.</summary>
    public virtual void Initialize(IFreeBuildController controller)
    {
        this.controller = controller;
        RegisterTimeOutHandler(this);
        buildComponenets = ArrangeCorrectBuildComponentOrder(buildComponenets);
        FullyExploded = isExploded = isExplodeInterupted = false;
        IsTapPlayer = true;
        Appear(controller);
    }

    /// <summary>Marks where each brick stands.</summary>
    public void InitializeBlocks()
    {
        if (buildComponenets is [var first, ..]) blueprintPositionOffset = Transform.Position.X - first.Transform.Position.X;
        foreach (var brick in buildComponenets)
        {
            brick.FindSimilarBlocks();
            brick.OnPointerUp(null);
            var marker = new SceneObject($"{brick.Name}_Marker").With<PositionMarker>(marker => marker.AcceptableBrick = brick);
            marker.Transform.SetPose(brick.Transform.Position, brick.Transform.Rotation);
            marker.Transform.Parent = Transform;
            BrickPositions.Add(marker);
        }
        SetEdgeBounds();
    }

    /// <summary>Lets all bricks fly out, after a moment to look at the model.</summary>
    public virtual void ExplodeBlocks() => Run(ExplodeBlocksCoroutine());

    /// <summary>The moment has been long enough for a tap to end it.</summary>
    public bool CanEarlyExplode() => !isExplodeInterupted && explodeDelayTimer > ShortestWait;

    public void SetEarlyExplode(bool value) => isExplodeInterupted = value;

    public virtual void SetEdgeBounds()
    {
        if (Camera.Main is not { } eye) return;
        // Nearer to the viewer the picture is narrower, and a brick behind its edge could never be played with.
        var place = Building.Transform.Position;
        place.Z = MathF.Min(place.Z, Building.LooseDepth);
        ScreenLeftBounds = GeometryClasses.ScreenLeftPosition(place, eye).Add(x: ScreenBoundsAllowance);
        ScreenRightBounds = GeometryClasses.ScreenRightPosition(place, eye).Add(x: -ScreenBoundsAllowance);
    }

    public virtual void CheckRemoveOldBuild() => RemoveOldBuild();

    /// <summary>Takes all bricks back, as they stand now.</summary>
    public virtual void RemoveOldBuild()
    {
        Building.AnchoredKiroBricks.Clear();
        foreach (var brick in buildComponenets)
            if (brick.IsAlive()) brick.Transform.Parent = Transform;
    }

    /// <summary>Forgets all that was built, so that it can be initialised anew.</summary>
    public void BuildReset()
    {
        IsBuildComplete = false;
        ForgetBase();
        CorrectBricks.Clear();
        foreach (var marker in BrickPositions) marker.Object.Destroy();
        foreach (var brick in buildComponenets)
        {
            (brick.IsClicked, brick.IsLocked, brick.LockedPosition) = (false, false, null);
            brick.Interactable = true;
        }
        BrickPositions.Clear();
    }

    protected override void OnCreated()
    {
        timeOutManager = new(timeOutPeriod);
        Screen.Resized += HandleResize;
    }

    protected override void OnStarted() => firstRowHeightRange += Building.Transform.Position.Y;

    protected override void OnDestroyed()
    {
        timeOutManager.Clear();
        Screen.Resized -= HandleResize;
    }

    // Loose bricks that a narrower picture cuts off then fall back into it.
    void HandleResize()
    {
        if (BrickPositions.Count > 0 && BrickBuilding.Instance.IsAlive()) SetEdgeBounds();
    }

    /// <summary>The last step of <see cref="Initialize"/>: it takes its place, readies its bricks and grows. Then its spots are marked.</summary>
    protected virtual void Appear(IFreeBuildController controller)
    {
        Transform.Position = spawnPositions[SpawnPosition].Position;
        foreach (var brick in buildComponenets) brick.InitializeBrick(controller, false);
        SetEdgeBounds();
        Run(Grow());
    }

    protected virtual IEnumerator<Wait> ExplodeBlocksCoroutine()
    {
        if (isExploded) yield break;
        (explodeDelayTimer, isExploded) = (0, true);
        // Before it has grown, nobody knows where its spots are.
        while (explodeDelayTimer <= LongestWait && !isExplodeInterupted || BrickPositions.Count < buildComponenets.Length)
        {
            explodeDelayTimer += Time.Delta;
            yield return Wait.Frame;
        }
        // From the top, or they would fly through each other.
        for (int i = buildComponenets.Length - 1; i >= 0; i--)
        {
            buildComponenets[i].ExplodeBlock();
            yield return delayBetweenBlocks;
        }
        FullyExploded = true;
        ResetTimeout();
    }

    IEnumerator<Wait> Grow()
    {
        for (float time = 0; time < GrowDuration; time += Time.Delta)
        {
            Transform.LocalScale = new(time / GrowDuration * scaleupAnimation.At(time / GrowDuration));
            yield return Wait.Frame;
        }
        Transform.LocalScale = Vector3.One;
        InitializeBlocks();
    }

    /// <summary>From the lowest row up and from left to right: each is put in where it belongs among those before it.</summary>
    protected static FreeBuildKiroBrick[] ArrangeCorrectBuildComponentOrder(FreeBuildKiroBrick[] bricks)
    {
        var ordered = new List<FreeBuildKiroBrick>(bricks.Length);
        foreach (var brick in bricks)
        {
            var place = brick.Transform.Position;
            int at = ordered.FindIndex(other => other.Transform.Position.Y >= place.Y - SameHeightCheckRange);
            int left = ordered.FindLastIndex(other => MathF.Abs(other.Transform.Position.Y - place.Y) <= SameHeightCheckRange
                && other.Transform.Position.X < place.X);
            ordered.Insert(left >= 0 ? left + 1 : at >= 0 ? at : ordered.Count, brick);
        }
        return [.. ordered];
    }
}
