namespace Mobbi.Farm;

/// <summary>The sun: a press spins it, and the third in a row spins it fast for as long as the finger stays.</summary>
public sealed class DayNightCycleSun : Component, IPointerDown, IPointerUp
{
    // The press that begins a long spin.
    const int SpinCount = 3;

    public Animator animator = null!;

    /// <summary>What spins: the rays.</summary>
    public Transform sunGroup = null!;
    public SoundClip singleTapClip = null!, multiSpinClip = null!;

    Coroutine? spin;
    bool isPointerDown, isPreformingMultiSpin;
    int tapCount;

    public void SingleClick()
    {
        animator.SetBool("singleClick", true);
        animator.SetTrigger("Spin");
        CallAfter(.3f, () => animator.SetBool("singleClick", false));
        Restart(ref spin, SpinSun(startSpinSpeed: 25, spinDuration: 2));
    }

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        isPointerDown = true;
        if (isPreformingMultiSpin) return;
        if (++tapCount < SpinCount)
        {
            SingleClick();
            DayNightCycle.Instance?.PlayOneShot(singleTapClip);
            return;
        }

        tapCount = 0;
        isPreformingMultiSpin = true;
        animator.SetBool("singleClick", false);
        Restart(ref spin, SpinSun(startSpinSpeed: 90, spinDuration: 4));
        DayNightCycle.Instance?.PlayOneShot(multiSpinClip);
    }

    void IPointerUp.OnPointerUp(PointerEvent finger) => isPointerDown = false;

    // It may set in the middle of a spin.
    protected override void OnDisabled()
    {
        isPointerDown = false;
        Rest();
    }

    IEnumerator<Wait> SpinSun(float startSpinSpeed, float spinDuration)
    {
        while (isPointerDown)
            for (float time = 0; time < spinDuration; time += Time.Delta)
            {
                bool isHeld = isPointerDown && isPreformingMultiSpin;
                if (isHeld) time = 0;
                animator.SetBool("multiSpin", isHeld);
                sunGroup.Rotate(z: -startSpinSpeed * (1 - time / spinDuration) * Time.Delta);
                yield return Wait.Frame;
            }

        Rest();
    }

    void Rest()
    {
        tapCount = 0;
        isPreformingMultiSpin = false;
        animator.SetBool("multiSpin", false);
    }
}
