using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>Sings or plays one part of the carol. A tap begins and ends that.</summary>
public sealed class Tottle_SING : Tottle_FE
{
    /// <summary>The layer on which a hand with a bell is held up, or lies on a guitar.</summary>
    const int RightArmLayer = 1;

    public FigAnimation figAnimation;

    /// <summary>Its part of the music, in the loop and in the whole carol. Both are heard while it plays, and only then.</summary>
    public string[] stems = [];

    /// <summary>They begin and end together with this one.</summary>
    public Tottle_SING[] connectedFigs = [];

    /// <summary>Shown while it plays.</summary>
    public SceneObject[] playVFX = [];

    Coroutine? smoothReleaseArmControl;

    public enum FigAnimation { Sing, PlayJingleBells, PlayGuitar, Conduct }

    public bool IsPlaying { get; private set; }

    // In the right hand, so that it waves with the left.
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
            case FigAnimation.Conduct: TrySetState(new ConductingState()); break;
            default: PushExpression(HumanExpression.Singing, float.MaxValue, true); break;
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

    /// <returns>Whether it waves itself.</returns>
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

    /// <summary>The movement takes over the arm that held the bell up.</summary>
    IEnumerator<Wait> ReleaseArmControl(float duration)
    {
        yield return Over(duration, progress => animator.SetLayerWeight(RightArmLayer, 1 - progress));
    }
}
