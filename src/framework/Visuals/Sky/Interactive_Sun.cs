namespace Mobbi;

/// <summary>
/// A sun that turns when it is clicked, and much faster with the third quick click. Held while it does that, it keeps on turning.
/// </summary>
public class Interactive_Sun : Component, IPointerDown, IPointerUp, IPointerClick
{
    static readonly int spin = Animator.Hash("Spin");
    static readonly int singleClick = Animator.Hash("singleClick");
    static readonly int fast = Animator.Hash("multiSpin");

    // Seconds from one sound to the next, at least.
    const float audioDelay = .5f;

    /// <summary>What is seen of the sun: <see cref="GlobalSky"/> switches it on and off.</summary>
    public Renderer[] sunSprites = [];

    public SoundSource? aSource;

    public SoundClip? aClip;

    /// <summary>Answers to "Spin", and knows "singleClick" and "multiSpin".</summary>
    public Animator? animator;

    /// <summary>Seconds that a finger stays down until it keeps the sun turning.</summary>
    public float holdingTimer = 1;

    /// <summary>The speed that a click gives it.</summary>
    public float maxSpeed = 10;

    /// <summary>Degrees a second for each unit of speed, and how much speed it loses in a second.</summary>
    public float spinMultiplier = 4;

    /// <summary>Seconds without a click after which they are counted anew.</summary>
    public float clickReset = .4f;

    /// <summary>Seconds from the last quick click until "multiSpin" is taken back.</summary>
    public float multiSpinDelay = 2.5f;

    // Until a finger has been down for long enough, until clicks are counted anew, and until the fast spin is over.
    Coroutine? heldTimer;
    Coroutine? clickTimer;
    Coroutine? calming;
    float rotationSpeed;
    int clickCount;
    bool holdingDown;
    bool repeatedClicking;
    bool multiSpin;
    bool audioReady = true;

    bool sunSpin => rotationSpeed > 0;

    public void OnPointerDown(PointerEvent eventData)
    {
        After(ref heldTimer, holdingTimer, () => holdingDown = multiSpin);
        if (!audioReady) return;
        aSource.OrNull()?.PlayOneShot(aClip);
        audioReady = false;
        After(audioDelay, () => audioReady = true);
    }

    public void OnPointerUp(PointerEvent eventData) => LetGo();

    public void OnPointerClick(PointerEvent eventData)
    {
        clickCount = repeatedClicking ? clickCount + 1 : 1;
        repeatedClicking = true;
        After(ref clickTimer, clickReset, () => repeatedClicking = false);
        if (clickCount <= 2)
        {
            Spinning();
            return;
        }
        multiSpin = true;
        rotationSpeed = 2 * maxSpeed;
        animator.OrNull()?.SetBool(singleClick, false);
        animator.OrNull()?.SetBool(fast, true);
        After(ref calming, multiSpinDelay, EndMultiSpin);
    }

    public void Spinning()
    {
        rotationSpeed = maxSpeed;
        if (!animator.IsAlive()) return;
        animator.SetTrigger(spin);
        animator.SetBool(singleClick, true);
        animator.SetBool(fast, false);
    }

    protected override void OnUpdate()
    {
        if (holdingDown) Spinning();
        if (!sunSpin) return;
        Transform.RotateInWorld(z: -rotationSpeed * spinMultiplier * Time.Delta);
        rotationSpeed -= spinMultiplier * Time.Delta;
    }

    // Its routines have stopped, so what they would have ended later ends here.
    protected override void OnDisabled()
    {
        audioReady = true;
        repeatedClicking = false;
        EndMultiSpin();
    }

    void EndMultiSpin()
    {
        if (multiSpin) animator.OrNull()?.SetBool(fast, false);
        multiSpin = false;
        LetGo();
    }

    void LetGo()
    {
        heldTimer?.Stop();
        holdingDown = false;
    }
}
