using AudioId = Mobbi.FoodFun.CakeAwayController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>The driver. A press on her starts the van or spurs it on; while it stands she waves and looks at the child.</summary>
public sealed class CakeAwayCakeLady : Human
{
    /// <summary>Seconds of the longest press that is a tap.</summary>
    const float MaxClickSeconds = .3f;

    Coroutine? looking;
    Coroutine? timeout;
    bool isDriving;
    bool hasWaved;
    double pointerDownTimer;
    double readyAt;

    static CakeAwayController Game => CakeAwayController.Instance!;

    public override bool CanBeDragged => false;

    public void SetDriving(bool value) => animator.SetBool("isDriving", isDriving = value);

    public void CakeLadyStartDriving()
    {
        Game.PlayAudio(AudioId.CakeLadyWoohooSound);
        ObjectOfInterest = null;
        animator.SetTrigger("startDriving");
        SetDriving(true);
    }

    public void CakeLadySurprise()
    {
        Game.PlayAudio(AudioId.CakeLadyWoohooSound);
        animator.SetTrigger("Surprised");
    }

    public void CakeLadyCakeCelebration()
    {
        animator.SetTrigger("cakeCelebration");
        SetTemporaryObjectOfInterest(Camera.For(this).Transform, 3, true);
    }

    public void HandleTransitionComplete()
    {
        Restart(ref timeout, TimeoutCall());
        StartLookAtCamera();
    }

    public void StartLookAtCamera() => Restart(ref looking, LookAtCamera());

    public override bool CanLookAround() => !isDriving;

    public override void WaveAt(Transform waveTarget)
    {
        if (isDriving) return;
        hasWaved = true;
        base.WaveAt(Camera.For(this).Transform);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        pointerDownTimer = Time.Now;
        Game.cakeAwayVan.StartDriving();
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        if (Time.Now - pointerDownTimer >= MaxClickSeconds || Time.Now < readyAt) return;
        readyAt = Time.Now + 2;
        WaveAt(Camera.For(this).Transform);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetSitPoseActive(true);
    }

    IEnumerator<Wait> LookAtCamera()
    {
        while (!isDriving)
        {
            SetTemporaryObjectOfInterest(Camera.For(this).Transform, 8, true);
            yield return Wait.Seconds(11);
        }
    }

    /// <summary>A wave in between stands in for the next prompt.</summary>
    IEnumerator<Wait> TimeoutCall()
    {
        while (true)
        {
            hasWaved = false;
            yield return Wait.Seconds(9);
            if (hasWaved || isDriving
                || Game is not { IsActiveScene: true, IsCakeUIVisible: false, cakeAwayUIController.IsMaximized: false }) continue;
            WaveAt(Camera.For(this).Transform);
            if (Chance.Happens(.6f)) Game.cakeAwayVan.CallVanBeep();
        }
    }
}
