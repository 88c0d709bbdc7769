using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>Member of the choir, who sings or plays one part of the carol. A tap starts or stops this part.</summary>
public sealed class Tottle_SING : Tottle_FE
{
    // Index of the animation layer that keeps the singer's right arm raised, to hold a bell or a guitar.
    const int RightArmLayer = 1;

    // Time that the animation of an instrument takes to take control of the singer's right arm, in seconds.
    const float BellArmReleaseSeconds = 1;
    const float GuitarArmReleaseSeconds = .3f;

    public FigAnimation figAnimation;

    /// <summary>
    /// Names of the sound groups with the singer's part: one for the looping carol, and one for the carol that Santa conducts. The groups
    /// are muted while the singer is not performing.
    /// </summary>
    public string[] stems = [];

    /// <summary>Singers who start and stop together with this singer.</summary>
    public Tottle_SING[] connectedFigs = [];

    /// <summary>Particle effects that are visible while the singer performs.</summary>
    public SceneObject[] playVFX = [];

    Coroutine? smoothReleaseArmControl;

    public enum FigAnimation { Sing, PlayJingleBells, PlayGuitar, Conduct }

    public bool IsPlaying { get; private set; }

    // Whether the singer holds an instrument in the right hand, and therefore waves with the left hand.
    bool HoldsInstrument => figAnimation is FigAnimation.PlayJingleBells or FigAnimation.PlayGuitar;

    float ArmLift => figAnimation == FigAnimation.PlayGuitar ? .3f : .5f;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (HoldsInstrument) animator.SetRightArmLiftAmount(ArmLift);
        UpdateSoundAndEffects();
    }

    void UpdateSoundAndEffects()
    {
        foreach (string stem in stems) Sound.GetGroup(stem).IsMuted = !IsPlaying;
        foreach (var effect in playVFX) effect.IsActive = IsPlaying;
    }

    public void StartFig()
    {
        IsPlaying = true;
        StartAnimation();
        UpdateSoundAndEffects();
    }

    public void StopFig()
    {
        IsPlaying = false;
        StopAnimation();
        UpdateSoundAndEffects();
    }

    public void StartAnimation()
    {
        switch (figAnimation)
        {
            case FigAnimation.PlayJingleBells:
                TrySetState(new PlayingBellState());
                ReleaseArmControl(BellArmReleaseSeconds);
                break;
            case FigAnimation.PlayGuitar:
                TrySetState(new PlayingGuitarState());
                ReleaseArmControl(GuitarArmReleaseSeconds);
                break;
            case FigAnimation.Conduct:
                TrySetState(new ConductingState());
                break;
            default:
                PushExpression(HumanExpression.Singing, float.MaxValue, overwritePreviousExpressions: true);
                break;
        }
    }

    /// <summary>
    /// Gradually hands control of the singer's right arm from its animation layer to the animation of the current state.
    /// </summary>
    void ReleaseArmControl(float seconds) =>
        Over(ref smoothReleaseArmControl, seconds, progress => animator.SetLayerWeight(RightArmLayer, 1 - progress));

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

    /// <summary>Makes the singer and all connected singers wave. Returns whether this singer waves.</summary>
    /// <param name="target">Transform at which the singers wave, or null.</param>
    public bool WaveConnectedFigsAt(Transform? target)
    {
        foreach (var other in connectedFigs) other.WaveAt(target);
        return WaveAt(target);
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
}
