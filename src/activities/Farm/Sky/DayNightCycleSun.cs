namespace Mobbi.Farm;

/// <summary>
/// Sun in the sky of the farm. It spins when pressed. The third press in a row makes it spin fast until the pointer is released.
/// </summary>
public sealed class DayNightCycleSun : Component, IPointerDown, IPointerUp
{
    // Number of consecutive presses on the sun that start the fast spin.
    const int SpinCount = 3;

    public Animator animator = null!;

    /// <summary>Parent of the sun's rays, which spin.</summary>
    public Transform sunGroup = null!;

    public SoundClip singleTapClip = null!;
    public SoundClip multiSpinClip = null!;

    Coroutine? spin;
    bool isPointerDown;
    bool isPreformingMultiSpin;
    int tapCount;

    public void SingleClick()
    {
        animator.SetBool("singleClick", true);
        animator.SetTrigger("Spin");
        CallAfter(.3f, () => animator.SetBool("singleClick", false));
        Restart(ref spin, SpinSun(startSpinSpeed: 25, spinDuration: 2));
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        isPointerDown = true;
        if (isPreformingMultiSpin) return;
        tapCount++;
        if (tapCount < SpinCount)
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

    void IPointerUp.OnPointerUp(PointerEvent pointer) => isPointerDown = false;

    // Ends the sun's spin, because the sun may set in the meantime.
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
                yield return Wait.NextFrame;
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
