namespace Mobbi.WinterHoliday;

/// <summary>Santa's sleigh, which flies across the sky from time to time. When tapped, Santa waves and the bells ring.</summary>
public class SantaSleigh : ScreenCrosser2022, IPointerDown
{
    /// <summary>Cooldown between Santa's reactions to taps, in seconds.</summary>
    const float ResponseCooldown = 1.85f;

    public Transform santaTransform = null!;

    public Animator animatorSanta = null!;
    public Animator animatorReindeer = null!;

    public SoundClip hohoClip = null!;
    public SoundClip jingleClip = null!;

    double lastResponseTime = double.NegativeInfinity;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (Time.Now - lastResponseTime < ResponseCooldown) return;
        lastResponseTime = Time.Now;
        HandlePress();
    }

    protected virtual void HandlePress()
    {
        WaveAndRing();
        animatorReindeer.SetTrigger("LevitatingSurprise");
    }

    protected void WaveAndRing()
    {
        animatorSanta.SetTrigger("Wave");
        oneShotAudio!.PlayOneShot(hohoClip);
        oneShotAudio.PlayOneShot(jingleClip);
    }

    /// <summary>Turns Santa on his sleigh halfway towards the camera.</summary>
    /// <param name="toRight">Whether the sleigh moves to the right.</param>
    protected void FaceViewer(bool toRight) => santaTransform.LocalEulerAngles = new(0, toRight ? 42 : -42, 0);

    protected override IEnumerator<Wait> Cross(Vector3 start, Vector3 end)
    {
        lastResponseTime = double.NegativeInfinity;
        FaceViewer(end.X > start.X);
        animatorReindeer.SetBool("isLevitating", true);
        return base.Cross(start, end);
    }
}
