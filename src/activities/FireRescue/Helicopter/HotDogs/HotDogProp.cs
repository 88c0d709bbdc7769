namespace Mobbi.FireRescue;

/// <summary>
/// Hot dog that figures can hold and eat. Burnt until the helicopter has extinguished the stand's grill. Disappears after a while on the
/// ground.
/// </summary>
public sealed class HotDogProp : BaseProp, IClipEventListener
{
    /// <summary>Name of the animation event fired when the hot dog has disappeared.</summary>
    public const string DisappearedEvent = nameof(OnAnimationComplete);

    /// <summary>Name of the animator trigger for the hot dog's disappearance.</summary>
    public const string DisappearTrigger = "dissapear";

    static readonly int disappearId = Animator.Hash(DisappearTrigger);

    /// <summary>Smoke effect of a burnt hot dog.</summary>
    public SceneObject particles = null!;

    /// <summary>The hot dog's renderer, darkened while the hot dog is burnt.</summary>
    public Renderer skin = null!;

    /// <summary>Time before a hot dog on the ground disappears, in seconds.</summary>
    public float secondsToWaitUntilDestroy = 8;

    Animator amc = null!;
    HelicopterHotDogController? missionTarget;
    Coroutine? disappearing;
    bool isOnStand = true;
    bool isStarted;

    public bool IsBurnt { get; private set; }

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == DisappearedEvent) OnAnimationComplete();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (Game.ActiveMission is { missionTargets: [HelicopterHotDogController stand, ..] })
        {
            missionTarget = stand;
            missionTarget.OnProgressComplete += CleanBurntHotdog;
        }
        amc = this.Require<Animator>();
        ShowBurnt(Game.ActiveMission is { IsComplete: false });
    }

    protected override void OnPhysicsStep()
    {
        bool isOnGround = !IsDragging && !IsAttached && !isOnStand;
        if (!isOnGround || isStarted) return;
        isStarted = true;
        After(ref disappearing, secondsToWaitUntilDestroy, PlayAnim);
    }

    // Restarts the delay before the hot dog disappears, which was cancelled when the mission site was deactivated.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        isStarted = false;
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        base.HandleDragBegin(pointer);
        disappearing?.Stop();
        isOnStand = false;
        isStarted = false;
    }

    protected override void HandleDragUpdate(PointerEvent pointer)
    {
        base.HandleDragUpdate(pointer);
        if (!IsAttached && Game.ActiveMission is { } mission) this.KeepNear(mission.Transform);
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        if (IsAttached) return;
        // Moves the hot dog to the ground with a tween, because it has no rigid body.
        Transform.JumpTo(Transform.Position with { Y = groundLevel }, height: .1f, seconds: .25f).While(() => !IsDragging && !IsAttached);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (missionTarget is null) return;
        missionTarget.RemoveHotDog(this);
        missionTarget.OnProgressComplete -= CleanBurntHotdog;
    }

    void CleanBurntHotdog()
    {
        if (isOnStand) ShowBurnt(isBurnt: false);
    }

    void ShowBurnt(bool isBurnt)
    {
        IsBurnt = isBurnt;
        particles.IsActive = isBurnt;
        skin.Properties.Set(Surface.DirtAmount, isBurnt ? .85f : 0);
    }

    void PlayAnim() => amc.SetTrigger(disappearId);

    void OnAnimationComplete() => Object.Destroy();
}
