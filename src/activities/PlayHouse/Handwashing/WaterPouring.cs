namespace Mobbi.PlayHouse;

/// <summary>Running water in the hand-washing game, for the wetting and rinsing steps. Runs for 3.8 seconds each time.</summary>
sealed class WaterPouring : Component
{
    /// <summary>Y coordinate at which the water splash starts to grow, relative to its parent.</summary>
    const float MinSplashHeight = 173.2f;

    /// <summary>Y coordinate of the fully grown water splash, relative to its parent.</summary>
    const float MaxSplashHeight = 280;

    /// <summary>Scale of the fully grown water splash.</summary>
    const float SplashSize = 4.65f;

    static readonly Wait stopDelay = Wait.Seconds(3.8f);
    static readonly Wait growDelay = Wait.Seconds(.3f);
    static readonly Wait shrinkDelay = Wait.Seconds(.8f);

    public HandwashingController game = null!;
    public Animator waterAnimator = null!;
    public Animator wetAnimator = null!;
    public Animator rinseAnimator = null!;
    public UiImage activeInteractionWet = null!;
    public UiImage activeInteractionRinse = null!;
    public UiImage splashBackground = null!;
    public SceneObject waterRenderImage = null!;

    /// <summary>Images of water drops on the hands. They appear during the rinsing step, and are wiped off with the towel.</summary>
    public UiImage[] wetHandsImages = [];

    public KeyframeCurve backgroundSplashWobbleAnimation = new((0, 0), (.12f, .1f), (.37f, -.08f), (.62f, .12f), (.87f, -.08f), (1, 0));
    public SoundClip waterStart = null!;
    public SoundClip waterLoop = null!;
    public SoundClip waterEnd = null!;

    Coroutine? wetting;

    public void ToggleWater()
    {
        splashBackground.Object.IsActive = false;
        wetHandsImages.Hide();
    }

    public void StartWater()
    {
        const float FlowDelay = .1f;
        OpenTap();
        game.handsController.HandStage();
        game.handsController.WowKid();
        RunCoroutine(FillTapTimer());
        After(FlowDelay, StartFlow);
    }

    void OpenTap()
    {
        var handle = game.InteractionRinse ? rinseAnimator : wetAnimator;
        var touchArea = game.InteractionRinse ? activeInteractionRinse : activeInteractionWet;
        handle.SetBool("Fill", true);
        touchArea.ReceivesTouches = false;
        waterRenderImage.IsActive = true;
    }

    /// <summary>Coroutine that turns off the water after a delay, and then starts the next step of the hand-washing game.</summary>
    IEnumerator<Wait> FillTapTimer()
    {
        const float NextStepDelay = .6f;
        yield return stopDelay;
        TurnOff();
        game.PlayOneShot(waterEnd);
        game.SetWaitingAction();
        yield return Wait.Seconds(NextStepDelay);
        game.NextStage();
    }

    void TurnOff()
    {
        waterAnimator.SetBool("Running", false);
        wetAnimator.SetBool("Fill", false);
        rinseAnimator.SetBool("Fill", false);
        game.StopLoop();
    }

    void StartFlow()
    {
        waterAnimator.SetBool("Running", true);
        RunCoroutine(SplashGrow());
        game.waterDroplets.StartWaterSequence();
    }

    IEnumerator<Wait> SplashGrow()
    {
        const float GrowthSeconds = .3f;
        yield return growDelay;
        splashBackground.Object.IsActive = true;
        game.PlayOneShot(waterStart);
        game.PlayLoop(waterLoop);
        yield return Over(GrowthSeconds, progress => ShowSplash(progress, SplashSize));
        RunCoroutine(BackgroundSplashWobble());
    }

    /// <summary>Sets the position and scale of the water splash.</summary>
    /// <param name="progress">Growth of the splash, from 0 (invisible) to 1 (fully grown).</param>
    /// <param name="size">Scale of the fully grown splash.</param>
    void ShowSplash(float progress, float size)
    {
        splashBackground.Rect.AnchoredPosition = new(0, float.Lerp(MinSplashHeight, MaxSplashHeight, progress));
        splashBackground.SetScale(size * progress);
    }

    IEnumerator<Wait> BackgroundSplashWobble()
    {
        const float LoopSeconds = 2.5f;
        const float SizeChange = 2.5f;
        for (float time = 0; game.IsWaterRunning; time += Time.Delta)
        {
            float wobble = backgroundSplashWobbleAnimation.Evaluate(time / LoopSeconds % 1);
            ShowSplash(1, SplashSize + SizeChange * wobble);
            yield return Wait.NextFrame;
        }
        RunCoroutine(SplashShrink());
    }

    IEnumerator<Wait> SplashShrink()
    {
        const float ShrinkSeconds = .5f;
        yield return shrinkDelay;
        float size = splashBackground.GetScale();
        yield return Over(ShrinkSeconds, progress => ShowSplash(1 - progress, size));
        splashBackground.Object.IsActive = false;
    }

    public void StartWettingHands()
    {
        const float WettingSeconds = 4.5f;
        foreach (var wet in wetHandsImages) wet.Object.IsActive = true;
        Over(ref wetting, WettingSeconds, WettingHands);
    }

    void WettingHands(float progress)
    {
        const float WetAlpha = .65f;
        foreach (var wet in wetHandsImages) wet.Alpha = WetAlpha * progress;
    }

    /// <summary>Stops the water drops on the hands from becoming more visible. Called when the towel begins to dry the hands.</summary>
    public void StopWettingHands() => wetting?.Stop();

    public void StopWater()
    {
        TurnOff();
        waterRenderImage.IsActive = false;
    }
}
