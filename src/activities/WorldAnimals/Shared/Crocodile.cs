namespace Mobbi.WorldAnimals;

/// <summary>
/// Lies in the water and comes out by degrees. When its eyes look out it can be touched: then it snaps and dives. Fingers that splash about
/// for long enough wake it.
/// </summary>
public class Crocodile : Component, IPointerClick
{
    /// <summary>Seconds from the ground of the water to all the way out.</summary>
    const float RiseTime = 3;

    static readonly int peekValueHash = Animator.Hash("peekValue");

    Coroutine? peeking;
    float prevPeekValue;
    int waterTaps;

    /// <summary>Answers to "peekValue" and "Snap".</summary>
    public Animator animator = null!;

    public Transform eyesRefTransform = null!;
    public Transform noseRefTransform = null!;
    public WaterWave eyesWaterWave = null!;

    /// <summary>0 is under water, 1 is all the way out.</summary>
    public float peekValue;

    /// <summary>Only there while it looks out.</summary>
    public Collider tapCollider = null!;

    public SoundClip snapAudioClip = null!;
    public SoundSource aSource = null!;
    public LakeSurface lakeSurface = null!;

    /// <summary>It puts up with so many splashes.</summary>
    public int waterTapsToWakeUp = 5;

    /// <summary>Whom it frightens.</summary>
    public Animal[] freakables = [];

    /// <summary>Beyond this, its eyes look out.</summary>
    public float triggerPeekValue = .67f;

    /// <summary>Seconds from the snap until its nose goes under.</summary>
    public float splashDelay = .75f;

    public void AnimatePeekTo(float targetPeekValue)
    {
        float start = peekValue;
        Over(ref peeking, MathF.Abs(targetPeekValue - start) * RiseTime,
            progress => peekValue = Blend.Lerp(start, targetPeekValue, progress));
    }

    public void WaterSurfTapped()
    {
        if (++waterTaps > waterTapsToWakeUp && peekValue < triggerPeekValue) AnimatePeekTo(1);
    }

    public void PlaySnapAudioClip() => aSource.PlayOneShot(snapAudioClip);

    public void FreakFreakables()
    {
        foreach (var animal in freakables) animal.FreakOut(Transform);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => OnClick();

    /// <summary>It snaps and is gone.</summary>
    public virtual void OnClick()
    {
        animator.SetTrigger("Snap");
        peeking?.Stop();
        peekValue = 0;
        Splash(eyesRefTransform, 1.25f);
        After(splashDelay, () => Splash(noseRefTransform, .8f));
    }

    protected override void OnStarted() => prevPeekValue = peekValue;

    protected override void OnUpdate()
    {
        animator.SetFloat(peekValueHash, peekValue);
        if (peekValue > triggerPeekValue && prevPeekValue <= triggerPeekValue)
        {
            eyesWaterWave.StartWaves();
            tapCollider.IsEnabled = true;
        }
        else if (peekValue < triggerPeekValue && prevPeekValue >= triggerPeekValue)
        {
            eyesWaterWave.StopWaves();
            tapCollider.IsEnabled = false;
            waterTaps = 0;
        }
        prevPeekValue = peekValue;
    }

    void Splash(Transform target, float magnitude)
    {
        SplashController.Instance.DoSplash(target.Position with { Y = lakeSurface.waterLevel }, magnitude);
        aSource.PlayOneShot(SplashController.Instance.RandomSplashClip);
    }
}
