namespace Mobbi;

/// <summary>
/// Sun that spins when clicked. Three quick clicks start a multi-spin, which is twice as fast and lasts longer while the player holds the
/// sun.
/// </summary>
public class Interactive_Sun : Component, ISkyElement, IPointerDown, IPointerUp, IPointerClick
{
    // Number of quick clicks that start a multi-spin.
    const int ClicksForMultiSpin = 3;

    // Speed of a multi-spin, as a multiple of the normal rotation speed.
    const float MultiSpinFactor = 2;

    static readonly int spinId = Animator.Hash("Spin");
    static readonly int singleClickId = Animator.Hash("singleClick");
    static readonly int multiSpinId = Animator.Hash("multiSpin");

    /// <summary>Renderers of the sun. Disabled in sub-scenes without it.</summary>
    public Renderer[] sunSprites = [];

    public SoundSource? aSource;

    public SoundClip? aClip;

    /// <summary>Animator with the trigger "Spin", and the boolean parameters "singleClick" and "multiSpin".</summary>
    public Animator? animator;

    /// <summary>Minimum duration of a long press, which keeps a multi-spin going, in seconds.</summary>
    public float holdingTimer = 1;

    /// <summary>Initial spin speed after a click. Multiply by <see cref="spinMultiplier"/> for degrees per second.</summary>
    public float maxSpeed = 10;

    /// <summary>
    /// Factor that converts the spin speed to degrees per second. Also the deceleration: the unconverted speed decreases by this value per
    /// second.
    /// </summary>
    public float spinMultiplier = 4;

    /// <summary>Maximum interval between the quick clicks that start a multi-spin, in seconds.</summary>
    public float clickReset = .4f;

    /// <summary>Time from the last quick click to the end of the multi-spin, in seconds.</summary>
    public float multiSpinDelay = 2.5f;

    TouchSound touchSound;

    // Delayed call that marks the current press as a long one.
    Coroutine? longPressTimer;
    bool isLongPress;

    // Coroutine that ends the multi-spin.
    Coroutine? multiSpin;
    float rotationSpeed;

    TapStreak QuickClicks => field ??= new(this, clickReset);

    bool IsMultiSpinning => multiSpin is { IsRunning: true };

    void ISkyElement.SetVisible(bool isVisible)
    {
        foreach (var sprite in sunSprites) sprite.IsEnabled = isVisible;
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        After(ref longPressTimer, holdingTimer, () => isLongPress = true);
        touchSound.Play(this, aSource, aClip);
    }

    public void OnPointerUp(PointerEvent eventData) => EndPress();

    public void OnPointerClick(PointerEvent eventData)
    {
        QuickClicks.CountTap();
        if (QuickClicks.Count >= ClicksForMultiSpin) StartMultiSpin();
        else StartSpin();
    }

    public void Spinning() => StartSpin();

    void StartSpin()
    {
        rotationSpeed = maxSpeed;
        animator.AliveOrNull()?.SetTrigger(spinId);
        AnimateSpin(isMultiSpin: false);
    }

    void StartMultiSpin()
    {
        rotationSpeed = MultiSpinFactor * maxSpeed;
        AnimateSpin(isMultiSpin: true);
        After(ref multiSpin, multiSpinDelay, EndMultiSpinAndPress);
    }

    void AnimateSpin(bool isMultiSpin)
    {
        if (!animator.IsAlive()) return;
        animator.SetBool(singleClickId, !isMultiSpin);
        animator.SetBool(multiSpinId, isMultiSpin);
    }

    protected override void OnUpdate()
    {
        // Holding the sun only keeps it rotating during a multi-spin.
        if (isLongPress && IsMultiSpinning) StartSpin();
        if (rotationSpeed > 0) Rotate();
    }

    void Rotate()
    {
        Transform.RotateInWorld(z: -rotationSpeed * spinMultiplier * Time.Delta);
        rotationSpeed -= spinMultiplier * Time.Delta;
    }

    void EndMultiSpinAndPress()
    {
        animator.AliveOrNull()?.SetBool(multiSpinId, false);
        EndPress();
    }

    void EndPress()
    {
        longPressTimer?.Stop();
        isLongPress = false;
    }

    // The coroutines that would reset the state have stopped, so reset it here.
    protected override void OnDisabled()
    {
        QuickClicks.Reset();
        EndMultiSpinAndPress();
    }
}
