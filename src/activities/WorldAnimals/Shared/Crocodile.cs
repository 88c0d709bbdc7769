namespace Mobbi.WorldAnimals;

/// <summary>
/// Crocodile that slowly surfaces, for example after several taps on the water. While its eyes are above the water, a tap makes it snap and
/// dive.
/// </summary>
public class Crocodile : Component, IPointerClick
{
    /// <summary>Time for the crocodile to surface fully, in seconds.</summary>
    const float RiseTime = 3;

    static readonly int peekValueHash = Animator.Hash("peekValue");

    /// <summary>Animator of the crocodile. Needs the float parameter "peekValue" and the trigger "Snap".</summary>
    public Animator animator = null!;

    public Transform eyesRefTransform = null!;
    public Transform noseRefTransform = null!;
    public WaterWave eyesWaterWave = null!;

    /// <summary>How far the crocodile has surfaced, from 0 (under water) to 1 (fully surfaced).</summary>
    public float peekValue;

    /// <summary>Tap collider of the crocodile, enabled only while its eyes are above the water.</summary>
    public Collider tapCollider = null!;

    public SoundClip snapAudioClip = null!;
    public SoundSource aSource = null!;
    public LakeSurface lakeSurface = null!;

    /// <summary>Number of taps on the water after which the next one makes the crocodile surface.</summary>
    public int waterTapsToWakeUp = 5;

    /// <summary>Characters that the crocodile frightens when it snaps.</summary>
    public Animal[] freakables = [];

    /// <summary>Value of <see cref="peekValue"/> above which the crocodile's eyes are out of the water.</summary>
    public float triggerPeekValue = .67f;

    /// <summary>Delay between the start of the snap and the splash of the crocodile's nose, in seconds.</summary>
    public float splashDelay = .75f;

    Coroutine? peeking;
    float prevPeekValue;
    int waterTaps;

    protected override void OnStarted() => prevPeekValue = peekValue;

    protected override void OnUpdate()
    {
        animator.SetFloat(peekValueHash, peekValue);
        bool hasEmerged = peekValue > triggerPeekValue && prevPeekValue <= triggerPeekValue;
        bool hasDived = peekValue < triggerPeekValue && prevPeekValue >= triggerPeekValue;
        if (hasEmerged)
        {
            eyesWaterWave.StartWaves();
            tapCollider.IsEnabled = true;
        }
        else if (hasDived)
        {
            eyesWaterWave.StopWaves();
            tapCollider.IsEnabled = false;
            waterTaps = 0;
        }
        prevPeekValue = peekValue;
    }

    /// <summary>Counts a tap on the water. After several taps, the crocodile surfaces.</summary>
    public void WaterSurfTapped()
    {
        waterTaps++;
        if (waterTaps > waterTapsToWakeUp && peekValue < triggerPeekValue) AnimatePeekTo(1);
    }

    /// <summary>Gradually changes <see cref="peekValue"/> to a target value, so that the crocodile surfaces or dives.</summary>
    public void AnimatePeekTo(float targetPeekValue)
    {
        float start = peekValue;
        Over(ref peeking, MathF.Abs(targetPeekValue - start) * RiseTime,
            progress => peekValue = Blend.Lerp(start, targetPeekValue, progress));
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => OnClick();

    /// <summary>Makes the crocodile snap and dive when the player taps it.</summary>
    public virtual void OnClick() => SnapAndDive();

    protected void SnapAndDive()
    {
        animator.SetTrigger("Snap");
        peeking?.Stop();
        peekValue = 0;
        Splash(eyesRefTransform, 1.25f);
        After(splashDelay, () => Splash(noseRefTransform, .8f));
    }

    void Splash(Transform target, float magnitude)
    {
        SplashController.Instance.DoSplash(target.Position with { Y = lakeSurface.waterLevel }, magnitude);
        aSource.PlayOneShot(SplashController.Instance.RandomSplashClip);
    }

    public void PlaySnapAudioClip() => aSource.PlayOneShot(snapAudioClip);

    public void FreakFreakables()
    {
        foreach (var animal in freakables) animal.FreakOut(Transform);
    }
}
