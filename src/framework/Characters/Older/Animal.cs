namespace Mobbi;

/// <summary>
/// An animal of the older kind, and the base of its people. A finger carries it about: low over the floor it walks along, higher up it
/// hangs, and it clicks onto pegs. Let go in the air, it falls on its feet. It walks by itself where it is sent, looks around and blinks.
/// </summary>
public partial class Animal : AbstractCharacter, IHeadController, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IClipEventListener
{
    /// <summary>A drag that is as short, in seconds and in shares of the screen's height, was meant as a tap.⧉2</summary>
    const float SloppyTapTime = .3f;
    const float SloppyTapDistance = .15f;

    // How walking clips mark a foot that comes down.
    const string Step = "Step";

    protected static readonly int toWalkTransitionHash = Animator.Hash("ToWalk");
    protected static readonly int eyesOpenHash = Animator.Hash("EyesOpen");
    protected static readonly int eyeBlinkHash = Animator.Hash("EyeBlink");
    protected static readonly int earFlickHash = Animator.Hash("EarFlick");

    /// <summary>By which it knows whether it is seen: the first one that is found on it, if the scene names no other.</summary>
    public Renderer? bodyRenderer;

    /// <summary>It is heard from here. Clips that the scene leaves out are silent.</summary>
    public SoundSource? aSource;

    public SoundClip? brickClickAudio;
    public SoundClip? brickUnclickAudio;
    public SoundClip? landAudio;

    /// <summary>One of them for each step.</summary>
    public SoundClip[] footStepAudioClips = [];

    /// <summary>The finger that holds it.</summary>
    protected PointerEvent? touchEventData;

    Vector3 prevBodyPosition;
    bool initialized;
    bool prevBodyRendererVisibleState;

    public Animal() => attention = new(this);

    public Vector3 BodyVelocity => bodyVelocity;

    /// <summary>Who rides it.</summary>
    public Human? MountedHuman { get; set; }

    public bool IsVisible => bodyRenderer.IsAlive() && bodyRenderer.IsVisible;

    /// <summary>Whether a finger holds it still.</summary>
    protected bool IsHeldBy(PointerEvent pointer) => pointer == touchEventData && pointer.IsDown;

    /// <summary>The place on the left edge of the picture that is as high and as far away as another.</summary>
    public static Vector3 ScreenLeftPosition(Vector3 refPos) =>
        Camera.Main is { } camera ? GeometryClasses.ScreenLeftPosition(refPos, camera) : refPos;

    /// <inheritdoc cref="ScreenLeftPosition(Vector3)"/>
    public static Vector3 ScreenLeftPosition(Transform refTransform) => ScreenLeftPosition(refTransform.Position);

    /// <summary>The place on the right edge of the picture that is as high and as far away as another.</summary>
    public static Vector3 ScreenRightPosition(Vector3 refPos) =>
        Camera.Main is { } camera ? GeometryClasses.ScreenRightPosition(refPos, camera) : refPos;

    /// <inheritdoc cref="ScreenRightPosition(Vector3)"/>
    public static Vector3 ScreenRightPosition(Transform refTransform) => ScreenRightPosition(refTransform.Position);

    /// <summary>For others to run: calls back as soon as the animal has started.</summary>
    public IEnumerator<Wait> WhenInitialized(Action? callback)
    {
        while (!initialized) yield return Wait.Frame;
        callback?.Invoke();
    }

    /// <summary>It walks, or is about to.</summary>
    public bool IsWalking() =>
        animator is not null && (animator.IsInState(walkAnimatorStateHash) || animator.IsTakingTransition(toWalkTransitionHash));

    public virtual void ToIdle()
    {
        animator?.SetTrigger(idleAnimatorStateHash);
        StopWalking();
        OpenEyes();
    }

    /// <summary>Something frightens it. For those who mind.</summary>
    public virtual void FreakOut(Transform freakSourceTransform) { }

    /// <summary>Whether a drag was so short that it was meant as a tap.</summary>
    public bool IsClumsyTap(PointerEvent eventData) => Time.UnscaledNow - eventData.ClickTime < SloppyTapTime && IsSloppyTap(eventData);

    public void SetAudioSource(SoundSource? audioSource) => aSource = audioSource;

    public void PlayDelayed(SoundClip? clip, float delay) => After(delay, () => PlayOnce(clip));

    /// <summary>A foot has come down.</summary>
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
        // Whoever cannot be dragged is tapped by a finger that slips, too.
        if (touchEventData is null && (!eventData.IsDragging || !isDragged && IsSloppyTap(eventData))) OnTap(eventData);
    }

    static bool IsSloppyTap(PointerEvent pointer) =>
        Vector2.Distance(pointer.Position, pointer.PressPosition) / Screen.Height < SloppyTapDistance;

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
        if (footStepAudioClips.Length > 0) PlayOnce(Chance.Pick(footStepAudioClips));
    }

    protected void PlayOnce(SoundClip? clip) => aSource.OrNull()?.PlayOneShot(clip);

    /// <summary>A camera sees it again.</summary>
    protected virtual void OnBecomeVisible() => ResetNeckRotations();

    protected virtual void OnBecomeInvisible() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!bodyRenderer.IsAlive()) bodyRenderer = this.GetBelow<Renderer>(inactive: true);
    }

    protected override void OnStarted()
    {
        if (neckSegments.Length > 0) neck = new(Transform, neckSegments);
        draggingPlane = GetDraggingPlane();
        prevBodyPosition = Transform.Position;
        prevBodyRendererVisibleState = IsVisible;
        initialized = true;
        StartLookingAround();
    }

    /// <summary>What it does by itself went to sleep with it.</summary>
    protected override void OnEnabled()
    {
        if (!initialized) return;
        StartLookingAround();
        ResumeFall();
    }

    protected override void OnUpdate()
    {
        if (IsVisible == prevBodyRendererVisibleState) return;
        prevBodyRendererVisibleState = !prevBodyRendererVisibleState;
        if (prevBodyRendererVisibleState) OnBecomeVisible();
        else OnBecomeInvisible();
    }

    protected override void OnPhysicsStep()
    {
        bodyVelocity = (Transform.Position - prevBodyPosition) / Time.PhysicsStep;
        prevBodyPosition = Transform.Position;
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
        // Nobody leads it any more when it is back.
        if (!Object.IsActiveInHierarchy) StopWalking();
    }
}
