namespace Mobbi.PlayHouse;

/// <summary>
/// Component for a panel with the five steps of the hand-washing game. It highlights the current step, and prompts the player every eight
/// seconds.
/// </summary>
sealed class StepPanel : Component
{
    /// <summary>Number of prompts in a step after which the hands wave too.</summary>
    const int TimeoutWaveTrigger = 2;

    const float DimmedNumberAlpha = 85 / 255f;

    static readonly Wait iconRevealDelay = Wait.Seconds(.35f);
    static readonly Wait timeoutDelay = Wait.Seconds(8);

    public HandwashingController game = null!;
    public WashStep[] steps = [];
    public KeyframeCurve timeoutWobbleAnimation = HouseCurves.Wobble;
    public KeyframeCurve timeoutScaleAnimation = HouseCurves.Hops;
    public KeyframeCurve clickScaleAnimation = new((0, 0), (.45f, .8f), (.8f, -.1f), (1, 0));
    public SoundClip? timeoutPrompt;

    Coroutine? scaling;
    Coroutine? idleTimer;
    Coroutine? wobbling;
    int waveTimeoutCount;

    Transform Current => steps[game.CurrentState].Interaction.Transform;

    public void ToggleIcons()
    {
        waveTimeoutCount = 0;
        foreach (var step in steps)
        {
            SetVisibility(step.Number, visibility: false);
            SetVisibility(step.Icon, visibility: false);
            step.Interaction.Object.IsActive = false;
        }
    }

    public IEnumerator<Wait> ShowIcons()
    {
        foreach (var step in steps)
        {
            SetInactiveSprite(step, isCurrent: false);
            ScaleUp(step.Number);
            ScaleUp(step.Icon);
            game.PlayOneShot(step.IconChange);
            yield return iconRevealDelay;
        }
    }

    public void ShowFirstInteraction()
    {
        ShowStep(steps[0]);
        game.PlayOneShot(steps[0].IconChange);
    }

    public void SetState(int activeState)
    {
        var current = steps[activeState];
        ShowStep(current);
        ResetInteractions(current);
        if (activeState == 0)
        {
            game.PlayOneShot(game.interactionSpawn);
            Restart(ref wobbling, WobbleAsPrompt(Current));
        }
        else StartInteractiveScale(1);
        waveTimeoutCount = 0;
        current.Interaction.ReceivesTouches = true;
        Restart(ref idleTimer, PromptAfterTimeout());
    }

    /// <summary>Plays a short scale animation on the object that the player has to touch in the current step.</summary>
    public void AnimatePress() => PulseScale(duration: .2f, -.1f);

    /// <summary>
    /// Shrinks the object of the current step, such as the soap dispenser. The next step begins shortly before the end of the animation.
    /// </summary>
    public void StartDisappearScale()
    {
        const float ShrinkSeconds = .3f;
        const float NextStageDelay = .225f;
        var target = Current;
        var startScale = Current.LocalScale;
        Over(ShrinkSeconds, progress => target.LocalScale = startScale - new Vector3(.5f * progress));
        After(NextStageDelay, game.NextStage);
    }

    static void SetVisibility(UiImage image, bool visibility) => image.Colour = RgbaColour.White.WithAlpha(visibility ? 1 : 0);

    void StartInteractiveScale(int direction) => PulseScale(.4f, .3f * direction);

    void ResetInteractions(WashStep current)
    {
        foreach (var step in steps)
        {
            step.Interaction.Object.IsActive = step == current;
            step.Interaction.Transform.LocalRotation = Quaternion.Identity;
            step.Interaction.Transform.LocalScale = Vector3.One;
        }
    }

    void ShowStep(WashStep current)
    {
        foreach (var step in steps)
        {
            bool isCurrent = step == current;
            SetInactiveSprite(step, isCurrent);
            SetInactiveColor(step, isCurrent);
            SetInactiveSize(step, isCurrent);
        }
    }

    static void SetInactiveSprite(WashStep step, bool isCurrent) =>
        step.Number.Texture = isCurrent ? step.ActiveNumberSprite : step.DeactiveNumberSprite;

    static void SetInactiveColor(WashStep step, bool isCurrent)
    {
        step.Number.Alpha = isCurrent ? 1 : DimmedNumberAlpha;
        step.Icon.Alpha = isCurrent ? 1 : step.DimmedIconAlpha;
    }

    static void SetInactiveSize(WashStep step, bool isCurrent)
    {
        var scale = new Vector3(isCurrent ? 1.25f : 1);
        step.Icon.Transform.LocalScale = scale;
        step.Number.Transform.LocalScale = scale;
    }

    void ScaleUp(UiImage image)
    {
        SetVisibility(image, visibility: true);
        Over(.5f, progress => image.SetScale(progress + progress * clickScaleAnimation.Evaluate(progress)));
    }

    void PulseScale(float duration, float scaleMultiplier)
    {
        var target = Current;
        Over(ref scaling, duration, progress => target.SetScale(1 + clickScaleAnimation.Evaluate(progress) * scaleMultiplier));
    }

    IEnumerator<Wait> PromptAfterTimeout()
    {
        yield return timeoutDelay;
        while (game.InteractionWaiting || game.InteractionBubbles)
        {
            Restart(ref wobbling, WobbleAsPrompt(Current));
            yield return timeoutDelay;
        }
    }

    IEnumerator<Wait> WobbleAsPrompt(Transform target)
    {
        const float Seconds = 1.5f;
        const float MaxTilt = 15;
        const float ScaleAmplitude = .1f;
        game.PlayOneShot(timeoutPrompt);
        bool isWaveDue = waveTimeoutCount >= TimeoutWaveTrigger || game.InteractionBubbles;
        waveTimeoutCount = isWaveDue ? 0 : waveTimeoutCount + 1;
        if (isWaveDue) game.handsController.Wave();
        yield return Over(Seconds, progress =>
        {
            target.LocalEulerAngles = new(0, 0, MaxTilt * timeoutWobbleAnimation.Evaluate(progress));
            target.SetScale(1 + ScaleAmplitude * timeoutScaleAnimation.Evaluate(progress));
        }, asLongAs: () => game.InteractionWaiting);
        target.LocalRotation = Quaternion.Identity;
    }
}
