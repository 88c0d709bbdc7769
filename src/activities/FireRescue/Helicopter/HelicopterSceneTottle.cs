namespace Mobbi.FireRescue;

/// <summary>
/// Figure at a helicopter mission site. When sprayed repeatedly, it laughs, then panics, then runs around, and starts over.
/// </summary>
public class HelicopterSceneTottle : MobbiTottle, IHitByWaterHandler
{
    // Values of hitCounter: the figure's next reaction to water.
    protected const int LaughNext = 0;
    protected const int PanicNext = 1;
    protected const int RunNext = 2;

    static readonly int isWaiting = Animator.Hash("IsWaiting");

    /// <summary>Distance between a figure and the scenery behind it, in units.</summary>
    const float ObstacleDistance = .4f;

    /// <summary>Duration of the figure's laughing expression, in seconds.</summary>
    public float laughExpressionDuration = 1.5f;

    /// <summary>Z position of the figure's drag plane.</summary>
    public float dragOffset;

    /// <summary>The figure's mission site. The figure can only be dragged near it.</summary>
    public Transform localMission = null!;

    /// <summary>Large scenery of the mission site, such as hay rolls. A figure that is dropped there lands in front of it.</summary>
    public IReadOnlyList<Renderer> obstacles = [];

    /// <summary>Marks the figure's initial position, and moves with the mission site.</summary>
    protected Transform startTransform = null!;

    /// <summary>The figure's next reaction to water: <see cref="LaughNext"/>, <see cref="PanicNext"/> or <see cref="RunNext"/>.</summary>
    protected int hitCounter;

    HelicopterMission mission = null!;
    bool isFirstTime = true;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    bool IsWithinBounds => this.Require<SteeredAiAgent>().Bounds!.Contains(Transform.Position);

    /// <summary>Makes the figure wander around. A figure outside its walkable area jumps back first.</summary>
    public override bool Wander(float duration = 5, bool doRun = false, Action? doOnComplete = null, Action? doAlways = null)
    {
        if (IsWithinBounds) return StartWandering();
        return JumpToStart(() => WhenIdle(() => StartWandering()));

        bool StartWandering() => base.Wander(duration, doRun, doOnComplete, doAlways);
    }

    public override bool JumpTo(Transform target,
        float duration, KeyframeCurve curve, float curveMultiplier = 1, Action? doOnComplete = null, Action? doAlways = null) =>
        TrySetState(new SiteJumpingState(localMission, target, duration, curve, curveMultiplier, doOnComplete, doAlways));

    /// <summary>Moves a released figure out of the obstacles, where it would get stuck.</summary>
    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        if (IsDragging) return (position, rotation);
        foreach (var obstacle in obstacles)
        {
            var bounds = obstacle.Bounds;
            bool isAtObstacle = position.X > bounds.Min.X && position.X < bounds.Max.X;
            if (isAtObstacle) position.Z = MathF.Min(position.Z, bounds.Min.Z - ObstacleDistance);
        }
        return (position, rotation);
    }

    public virtual void HandleHitByWater()
    {
        switch (hitCounter)
        {
            case LaughNext: LaughAtWater(); break;
            case PanicNext: PanicAtWater(); break;
            case RunNext: RunFromWater(); break;
        }
    }

    /// <summary>
    /// Makes the figure panic about being sprayed, after it has laughed the first time. Has no effect while the figure is busy.
    /// </summary>
    protected virtual void PanicAtWater()
    {
        if (Freak()) hitCounter = RunNext;
    }

    /// <summary>Makes the figure run around when it is sprayed again after panicking. Has no effect while the figure is busy.</summary>
    protected virtual void RunFromWater()
    {
        if (RunAbout()) PushExpression(HumanExpression.Surprised, duration: 2, overwritePreviousExpressions: true);
    }

    /// <summary>Makes the figure greet the player the first time it comes into view.</summary>
    protected virtual void GreetAtFirstSight() => WaveAtCamera();

    protected virtual void HandleVisibilityChange(MobbiTottle figure, bool isVisible)
    {
        if (!isVisible || !isFirstTime) return;
        isFirstTime = false;
        GreetAtFirstSight();
    }

    // Makes the figure laugh when water hits it for the first time. Has no effect while the figure is busy.
    void LaughAtWater()
    {
        if (!Laugh()) return;
        PushExpression(HumanExpression.Laughing2, laughExpressionDuration, overwritePreviousExpressions: true);
        hitCounter = PanicNext;
    }

    // Makes the figure jump back to its initial position. Has no effect unless the figure is idle, because continuous water would restart
    // the jump in every frame.
    protected bool JumpToStart(Action? doOnComplete = null) =>
        IsIdle && JumpTo(startTransform, duration: .6f, Utils.JumpCurve, curveMultiplier: 2, doOnComplete);

    protected override void OnStarted()
    {
        base.OnStarted();
        mission = localMission.Require<HelicopterMission>();
        startTransform = new SceneObject($"{Name} start position", Transform.Parent).Transform;
        startTransform.SetPose(Transform.Position, Transform.Rotation);
        OnVisibilityChanged += HandleVisibilityChange;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        animator.SetBool(isWaiting, !mission.IsComplete);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnVisibilityChanged -= HandleVisibilityChange;
    }

    protected override void HandleDragUpdate(PointerEvent pointer)
    {
        base.HandleDragUpdate(pointer);
        this.KeepNear(localMission, isOffScreen: !Game.InCameraRange(Transform));
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragOffset));

    bool RunAbout() => Wander(duration: 5, doRun: true, () =>
    {
        hitCounter = LaughNext;
        WhenIdle(FaceCamera);
    });

    void FaceCamera() => TurnTo(Camera.GetCameraOf(this).Transform);
}
