using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Plays the plane's engine sounds in response to animation events. Each event is named after the method it calls.</summary>
public sealed class Audio_BigPlaneEngine : Component, WW_Controller.ITransitionOutHandler
{
    const float ThrustSeconds = 1.75f;

    public WW_Controller game = null!;

    SoundSource flyLoopSfxSource = null!;
    Coroutine? sweep;

    public void PlayIdleLoop() => game.PlayAudio(AudioId.Big_Plane_Engine_Idle_Loop, fade: .5f);

    public void TurnOffGroundMotor() => game.StopAudio(AudioId.Big_Plane_Engine_Idle_Loop, fade: 1);

    public void PlaneInitiatedTakeOff() => game.PlayAudio(AudioId.Big_Plane_Engine_Fly_Loop, fade: 2);

    public void PlaneLanded() => game.StopAudio(AudioId.Big_Plane_Engine_Fly_Loop, fade: 2);

    public IEnumerator<Wait> LandingAudioCoroutine() => EngineSounds.Landing(flyLoopSfxSource);

    public IEnumerator<Wait> ThrustAudioCoroutine()
    {
        flyLoopSfxSource.Volume = 1;
        flyLoopSfxSource.Play();
        yield return Over(ThrustSeconds, t => flyLoopSfxSource.Pitch = GetThrustPitch(t), onComplete: flyLoopSfxSource.Stop);
    }

    // Returns the pitch of an engine that speeds up slowly and slows down quickly.
    static float GetThrustPitch(float progress)
    {
        const float RiseSeconds = 1.5f;
        const float PitchRise = .75f;
        const float FallSeconds = ThrustSeconds - RiseSeconds;
        float rise = progress * ThrustSeconds / RiseSeconds;
        float fall = (1 - progress) * (ThrustSeconds / FallSeconds);
        return 1 + PitchRise * MathF.Min(rise, fall);
    }

    public void OnTransitionOut()
    {
        sweep?.Stop();
        flyLoopSfxSource.Stop();
    }

    protected override void OnStarted()
    {
        flyLoopSfxSource = Object.AddLoopSource(game.AudioAsset, nameof(AudioId.Big_Plane_Engine_Fly_Loop));
        game.RegisterTransitionOutHandler(this);
        this.Require<Animator>().EventReached += HandleAnimationEvent;
    }

    protected override void OnDestroyed() => game.UnregisterTransitionOutHandler(this);

    void HandleAnimationEvent(string name)
    {
        switch (name)
        {
            case nameof(PlayIdleLoop): PlayIdleLoop(); break;
            case nameof(TurnOffGroundMotor): TurnOffGroundMotor(); break;
            case nameof(PlaneInitiatedTakeOff): PlaneInitiatedTakeOff(); break;
            case nameof(PlaneLanded): PlaneLanded(); break;
            case nameof(ThrustAudioCoroutine) when game.IsActiveScene: Restart(ref sweep, ThrustAudioCoroutine()); break;
            case nameof(LandingAudioCoroutine) when game.IsActiveScene: Restart(ref sweep, LandingAudioCoroutine()); break;
        }
    }
}
