namespace Mobbi.PlayHouse;

/// <summary>
/// Panel with the five steps of the hand-washing game. Highlights the current step, and prompts an idle player every eight seconds.
/// </summary>
sealed class StepPanel : Component
{
    /// <summary>Number of prompts before one in which the hands also wave at the player.</summary>
    const int PromptsBeforeWave = 2;

    static readonly Wait revealInterval = Wait.Seconds(.35f);
    static readonly Wait promptInterval = Wait.Seconds(8);

    /// <summary>Change in scale of a pulsing image over normalised time (0 to 1). Undershoots before it returns to 0.</summary>
    static readonly KeyframeCurve pulse = new((0, 0), (.45f, .8f), (.8f, -.1f), (1, 0));

    public HandwashingController game = null!;
    public WashStep[] steps = [];
    public SoundClip? promptClip;

    Coroutine? pulsing;
    Coroutine? prompting;
    Coroutine? wobbling;
    int promptsSinceWave;

    WashStep CurrentStep => steps[game.CurrentState];

    /// <summary>Image that the player touches to perform the current step.</summary>
    UiImage Target => CurrentStep.Interaction;

    public void Reset()
    {
        promptsSinceWave = 0;
        foreach (var step in steps) step.Hide();
    }

    /// <summary>Coroutine that reveals the steps one after the other, each with its number and icon.</summary>
    public IEnumerator<Wait> RevealSteps()
    {
        foreach (var step in steps)
        {
            step.Number.Texture = step.InactiveNumber;
            PopUp(step.Number);
            PopUp(step.Icon);
            game.PlayOneShot(step.RevealClip);
            yield return revealInterval;
        }
    }

    void PopUp(UiImage image)
    {
        image.Alpha = 1;
        Over(.5f, progress => image.SetScale(progress + progress * pulse.Evaluate(progress)));
    }

    /// <summary>Highlights the first step in the panel before the player can perform it.</summary>
    public void PresentFirstStep()
    {
        HighlightCurrentStep();
        game.PlayOneShot(CurrentStep.RevealClip);
    }

    void HighlightCurrentStep()
    {
        foreach (var step in steps) step.SetHighlighted(step == CurrentStep);
    }

    public void BeginStep()
    {
        HighlightCurrentStep();
        foreach (var step in steps) step.SetInteractive(step == CurrentStep);
        bool isFirst = CurrentStep == steps[0];
        if (isFirst)
        {
            game.PlayOneShot(game.interactionSpawn);
            Prompt();
        }
        else PulseTarget(seconds: .4f, amplitude: .3f);
        promptsSinceWave = 0;
        Target.ReceivesTouches = true;
        Restart(ref prompting, PromptIdlePlayer());
    }

    void Prompt()
    {
        game.PlayOneShot(promptClip);
        WaveIfDue();
        Restart(ref wobbling, Wobble(Target.Transform));
    }

    void WaveIfDue()
    {
        bool isDue = promptsSinceWave >= PromptsBeforeWave || game.InteractionBubbles;
        promptsSinceWave = isDue ? 0 : promptsSinceWave + 1;
        if (isDue) game.handsController.Wave();
    }

    IEnumerator<Wait> Wobble(Transform target)
    {
        const float Seconds = 1.5f;
        const float MaxTilt = 15;
        const float ScaleAmplitude = .1f;
        yield return Over(Seconds, progress =>
        {
            target.LocalEulerAngles = new(0, 0, MaxTilt * HouseCurves.Wobble.Evaluate(progress));
            target.SetScale(1 + ScaleAmplitude * HouseCurves.Hops.Evaluate(progress));
        }, asLongAs: () => game.InteractionWaiting);
        target.LocalRotation = Quaternion.Identity;
    }

    void PulseTarget(float seconds, float amplitude)
    {
        var target = Target;
        Over(ref pulsing, seconds, progress => target.SetScale(1 + pulse.Evaluate(progress) * amplitude));
    }

    IEnumerator<Wait> PromptIdlePlayer()
    {
        yield return promptInterval;
        while (game.InteractionWaiting || game.InteractionBubbles)
        {
            Prompt();
            yield return promptInterval;
        }
    }

    /// <summary>Shrinks the touch target of the current step briefly, like a pressed button.</summary>
    public void PressTarget() => PulseTarget(seconds: .2f, amplitude: -.1f);

    /// <summary>Shrinks the touch target of the current step, and then starts the next step.</summary>
    public void CompleteStep()
    {
        const float ShrinkSeconds = .3f;
        const float NextStepDelay = .225f;
        var target = Target.Transform;
        var startScale = target.LocalScale;
        Over(ShrinkSeconds, progress => target.LocalScale = startScale - new Vector3(.5f * progress));
        After(NextStepDelay, game.NextStage);
    }
}
