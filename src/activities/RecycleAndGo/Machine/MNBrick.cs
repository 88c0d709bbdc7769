namespace Mobbi.RecycleAndGo;

/// <summary>
/// Brick for the gifts that the recycling machine makes. The player can drag it into a slot of the machine or into the worker's hands.
/// Anywhere else, it falls to the floor.
/// </summary>
public sealed class MNBrick : BaseProp, IVisibilityChangeHandler
{
    const float JumpHeight = 1;
    const float JumpTime = .4f;
    const float HopHeight = .3f;
    const float RiseTime = .2f;
    const float FallTime = .15f;
    const float WobbleTime = .25f;
    const int HopCount = 3;

    /// <summary>Time after which the camera has adapted to a resized window, in seconds.</summary>
    const float CameraDelay = .5f;

    public MNSceneController.SlotType type = MNSceneController.SlotType.Empty;

    /// <summary>Renderer used to check whether the brick is still in view.</summary>
    public Renderer visibilityRenderer = null!;

    /// <summary>Particle system for the air streaks shown while the machine sucks in the brick.</summary>
    public ParticleSystem abductionLines = null!;

    PhysicsBody body = null!;
    Collider boxCollider = null!;
    Coroutine? hopping;

    public event Action<MNBrick>? OnRemovedFromScene;

    public static class AudioId
    {
        public const string BrickClick = "brick_click";
        public const string BrickUnclick = "brick_Unclick";
        public const string PromptEvent = "default_prompt";
        public const string JumpAudio = "default_jump";
    }

    /// <summary>Whether the brick may hop as a prompt for an idle player.</summary>
    public bool AllowAnimateTimeout { get; set; } = true;

    public bool CanAnimateTimeout => AllowAnimateTimeout && !IsAttached;

    /// <summary>Whether the brick is moved by physics. False while it is attached, dragged or jumping.</summary>
    public bool IsLoose => body is { IsDynamic: true };

    static MNSceneController Controller => MNSceneController.Instance;

    public void HandleVisibilityChanged(bool isVisible)
    {
        if (!isVisible) OnRemovedFromScene?.Invoke(this);
    }

    /// <summary>Throws the brick to an attach point and reserves the point for it. The player cannot take the brick in mid-air.</summary>
    public void ThrowTo(AttachPoint point, Action? onComplete = null)
    {
        // Cancels the reservation of a figure that throws the brick, because the flight makes a reservation of its own.
        point.CancelReservationFor(this);
        // This also ends a drag.
        IsTouchable = false;
        SetRigidBodyKinematic(true);
        if (this.TryHopToAttachPoint(point, JumpHeight, JumpTime, Land)) Controller.PlayAudio(AudioId.JumpAudio);
        else Land();

        void Land()
        {
            IsTouchable = true;
            if (!IsAttached) SetRigidBodyKinematic(false);
            onComplete?.Invoke();
        }
    }

    /// <summary>Makes the brick hop on the spot as a prompt for an idle player.</summary>
    public void TimeoutSignal()
    {
        if (!AllowAnimateTimeout) return;
        ResetSignalPosition();
        hopping = RunCoroutine(HopOnTheSpot());
    }

    /// <summary>Stops the hopping prompt and returns the brick to its original position.</summary>
    public void ResetSignalPosition() => hopping?.Stop();

    /// <summary>
    /// Makes the brick kinematic, so that it passes through other objects, or lets physics move it. With physics, it falls within the plane
    /// of the other loose bricks, so that no brick is hidden behind another.
    /// </summary>
    public void SetRigidBodyKinematic(bool value)
    {
        if (!value) Transform.SetPose(Transform.Position with { Z = draggingPlane.Z }, DragRotation);
        body.IsDynamic = !value;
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
        Controller.PlayAudio(AudioId.BrickClick);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        // A brick is also detached when the scene ends, and the controller may already be gone then.
        Controller.AliveOrNull()?.PlayAudio(AudioId.BrickUnclick);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        body = this.Require<PhysicsBody>();
        boxCollider = this.Require<Collider>();
        VisibilityChanger.AddTo(visibilityRenderer, this);
        Screen.Resized += HandleResized;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Screen.Resized -= HandleResized;
    }

    // The camera first has to adapt to the new window.
    void HandleResized() => After(CameraDelay, LeaveIfOffScreen);

    // A narrower window may only show a corner of the brick, which the player could hardly touch.
    void LeaveIfOffScreen()
    {
        bool isOffScreen = Camera.GetCameraOf(this).ClampToView(Transform.Position, margin: 0) != Transform.Position;
        if (IsLoose && isOffScreen) OnRemovedFromScene?.Invoke(this);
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
        Controller.ResetTimeout();
        base.HandleDragEnd(eventData);
    }

    IEnumerator<Wait> HopOnTheSpot()
    {
        float initialSignalY = Transform.Position.Y;
        Controller.PlayAudio(AudioId.PromptEvent);
        body.IsDynamic = false;
        try
        {
            for (int hop = 0; hop < HopCount && Controller.IsActiveScene; hop++)
            {
                yield return Over(RiseTime, t => SetHeight(initialSignalY + HopHeight * Easing.Back.Out(t)));
                yield return Over(FallTime, t => SetHeight(initialSignalY + HopHeight * (1 - t)));
                yield return Wait.Seconds(WobbleTime - FallTime);
            }
        }
        finally
        {
            SetHeight(initialSignalY);
            body.IsDynamic = !IsDragging && !IsAttached;
        }
        Controller.ResetTimeout();
    }

    void SetHeight(float height) => Transform.Position = Transform.Position with { Y = height };
}
