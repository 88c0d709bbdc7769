namespace Mobbi.RecycleAndGo;

/// <summary>What the machine eats. It goes into a slot or into the worker's hands, and falls anywhere else.</summary>
public sealed class MNBrick : BaseProp, IVisibilityChangeHandler
{
    const float JumpHeight = 1;
    const float JumpTime = .4f;
    const float HopHeight = .3f;
    const float RiseTime = .2f;
    const float FallTime = .15f;
    const float WobbleTime = .25f;
    const int Hops = 3;

    public MNSceneController.SlotType type = MNSceneController.SlotType.Empty;

    /// <summary>Once no camera sees this, the brick has left the place.</summary>
    public Renderer visibilityRenderer = null!;

    /// <summary>Shown while it is sucked up.</summary>
    public ParticleSystem abductionLines = null!;

    PhysicsBody rbody = null!;
    Collider boxCollider = null!;
    Coroutine? signalling;

    public event Action<MNBrick>? OnRemovedFromScene;

    public static class AudioId
    {
        public const string BrickClick = "brick_click";
        public const string BrickUnclick = "brick_Unclick";
        public const string PromptEvent = "default_prompt";
        public const string JumpAudio = "default_jump";
    }

    /// <summary>Whether it may hop to invite the child, once it lies loose.</summary>
    public bool AllowAnimateTimeout { get; set; } = true;

    public bool CanAnimateTimeout => AllowAnimateTimeout && !IsAttached;

    /// <summary>Nothing holds it, and no finger or jump moves it.</summary>
    public bool IsLoose => rbody is { IsDynamic: true };

    static MNSceneController Game => MNSceneController.Instance;

    public void HandleVisibilityChanged(bool isVisible)
    {
        if (!isVisible) OnRemovedFromScene?.Invoke(this);
    }

    /// <summary>Jumps onto a place, which is kept for it. No finger can take it on its way.</summary>
    public void ThrowTo(AttachPoint ap, Action? onComplete = null)
    {
        // Whoever throws it has kept the place already.
        ap.CancelReservationFor(this);
        // A finger that holds it lets go.
        IsTouchable = false;
        SetRigidBodyKinematic(true);
        if (this.TryHopToAttachPoint(ap, JumpHeight, JumpTime, Land)) Game.PlayAudio(AudioId.JumpAudio);
        else Land();

        void Land()
        {
            IsTouchable = true;
            if (!IsAttached) SetRigidBodyKinematic(false);
            onComplete?.Invoke();
        }
    }

    /// <summary>Hops on the spot: take me!</summary>
    public void TimeoutSignal()
    {
        if (!AllowAnimateTimeout) return;
        ResetSignalPosition();
        signalling = Run(Signal());
    }

    /// <summary>Ends its hops where they began.</summary>
    public void ResetSignalPosition() => signalling?.Stop();

    /// <summary>Held still, it lets others through. Loose, it falls and lies in one row, where nothing hides it.</summary>
    public void SetRigidBodyKinematic(bool value)
    {
        if (!value) Transform.SetPose(Transform.Position with { Z = draggingPlane.Z }, DragRotation);
        rbody.IsDynamic = !value;
        boxCollider.IsTrigger = value;
    }

    public void ShowAbductionLines(bool value)
    {
        if (value) abductionLines.Play();
        else abductionLines.Stop();
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        Game.PlayAudio(AudioId.BrickClick);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        Game?.PlayAudio(AudioId.BrickUnclick);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        rbody = this.Require<PhysicsBody>();
        boxCollider = this.Require<Collider>();
        VisibilityChanger.AddTo(visibilityRenderer, this);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        ResetSignalPosition();
        AllowAnimateTimeout = false;
        SetRigidBodyKinematic(true);
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!IsAttached)
        {
            SetRigidBodyKinematic(false);
            AllowAnimateTimeout = true;
        }
        Game.ResetTimeout();
        base.HandleDragEnd(eventData);
    }

    IEnumerator<Wait> Signal()
    {
        float initialSignalY = Transform.Position.Y;
        Game.PlayAudio(AudioId.PromptEvent);
        rbody.IsDynamic = false;
        try
        {
            for (int hop = 0; hop < Hops && Game.IsActiveScene; hop++)
            {
                yield return Over(RiseTime, progress => Lift(initialSignalY + HopHeight * Easing.Back.Out(progress)));
                yield return Over(FallTime, progress => Lift(initialSignalY + HopHeight * (1 - progress)));
                yield return Wait.Seconds(WobbleTime - FallTime);
            }
        }
        finally
        {
            Lift(initialSignalY);
            rbody.IsDynamic = !IsDragging && !IsAttached;
        }
        Game.ResetTimeout();
    }

    void Lift(float height) => Transform.Position = Transform.Position with { Y = height };
}
