using AudioId = Mobbi.FoodFun.CakeAwayController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Cake van driver. Pressing her starts the van or speeds it up. While the van is stationary, she waves and looks at the player.
/// </summary>
public sealed class CakeAwayCakeLady : Human
{
    /// <summary>Maximum press duration that counts as a tap, in seconds.</summary>
    const float MaxTapSeconds = .3f;

    /// <summary>Cooldown before another tap makes the driver wave again, in seconds.</summary>
    const float WaveCooldown = 2;

    Coroutine? lookRoutine;
    Coroutine? timeoutRoutine;
    bool isDriving;
    bool hasWaved;
    double pointerDownTimer;
    double nextWaveTime;

    static CakeAwayController Game => CakeAwayController.Instance!;

    public override bool CanBeDragged => false;

    protected override void OnStarted()
    {
        base.OnStarted();
        SetSitPoseActive(true);
    }

    public void SetDriving(bool value)
    {
        isDriving = value;
        animator.SetBool("isDriving", value);
    }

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
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 3, overrideCurrent: true);
    }

    public void HandleTransitionComplete()
    {
        Restart(ref timeoutRoutine, TimeoutCall());
        StartLookAtCamera();
    }

    /// <summary>
    /// Coroutine that prompts an idle player: the driver waves at regular intervals, unless she has just waved for another reason.
    /// </summary>
    IEnumerator<Wait> TimeoutCall()
    {
        while (true)
        {
            hasWaved = false;
            yield return Wait.Seconds(9);
            bool canPrompt = Game is { IsActiveScene: true, IsCakeUIVisible: false, cakeAwayUIController.IsMaximized: false };
            if (hasWaved || isDriving || !canPrompt) continue;
            WaveAtCamera();
            if (GameRandom.Happens(.6f)) Game.cakeAwayVan.CallVanBeep();
        }
    }

    public void StartLookAtCamera() => Restart(ref lookRoutine, LookAtCamera());

    IEnumerator<Wait> LookAtCamera()
    {
        while (!isDriving)
        {
            SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 8, overrideCurrent: true);
            yield return Wait.Seconds(11);
        }
    }

    public override bool CanLookAround() => !isDriving;

    public void WaveAtCamera() => WaveAt(Camera.GetCameraOf(this).Transform);

    public override void WaveAt(Transform waveTarget)
    {
        if (isDriving) return;
        hasWaved = true;
        base.WaveAt(waveTarget);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        pointerDownTimer = Time.Now;
        Game.cakeAwayVan.StartDriving();
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        if (Time.Now - pointerDownTimer >= MaxTapSeconds || Time.Now < nextWaveTime) return;
        nextWaveTime = Time.Now + WaveCooldown;
        WaveAtCamera();
    }
}
