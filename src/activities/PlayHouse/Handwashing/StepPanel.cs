namespace Mobbi.PlayHouse;

/// <summary>Shows the five steps and which one is next, and asks for it every eight seconds.</summary>
sealed class StepPanel : Component
{
    const int TimeoutWaveTrigger = 2;

    static readonly Wait iconRevealDelay = Wait.Seconds(.35f);
    static readonly Wait timeoutDelay = Wait.Seconds(8);

    public HandwashingController game = null!;
    public WashStep[] steps = [];
    public KeyCurve timeoutWobbleAnimation = HouseCurves.Wobble;
    public KeyCurve timeoutScaleAnimation = HouseCurves.Hops;
    public KeyCurve clickScaleAnimation = new((0, 0), (.45f, .8f), (.8f, -.1f), (1, 0));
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
            SetVisibility(step.Number, false);
            SetVisibility(step.Icon, false);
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

    public void FirstInteraction()
    {
        ShowStep(0);
        game.PlayOneShot(steps[0].IconChange);
    }

    public void SetState(int activeState)
    {
        ShowStep(activeState);
        foreach (var step in steps)
        {
            step.Interaction.Object.IsActive = step == steps[activeState];
            step.Interaction.Transform.LocalRotation = Quaternion.Identity;
            step.Interaction.Transform.LocalScale = Vector3.One;
        }
        if (activeState > 0) StartInteractiveScale(1);
        else
        {
            game.PlayOneShot(game.interactionSpawn);
            Restart(ref wobbling, TimeoutWobble(Current));
        }
        waveTimeoutCount = 0;
        steps[activeState].Interaction.ReceivesTouches = true;
        Restart(ref idleTimer, InteractionTimeout());
    }

    public void Press() => InteractiveScale(.2f, -.1f);

    /// <summary>The current step's object shrinks, and the next step takes over before it is gone.</summary>
    public void StartDisappearScale()
    {
        var target = Current;
        var from = Current.LocalScale;
        Over(.3f, progress => target.LocalScale = from - new Vector3(.5f * progress));
        After(.225f, game.NextStage);
    }

    static void SetVisibility(UiImage image, bool visibility) => image.Colour = Tint.White.WithAlpha(visibility ? 1 : 0);

    void StartInteractiveScale(int direction) => InteractiveScale(.4f, .3f * direction);

    void ShowStep(int current)
    {
        foreach (var step in steps)
        {
            bool isCurrent = step == steps[current];
            SetInactiveSprite(step, isCurrent);
            SetInactiveColor(step, isCurrent);
            SetInactiveSize(step, isCurrent);
        }
    }

    static void SetInactiveSprite(WashStep step, bool isCurrent) =>
        step.Number.Texture = isCurrent ? step.ActiveNumberSprite : step.DeactiveNumberSprite;

    static void SetInactiveColor(WashStep step, bool isCurrent)
    {
        step.Number.Alpha = isCurrent ? 1 : 85 / 255f;
        step.Icon.Alpha = isCurrent ? 1 : step.DimmedIconAlpha;
    }

    static void SetInactiveSize(WashStep step, bool isCurrent) =>
        step.Number.Transform.LocalScale = step.Icon.Transform.LocalScale = new(isCurrent ? 1.25f : 1);

    void ScaleUp(UiImage image)
    {
        SetVisibility(image, true);
        Over(.5f, progress => image.Resize(progress + progress * clickScaleAnimation.Evaluate(progress)));
    }

    void InteractiveScale(float duration, float scaleMultiplier)
    {
        var target = Current;
        Over(ref scaling, duration, progress => target.Resize(1 + clickScaleAnimation.Evaluate(progress) * scaleMultiplier));
    }

    IEnumerator<Wait> InteractionTimeout()
    {
        yield return timeoutDelay;
        while (game.InteractionWaiting || game.InteractionBubbles)
        {
            Restart(ref wobbling, TimeoutWobble(Current));
            yield return timeoutDelay;
        }
    }

    IEnumerator<Wait> TimeoutWobble(Transform target)
    {
        game.PlayOneShot(timeoutPrompt);
        if (waveTimeoutCount++ >= TimeoutWaveTrigger || game.InteractionBubbles)
        {
            waveTimeoutCount = 0;
            game.handsController.Wave();
        }
        yield return Over(1.5f, progress =>
        {
            target.LocalAngles = new(0, 0, 15 * timeoutWobbleAnimation.Evaluate(progress));
            target.Resize(1 + .1f * timeoutScaleAnimation.Evaluate(progress));
        }, asLongAs: () => game.InteractionWaiting);
        target.LocalRotation = Quaternion.Identity;
    }
}
