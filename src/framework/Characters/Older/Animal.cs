namespace Mobbi;

/// <summary>
/// Animal based on <see cref="AbstractCharacter"/>, and base class of <see cref="Human"/>. The animal can be dragged over the floor,
/// through the air and onto pegs, lands on its feet after a fall, walks to positions, looks around and blinks.
/// </summary>
public partial class Animal : AbstractCharacter, IHeadController, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IClipEventListener
{
    /// <summary>Maximum duration of a short drag that counts as a tap on the animal, in seconds.</summary>
    const float ClumsyTapTime = .3f;

    /// <summary>Maximum length of a short drag that counts as a tap on the animal, as a fraction of the screen height.</summary>
    const float ClumsyTapDistance = .15f;

    // Name of the animation event that marks a footstep.
    const string Step = "Step";

    protected static readonly int toWalkTransitionHash = Animator.Hash("ToWalk");
    protected static readonly int eyesOpenHash = Animator.Hash("EyesOpen");
    protected static readonly int eyeBlinkHash = Animator.Hash("EyeBlink");
    protected static readonly int earFlickHash = Animator.Hash("EarFlick");

    /// <summary>Renderer that determines whether the animal is visible. By default, the first one on the object or its children.</summary>
    public Renderer? bodyRenderer;

    /// <summary>Sound source for all sounds of the animal.</summary>
    public SoundSource? aSource;

    public SoundClip? brickClickAudio;
    public SoundClip? brickUnclickAudio;
    public SoundClip? landAudio;

    /// <summary>Footstep sounds of the animal. A random one is played for each step.</summary>
    public SoundClip[] footStepAudioClips = [];

    /// <summary>Pointer that is pressed on the animal, or null.</summary>
    protected PointerEvent? touchEventData;

    Vector3 previousBodyPosition;
    bool isInitialized;
    bool wasVisible;

    public Animal() => attention = new(this);

    public Vector3 BodyVelocity => bodyVelocity;

    /// <summary>Person who rides the animal, or null.</summary>
    public Human? MountedHuman { get; set; }

    public bool IsVisible => bodyRenderer.IsAlive() && bodyRenderer.IsVisible;

    /// <summary>Whether a pointer was pressed on the animal and has not been released.</summary>
    protected bool IsHeldBy(PointerEvent pointer) => pointer == touchEventData && pointer.IsDown;

    /// <summary>Returns the position at the left edge of the screen that has the same height and depth as the given position.</summary>
    public static Vector3 ScreenLeftPosition(Vector3 refPos) =>
        Camera.Main is { } camera ? GeometryClasses.ScreenLeftPosition(refPos, camera) : refPos;

    /// <inheritdoc cref="ScreenLeftPosition(Vector3)"/>
    public static Vector3 ScreenLeftPosition(Transform refTransform) => ScreenLeftPosition(refTransform.Position);

    /// <summary>Returns the position at the right edge of the screen that has the same height and depth as the given position.</summary>
    public static Vector3 ScreenRightPosition(Vector3 refPos) =>
        Camera.Main is { } camera ? GeometryClasses.ScreenRightPosition(refPos, camera) : refPos;

    /// <inheritdoc cref="ScreenRightPosition(Vector3)"/>
    public static Vector3 ScreenRightPosition(Transform refTransform) => ScreenRightPosition(refTransform.Position);

    /// <summary>Coroutine that waits until the animal has been initialised, and then calls <paramref name="callback"/>.</summary>
    public IEnumerator<Wait> WhenInitialized(Action? callback)
    {
        while (!isInitialized) yield return Wait.NextFrame;
        callback?.Invoke();
    }

    /// <summary>Whether the animal is walking or about to walk.</summary>
    public bool IsWalking() =>
        animator is not null && (animator.IsInState(walkAnimatorStateHash) || animator.IsTakingTransition(toWalkTransitionHash));

    public virtual void ToIdle()
    {
        animator?.SetTrigger(idleAnimatorStateHash);
        StopWalking();
        OpenEyes();
    }

