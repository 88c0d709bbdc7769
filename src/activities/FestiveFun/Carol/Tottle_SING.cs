using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>Member of the choir, who sings or plays one part of the carol. A tap starts or stops the part.</summary>
public sealed class Tottle_SING : Tottle_FE
{
    // Animation layer that holds the right arm up, with a bell or on a guitar.
    const int RightArmLayer = 1;

    public FigAnimation figAnimation;

    /// <summary>Sound groups of the part, in the looping and in the conducted carol. They are muted unless the figure plays.</summary>
    public string[] stems = [];

    /// <summary>Figures that start and stop together with this one.</summary>
    public Tottle_SING[] connectedFigs = [];

    /// <summary>Effects that are shown while the figure plays.</summary>
    public SceneObject[] playVFX = [];

    Coroutine? smoothReleaseArmControl;

    public enum FigAnimation { Sing, PlayJingleBells, PlayGuitar, Conduct }

    public bool IsPlaying { get; private set; }

    // Figures hold instruments in the right hand, and wave with the left.
    bool HoldsInstrument => figAnimation is FigAnimation.PlayJingleBells or FigAnimation.PlayGuitar;

    float ArmLift => figAnimation == FigAnimation.PlayGuitar ? .3f : .5f;

    public void StartFig()
    {
        IsPlaying = true;
        StartAnimation();
        Show();
    }

    public void StopFig()
    {
        IsPlaying = false;
        StopAnimation();
        Show();
    }

    public void StartAnimation()
    {
        switch (figAnimation)
        {
            case FigAnimation.PlayJingleBells:
                TrySetState(new PlayingBellState());
                Restart(ref smoothReleaseArmControl, ReleaseArmControl(1));
                break;
            case FigAnimation.PlayGuitar:
                TrySetState(new PlayingGuitarState());
                Restart(ref smoothReleaseArmControl, ReleaseArmControl(.3f));
                break;
            case FigAnimation.Conduct:
                TrySetState(new ConductingState());
                break;
            default:
                PushExpression(HumanExpression.Singing, float.MaxValue, true);
                break;
        }
    }

    public void StopAnimation()
    {
        if (figAnimation == FigAnimation.Sing)
        {
            ClearExpressions();
            return;
        }
        if (HoldsInstrument)
        {
            smoothReleaseArmControl?.Stop();
            animator.SetRightArmLiftAmount(ArmLift);
        }
        TrySetState(new IdleState());
    }

    /// <summary>Makes the figure and its connected figures wave. Returns whether the figure itself waves.</summary>
    public bool WaveConnectedFigsAt(Transform? target)
    {
        foreach (var other in connectedFigs) other.WaveAt(target);
        return WaveAt(target);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (HoldsInstrument) animator.SetRightArmLiftAmount(ArmLift);
        Show();
    }

    protected override void HandleTap()
    {
        var scene = SceneController_SING.Instance;
        if (scene.IsOneShotQueued) return;
        if (IsPlaying)
        {
            StopFig();
            foreach (var other in connectedFigs) other.StopFig();
            scene.SingerStopped();
            return;
        }
        scene.SingerStarting();
        StartFig();
        foreach (var other in connectedFigs) other.StartFig();
    }

    void Show()
    {
        foreach (string stem in stems) Sound.Group(stem).IsMuted = !IsPlaying;
        foreach (var effect in playVFX) effect.IsActive = IsPlaying;
    }

    /// <summary>Gradually gives the control of the right arm from the layer that holds it up to the animation of the state.</summary>
    IEnumerator<Wait> ReleaseArmControl(float duration)
    {
        yield return Over(duration, progress => animator.SetLayerWeight(RightArmLayer, 1 - progress));
    }
}
