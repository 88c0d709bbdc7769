namespace Mobbi;

/// <summary>
/// Sun that rotates when it is clicked, and much faster after three quick clicks. After that, the sun continues to rotate as long as the
/// player holds it.
/// </summary>
public class Interactive_Sun : Component, IPointerDown, IPointerUp, IPointerClick
{
    static readonly int spinId = Animator.Hash("Spin");
    static readonly int singleClickId = Animator.Hash("singleClick");
    static readonly int multiSpinId = Animator.Hash("multiSpin");

    // Minimum interval between two sounds of the sun, in seconds.
    const float audioDelay = .5f;

    /// <summary>Renderers of the sun. <see cref="GlobalSky"/> enables and disables them.</summary>
    public Renderer[] sunSprites = [];

    public SoundSource? aSource;

    public SoundClip? aClip;

    /// <summary>Animator of the sun, with the trigger "Spin" and the boolean parameters "singleClick" and "multiSpin".</summary>
    public Animator? animator;

    /// <summary>How long the player must hold the sun before it keeps rotating, in seconds.</summary>
    public float holdingTimer = 1;

    /// <summary>Rotation speed of the sun after a click. Multiplied by <see cref="spinMultiplier"/> to get degrees per second.</summary>
    public float maxSpeed = 10;

    /// <summary>
    /// Multiplier that converts the sun's rotation speed to degrees per second. Also the amount by which the speed, before this conversion,
    /// decreases per second.
    /// </summary>
    public float spinMultiplier = 4;

    /// <summary>Maximum interval between two clicks on the sun that count as quick, in seconds.</summary>
    public float clickReset = .4f;

    /// <summary>Delay after the last quick click before the animator parameter "multiSpin" is reset, in seconds.</summary>
    public float multiSpinDelay = 2.5f;

    // Coroutine that detects whether the player holds the sun after pressing it.
    Coroutine? heldTimer;

    // Coroutine that detects the end of a series of clicks on the sun.
    Coroutine? clickTimer;

    // Coroutine that ends the fast rotation of the sun.
    Coroutine? multiSpinTimer;
    float rotationSpeed;

    // Number of clicks in the current series of quick clicks.
    int clickCount;
    bool isHeld;
    bool isMultiSpinning;
    bool audioReady = true;

    bool IsSpinning => rotationSpeed > 0;

    public void OnPointerDown(PointerEvent eventData)
    {
        After(ref heldTimer, holdingTimer, HandleLongPress);
        if (!audioReady) return;
        aSource.AliveOrNull()?.PlayOneShot(aClip);
        audioReady = false;
        After(audioDelay, () => audioReady = true);
    }

    public void OnPointerUp(PointerEvent eventData) => EndHold();

    public void OnPointerClick(PointerEvent eventData)
    {
        clickCount++;
        After(ref clickTimer, clickReset, () => clickCount = 0);
        if (clickCount <= 2) Spinning();
        else StartMultiSpin();
    }

    public void Spinning()
    {
        rotationSpeed = maxSpeed;
        if (!animator.IsAlive()) return;
        animator.SetTrigger(spinId);
        animator.SetBool(singleClickId, true);
        animator.SetBool(multiSpinId, false);
    }

    protected override void OnUpdate()
    {
        if (isHeld) Spinning();
        if (!IsSpinning) return;
        Transform.RotateInWorld(z: -rotationSpeed * spinMultiplier * Time.Delta);
        rotationSpeed -= spinMultiplier * Time.Delta;
    }

    // The coroutines that would reset the state have stopped, so reset it here.
    protected override void OnDisabled()
    {
        audioReady = true;
        clickCount = 0;
        EndMultiSpin();
    }

    void StartMultiSpin()
    {
        isMultiSpinning = true;
        rotationSpeed = 2 * maxSpeed;
        animator.AliveOrNull()?.SetBool(singleClickId, false);
        animator.AliveOrNull()?.SetBool(multiSpinId, true);
        After(ref multiSpinTimer, multiSpinDelay, EndMultiSpin);
    }

    void EndMultiSpin()
    {
        if (isMultiSpinning) animator.AliveOrNull()?.SetBool(multiSpinId, false);
        isMultiSpinning = false;
        EndHold();
    }

    // Only a sun that spins fast keeps spinning while it is held.
    void HandleLongPress() => isHeld = isMultiSpinning;

    void EndHold()
    {
        heldTimer?.Stop();
        isHeld = false;
    }
}
