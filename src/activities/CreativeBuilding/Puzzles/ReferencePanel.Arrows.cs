namespace Mobbi.CreativeBuilding;

/// <summary>The arrows beside the panel: on to the next model, and back to those that are built.</summary>
public partial class ReferencePanel
{
    /// <summary>Held for as long, in seconds, an arrow was not meant.</summary>
    const float LongPress = 1;

    /// <summary>Seconds for which an animator has to see a switch.</summary>
    const float SwitchTime = .2f;

    /// <summary>As visible as this, the arrow back need not fade in.</summary>
    const float VisibleFrom = .75f;

    static readonly int appearHash = Animator.Hash("Appear"), pulseHash = Animator.Hash("Pulse");

    static readonly Wait pulseDealy = Wait.Seconds(8);

    /// <summary>The first one has an animator with "Appear" and "Pulse"; the other one fades.</summary>
    public SceneObject? nextArrow, previousArrow;

    readonly RunToken fadeCoroutine = new(), arrowPulseCoroutine = new();
    double arrowPointerDownTime;

    public void LeftArrowPointerDown() => arrowPointerDownTime = Time.UnscaledNow;

    public void RightArrowPointerDown() => arrowPointerDownTime = Time.UnscaledNow;

    public void LeftArrowPointerUp()
    {
        if (Time.UnscaledNow - arrowPointerDownTime < LongPress) PreviousLevel();
    }

    public void RightArrowPointerUp()
    {
        if (Time.UnscaledNow - arrowPointerDownTime < LongPress) NextLevel();
    }

    public void NextLevelReveal() => NextLevelRevealUI();

    /// <summary>There is something to go on to.</summary>
    public void NextLevelRevealUI()
    {
        if (nextArrow.IsAlive())
        {
            nextArrow.IsActive = true;
            Run(SwitchFor(appearHash));
        }
        Run(PulseNowAndThen());
        if (View.CurrentNavigatedLevel > 0) LookBackThrough();
    }

    public void NextLevelHideUI()
    {
        nextArrow.OrNone()?.IsActive = false;
        arrowPulseCoroutine.Cancel();
    }

    /// <summary>There is something to go back to.</summary>
    public void LookBackThrough()
    {
        previousArrow.OrNone()?.IsActive = true;
        FadeArrow(1);
    }

    void NextLevel()
    {
        // The newest model has to be finished before there is another one.
        int begun = Controller.CurrentLevel;
        int last = Controller.BuildComplete && begun < Controller.MaxLevel ? begun : begun - 1;
        if (View.CurrentNavigatedLevel < last)
        {
            View.CurrentNavigatedLevel++;
            LookBackThrough();
            View.LevelTransition(1);
            if (View.CurrentNavigatedLevel == begun)
            {
                referenceImageCount++;
                // Its star may still be flying; the child has gone on.
                (isNewImage, isEnlarged, isCollectableObjectActive) = (true, false, false);
                ReferenceImageInteraction();
            }
        }
        if (View.CurrentNavigatedLevel >= last) NextLevelHideUI();
    }

    void PreviousLevel()
    {
        if (View.CurrentNavigatedLevel <= 0) return;
        if (isEnlarged) ReferenceImageInteraction();
        View.CurrentNavigatedLevel--;
        View.LevelTransition(-1);
        NextLevelRevealUI();
        if (View.CurrentNavigatedLevel == 0) FadeArrow(0);
    }

    /// <param name="target">1 fades it in, 0 out.</param>
    void FadeArrow(int target) => Run(Fade(target));

    IEnumerator<Wait> Fade(int target)
    {
        var run = fadeCoroutine.Next();
        if (previousArrow.OrNone()?.GetOrAdd<UiGroup>() is not { } look) yield break;
        look.BlocksTouches = target == 1;
        if (target == 1 && look.Alpha > VisibleFrom) yield break;
        for (float time = 0; time < 1; time += Time.Delta)
        {
            look.Alpha = target == 1 ? time : 1 - time;
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        look.Alpha = target;
        if (target == 0) previousArrow.OrNone()?.IsActive = false;
    }

    IEnumerator<Wait> PulseNowAndThen()
    {
        var run = arrowPulseCoroutine.Next();
        while (true)
        {
            yield return pulseDealy;
            if (!run.IsNewest) yield break;
            Controller.PlayPromptAudio();
            yield return Wait.For(Run(SwitchFor(pulseHash)));
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
    }

    IEnumerator<Wait> SwitchFor(int parameter)
    {
        var animator = nextArrow.OrNone()?.Get<Animator>();
        animator?.SetBool(parameter, true);
        yield return Wait.Seconds(SwitchTime);
        animator.OrNone()?.SetBool(parameter, false);
    }
}
