using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>Choir member who sings or plays one part of the carol. Tapping the figure starts or stops its part.</summary>
public sealed class Tottle_SING : Tottle_FE
{
    // Index of the animation layer that keeps the singer's right arm raised, to hold a bell or a guitar.
    const int RightArmLayer = 1;

    // Blend time from the playing animation back to the raised arm, in seconds.
    const float ArmRaiseSeconds = .25f;

    public FigAnimation figAnimation;

    /// <summary>
    /// Names of the sound groups for the singer's part, in the looping carol and in the one conducted by Santa. Muted while the singer is
    /// not performing.
    /// </summary>
    public string[] stems = [];

    /// <summary>Singers who start and stop together with this one.</summary>
    public Tottle_SING[] connectedFigs = [];

    /// <summary>Particle effects shown while the singer is performing.</summary>
    public SceneObject[] playVFX = [];

    Coroutine? armBlend;

    public enum FigAnimation { Sing, PlayJingleBells, PlayGuitar, Conduct }

    public bool IsPlaying { get; private set; }

    // Arm pose of the performing singer, or null if the singer only sings.
    MusicPose? Pose => MusicPose.For(figAnimation);

    protected override void OnStarted()
    {
        base.OnStarted();
        RaiseInstrument();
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
        if (Pose is not { } pose)
        {
            PushExpression(HumanExpression.Singing, float.MaxValue, overwritePreviousExpressions: true);
            return;
        }
        TrySetState(pose.CreateState());
        if (pose.Instrument is { } instrument) ReleaseArmControl(instrument.ArmReleaseSeconds);
    }

    /// <summary>
    /// Gradually blends out the animation layer that raises the singer's right arm, so that the current state animates the arm instead.
    /// </summary>
    /// <param name="seconds">Blend time in seconds.</param>
    void ReleaseArmControl(float seconds) => BlendArmControl(1, 0, seconds);

    void BlendArmControl(float from, float to, float seconds) =>
        Over(ref armBlend, seconds, progress => animator.SetLayerWeight(RightArmLayer, float.Lerp(from, to, progress)));

    public void StopAnimation()
    {
        if (Pose is null)
        {
            ClearExpressions();
            return;
        }
        RaiseInstrument();
        TrySetState(new IdleState());
    }

    // Raises the right arm if it holds an instrument. The left hand remains free for waving.
    void RaiseInstrument()
    {
        if (Pose?.Instrument is not { } instrument) return;
        float weight = animator.animator.GetLayerWeight(RightArmLayer);
        animator.SetRightArmLiftAmount(instrument.ArmLift);
        // Blends the layer in again. Otherwise, an arm that has just played the instrument would jump.
        BlendArmControl(weight, 1, ArmRaiseSeconds);
    }

    /// <summary>Makes the singer and all connected singers wave. Returns whether this singer waves.</summary>
    /// <param name="target">Transform that the singers wave at, or null.</param>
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
