using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>The engine of the touring plane. Marks in its clips, named like these methods, say what is heard when.</summary>
public sealed class Audio_BigPlaneEngine : Component, WW_Controller.ITransitionOutHandler
{
    public WW_Controller game = null!;

    SoundSource flyLoopSfxSource = null!;
    Coroutine? sweep;

    public void PlayIdleLoop() => game.PlayAudio(AudioId.Big_Plane_Engine_Idle_Loop, .5f);

    public void TurnOffGroundMotor() => game.StopAudio(AudioId.Big_Plane_Engine_Idle_Loop, 1);

    public void PlaneInitiatedTakeOff() => game.PlayAudio(AudioId.Big_Plane_Engine_Fly_Loop, 2);

    public void PlaneLanded() => game.StopAudio(AudioId.Big_Plane_Engine_Fly_Loop, 2);

    public IEnumerator<Wait> LandingAudioCoroutine() => EngineSweeps.Landing(flyLoopSfxSource);

    public IEnumerator<Wait> ThrustAudioCoroutine()
    {
        flyLoopSfxSource.Volume = 1;
        flyLoopSfxSource.Play();
        yield return Over(1.75f, t => flyLoopSfxSource.Pitch = 1 + .75f * MathF.Min(t * 1.75f / 1.5f, (1 - t) * 7),
            done: flyLoopSfxSource.Stop);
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
        this.Require<Animator>().EventReached += HandleMark;
    }

    protected override void OnDestroyed() => game.UnregisterTransitionOutHandler(this);

    void HandleMark(string mark)
    {
        switch (mark)
        {
            case nameof(PlayIdleLoop): PlayIdleLoop(); break;
            case nameof(TurnOffGroundMotor): TurnOffGroundMotor(); break;
            case nameof(PlaneInitiatedTakeOff): PlaneInitiatedTakeOff(); break;
            case nameof(PlaneLanded): PlaneLanded(); break;
            case nameof(ThrustAudioCoroutine) or nameof(LandingAudioCoroutine) when game.IsActiveScene:
                Restart(ref sweep, mark == nameof(ThrustAudioCoroutine) ? ThrustAudioCoroutine() : LandingAudioCoroutine());
                break;
        }
    }
}
