namespace Mobbi;

/// <summary>
/// A sun that turns when it is clicked, and much faster with the third quick click. Held while it does that, it keeps on turning.
/// </summary>
public class Interactive_Sun : Component, IPointerDown, IPointerUp, IPointerClick
{
    static readonly int spin = Animator.Hash("Spin"), singleClick = Animator.Hash("singleClick"), fast = Animator.Hash("multiSpin");
    static readonly Wait audioDelay = Wait.Seconds(.5f);

    readonly RunToken multiSpins = new();
    float heldTimer, rotationSpeed, clickCount, clickTimer;
    bool heldDown, holdingDown, sunSpin, repeatedClicking, multiSpin, audioReady = true;

    /// <summary>What the sky switches on and off.</summary>
    public Renderer[] sunSprites = [];

    public SoundSource? aSource;

    public SoundClip? aClip;

    /// <summary>Answers to "Spin", and knows "singleClick" and "multiSpin".</summary>
    public Animator? animator;

    /// <summary>Seconds after which a finger holds it.</summary>
    public float holdingTimer = 1;

    /// <summary>The speed of a click; each unit is so many degrees a second.</summary>
    public float maxSpeed = 10, spinMultiplier = 4;

    /// <summary>Seconds without a click after which they are counted anew.</summary>
    public float clickReset = .4f;

    /// <summary>Seconds for which it shows that it turns fast.</summary>
    public float multiSpinDelay = 2.5f;

    public void OnPointerDown(PointerEvent eventData)
    {
        (heldTimer, heldDown) = (0, true);
        if (!audioReady) return;
        aSource.OrNone()?.PlayOneShot(aClip);
        Run(BlockAudio());
    }

    public void OnPointerUp(PointerEvent eventData) => heldDown = holdingDown = false;

    public void OnPointerClick(PointerEvent eventData)
    {
        clickCount++;
        (repeatedClicking, clickTimer) = (true, 0);
        if (clickCount <= 2)
        {
            Spinning();
            return;
        }
        (multiSpin, sunSpin, rotationSpeed) = (true, true, 2 * maxSpeed);
        animator.OrNone()?.SetBool(singleClick, false);
        animator.OrNone()?.SetBool(fast, true);
        Run(EndMultiSpin());
    }

    public void Spinning()
    {
        (sunSpin, rotationSpeed) = (true, maxSpeed);
        if (!animator.IsAlive()) return;
        animator.SetTrigger(spin);
        animator.SetBool(singleClick, true);
        animator.SetBool(fast, false);
    }

    protected override void OnUpdate()
    {
        if (heldDown && multiSpin && (heldTimer += Time.Delta) > holdingTimer) (heldDown, holdingDown) = (false, true);
        if (holdingDown) Spinning();
        if (repeatedClicking && (clickTimer += Time.Delta) > clickReset) clickCount = 0;
        if (rotationSpeed > 0 && sunSpin)
        {
            Transform.TurnInWorld(z: -rotationSpeed * spinMultiplier * Time.Delta);
            rotationSpeed -= Time.Delta * spinMultiplier;
        }
        if (rotationSpeed <= 0) (rotationSpeed, sunSpin) = (0, false);
    }

    // What its routines would have ended.
    protected override void OnDisabled()
    {
        multiSpins.Cancel();
        if (multiSpin) animator.OrNone()?.SetBool(fast, false);
        (audioReady, multiSpin, heldDown, holdingDown) = (true, false, false, false);
    }

    IEnumerator<Wait> BlockAudio()
    {
        audioReady = false;
        yield return audioDelay;
        audioReady = true;
    }

    IEnumerator<Wait> EndMultiSpin()
    {
        var run = multiSpins.Next();
        yield return Wait.Seconds(multiSpinDelay);
        if (!run.IsNewest || !multiSpin) yield break;
        animator.OrNone()?.SetBool(fast, false);
        multiSpin = heldDown = holdingDown = false;
    }
}
