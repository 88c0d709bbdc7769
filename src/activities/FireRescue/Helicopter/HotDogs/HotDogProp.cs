using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.FireRescue;

/// <summary>A hot dog. It is burnt until the stand has been put out; one that is left lying about is gone after a while.</summary>
public sealed class HotDogProp : BaseProp, IClipEventListener
{
    /// <summary>The mark at the end of its last movement.</summary>
    public const string Gone = nameof(OnAnimationComplete);

    static readonly int dissapear = Animator.Hash("dissapear");

    /// <summary>The smoke of a burnt one.</summary>
    public SceneObject particles = null!;

    /// <summary>Takes on soot.</summary>
    public Renderer look = null!;

    /// <summary>Seconds on the ground.</summary>
    public float secondsToWaitUntilDestroy = 8;

    Animator amc = null!;
    HelicopterHotDogController? missionTarget;
    Coroutine? waiting;
    bool isHold;
    bool isOnStand = true;
    bool isStarted;

    public bool IsBurnt { get; private set; }

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        isHold = true;
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        isHold = false;
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == Gone) OnAnimationComplete();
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
        if (IsDragging || isHold || isOnStand || isStarted) return;
        isStarted = true;
        After(ref waiting, secondsToWaitUntilDestroy, PlayAnim);
    }

    // What it was waiting for has ended with its site.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        isStarted = false;
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        base.HandleDragBegin(pointer);
        waiting?.Stop();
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
        // Nothing else lets it fall.
        if (!IsAttached) Transform.JumpTo(Transform.Position with { Y = groundLevel }, .1f, .25f).While(() => !IsDragging && !IsAttached);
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
        if (isOnStand) ShowBurnt(false);
    }

    void ShowBurnt(bool isBurnt)
    {
        IsBurnt = isBurnt;
        particles.IsActive = isBurnt;
        look.Properties.Set(Surface.DirtAmount, isBurnt ? .85f : 0);
    }

    void PlayAnim() => amc.SetTrigger(dissapear);

    void OnAnimationComplete() => Object.Destroy();
}
