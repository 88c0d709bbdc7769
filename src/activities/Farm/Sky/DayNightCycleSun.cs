namespace Mobbi.Farm;

/// <summary>
/// Sun in the farm's sky, which spins when pressed. From the third press in a row, it spins fast until the pointer is released.
/// </summary>
public sealed class DayNightCycleSun : Component, IPointerDown, IPointerUp
{
    /// <summary>Number of consecutive presses that trigger the fast spin.</summary>
    const int TapsForMultiSpin = 3;

    const string SingleClickParameter = "singleClick";

    public Animator animator = null!;

    /// <summary>Parent transform of the sun's rays, which spin.</summary>
    public Transform sunGroup = null!;

    public SoundClip singleTapClip = null!;
    public SoundClip multiSpinClip = null!;

    Coroutine? spin;

    // Pointer that holds the sun, or null. Others only tap it.
    PointerEvent? touchEventData;

    int tapCount;

    bool IsPerformingMultiSpin => tapCount >= TapsForMultiSpin;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        touchEventData ??= pointer;
        if (IsPerformingMultiSpin) return;
        tapCount++;
        if (IsPerformingMultiSpin)
        {
            StartMultiSpin();
            return;
        }

        SingleClick();
        DayNightCycle.Instance?.PlayOneShot(singleTapClip);
    }

    public void SingleClick()
    {
        animator.SetBool(SingleClickParameter, true);
        animator.SetTrigger("Spin");
        CallAfter(.3f, () => animator.SetBool(SingleClickParameter, false));
        Restart(ref spin, SpinSun(startSpinSpeed: 25, spinDuration: 2));
    }

    void StartMultiSpin()
    {
        animator.SetBool(SingleClickParameter, false);
        Restart(ref spin, SpinSun(startSpinSpeed: 90, spinDuration: 4));
        DayNightCycle.Instance?.PlayOneShot(multiSpinClip);
    }

    // Coroutine in which the sun spins slower and slower. If the pointer is still down at the end, the sun spins again.
    IEnumerator<Wait> SpinSun(float startSpinSpeed, float spinDuration)
    {
        while (touchEventData is not null)
        {
            for (float slowingTime = 0; slowingTime < spinDuration; slowingTime += Time.Delta)
            {
                // While the player holds the sun during the fast spin, it keeps its initial speed.
                bool keepsSpeed = touchEventData is not null && IsPerformingMultiSpin;
                if (keepsSpeed) slowingTime = 0;
                animator.SetBool("multiSpin", keepsSpeed);
                TurnRays(startSpinSpeed * (1 - slowingTime / spinDuration));
                yield return Wait.NextFrame;
            }
        }

        Rest();
    }

    /// <summary>Rotates the sun's rays clockwise by one frame's worth.</summary>
    /// <param name="speed">Rotation speed, in degrees per second.</param>
    void TurnRays(float speed) => sunGroup.Rotate(z: -speed * Time.Delta);

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    void Rest()
    {
        tapCount = 0;
        animator.SetBool("multiSpin", false);
    }

    // Ends the sun's spin, because the sun may set in the meantime.
    protected override void OnDisabled()
    {
        touchEventData = null;
        Rest();
    }
}
