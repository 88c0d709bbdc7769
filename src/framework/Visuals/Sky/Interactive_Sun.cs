namespace Mobbi;

/// <summary>
/// A sun that turns when it is clicked, and much faster with the third quick click. Held while it does that, it keeps on turning.
/// </summary>
public class Interactive_Sun : Component, IPointerDown, IPointerUp, IPointerClick
{
    static readonly int spin = Animator.Hash("Spin"), singleClick = Animator.Hash("singleClick"), fast = Animator.Hash("multiSpin");

    // Seconds from one sound to the next, at least.
    const float audioDelay = .5f;

    Routine? calming;
    float heldTimer, rotationSpeed, clickCount, clickTimer;
    bool heldDown, holdingDown, sunSpin, repeatedClicking, multiSpin, audioReady = true;

    /// <summary>What is seen of the sun: <see cref="GlobalSky"/> switches it on and off.</summary>
    public Renderer[] sunSprites = [];

    public SoundSource? aSource;

    public SoundClip? aClip;

    /// <summary>Answers to "Spin", and knows "singleClick" and "multiSpin".</summary>
    public Animator? animator;

    /// <summary>Seconds that a finger stays down until it keeps the sun turning.</summary>
    public float holdingTimer = 1;

    /// <summary>The speed of a click; each unit is so many degrees a second.</summary>
    public float maxSpeed = 10, spinMultiplier = 4;

    /// <summary>Seconds without a click after which they are counted anew.</summary>
    public float clickReset = .4f;

    /// <summary>Seconds from the last quick click until "multiSpin" is taken back.</summary>
    public float multiSpinDelay = 2.5f;

    public void OnPointerDown(PointerEvent eventData)
    {
        heldDown = true;
        heldTimer = 0;
        if (!audioReady) return;
        aSource.OrNone()?.PlayOneShot(aClip);
        audioReady = false;
        After(audioDelay, () => audioReady = true);
    }

    public void OnPointerUp(PointerEvent eventData) => heldDown = holdingDown = false;

    public void OnPointerClick(PointerEvent eventData)
    {
        clickCount++;
        repeatedClicking = true;
        clickTimer = 0;
        if (clickCount <= 2)
        {
            Spinning();
            return;
        }
        multiSpin = sunSpin = true;
        rotationSpeed = 2 * maxSpeed;
        animator.OrNone()?.SetBool(singleClick, false);
        animator.OrNone()?.SetBool(fast, true);
        After(ref calming, multiSpinDelay, EndMultiSpin);
    }

    public void Spinning()
    {
        sunSpin = true;
        rotationSpeed = maxSpeed;
        if (!animator.IsAlive()) return;
        animator.SetTrigger(spin);
        animator.SetBool(singleClick, true);
        animator.SetBool(fast, false);
    }

    protected override void OnUpdate()
    {
        if (heldDown && multiSpin && (heldTimer += Time.Delta) > holdingTimer)
        {
            heldDown = false;
            holdingDown = true;
        }
        if (holdingDown) Spinning();
        if (repeatedClicking && (clickTimer += Time.Delta) > clickReset) clickCount = 0;
        if (rotationSpeed > 0 && sunSpin)
        {
            Transform.TurnInWorld(z: -rotationSpeed * spinMultiplier * Time.Delta);
            rotationSpeed -= Time.Delta * spinMultiplier;
        }
        if (rotationSpeed <= 0)
        {
            sunSpin = false;
            rotationSpeed = 0;
        }
    }

    // Its routines have ended, whatever they were about to end.
    protected override void OnDisabled()
    {
        audioReady = true;
        EndMultiSpin();
    }

    void EndMultiSpin()
    {
        if (multiSpin) animator.OrNone()?.SetBool(fast, false);
        multiSpin = heldDown = holdingDown = false;
    }
}