    /// <summary>Frightens the animal. Has no effect by default.</summary>
    public virtual void FreakOut(Transform freakSourceTransform) { }

    /// <summary>Whether a drag of the animal was so short that it counts as an imprecise tap.</summary>
    public bool IsClumsyTap(PointerEvent eventData) =>
        Time.UnscaledNow - eventData.ClickTime < ClumsyTapTime && HasMovedLikeClumsyTap(eventData);

    public void SetAudioSource(SoundSource? audioSource) => aSource = audioSource;

    public void PlayDelayed(SoundClip? clip, float delay) => After(delay, () => PlayOnce(clip));

    /// <summary>Plays a random footstep sound of the animal. Called for each footstep of the walk animation.</summary>
    public virtual void PlayFootStepAudioClip() => HandleFootStepAudio();

    public virtual void OnTap(PointerEvent eventData) { }

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        if (touchEventData is not { IsDown: true }) touchEventData = eventData;
    }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        if (eventData == touchEventData) touchEventData = null;
    }

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        if (touchEventData is not null) return;
        // If the animal cannot be dragged, a short drag counts as a tap.
        bool isTap = !eventData.IsDragging || !isDragged && HasMovedLikeClumsyTap(eventData);
        if (isTap) OnTap(eventData);
    }

    static bool HasMovedLikeClumsyTap(PointerEvent pointer) =>
        Vector2.Distance(pointer.Position, pointer.PressPosition) / Screen.Height < ClumsyTapDistance;

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (CanBeDragged) OnBeginDrag(pointer);
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == Step) PlayFootStepAudioClip();
    }

    protected virtual void HandleLandAudio() => PlayOnce(landAudio);

    protected virtual void HandleBrickClickAudio() => PlayOnce(brickClickAudio);

    protected virtual void HandleBrickUnclickAudio() => PlayOnce(brickUnclickAudio);

    protected virtual void HandleFootStepAudio()
    {
        if (footStepAudioClips.Length > 0) PlayOnce(GameRandom.Pick(footStepAudioClips));
    }

    protected void PlayOnce(SoundClip? clip) => aSource.AliveOrNull()?.PlayOneShot(clip);

    /// <summary>Resets the neck of the animal to its rest pose. Called when the animal becomes visible to a camera.</summary>
    protected virtual void OnBecomeVisible() => ResetNeckRotations();

    protected virtual void OnBecomeInvisible() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!bodyRenderer.IsAlive()) bodyRenderer = this.GetInChildren<Renderer>(includeInactive: true);
    }

    protected override void OnStarted()
    {
        if (neckSegments.Length > 0) neck = new(Transform, neckSegments);
        draggingPlane = GetDraggingPlane();
        previousBodyPosition = Transform.Position;
        wasVisible = IsVisible;
        isInitialized = true;
        StartLookingAround();
    }

    /// <summary>Restarts the coroutines that were stopped when the object was deactivated.</summary>
    protected override void OnEnabled()
    {
        if (!isInitialized) return;
        StartLookingAround();
        ResumeFall();
    }

    protected override void OnUpdate()
    {
        bool isVisible = IsVisible;
        if (isVisible == wasVisible) return;
        wasVisible = isVisible;
        if (isVisible) OnBecomeVisible();
        else OnBecomeInvisible();
    }

    protected override void OnPhysicsStep()
    {
        bodyVelocity = (Transform.Position - previousBodyPosition) / Time.PhysicsStep;
        previousBodyPosition = Transform.Position;
    }

    protected override void OnLateUpdate() => LookAtTarget();

    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus && touchEventData is { } pointer) OnPointerUp(pointer);
    }

    protected override void OnDisabled()
    {
        touchEventData = null;
        if (isDragged) StopDrag();
        // The coroutines that move the animal stop when its object is deactivated.
        if (!Object.IsActiveInHierarchy) StopWalking();
    }
}
