using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>The maze game of the yard: its horns, voices and the engine, which climbs by a fifth while a vehicle moves.</summary>
public sealed class MazeController : AbstractMazeController<MazeController>
{
    /// <summary>One semitone.</summary>
    const float Scale = 1.0594631f;

    public enum AudioType { None, WallHit, Attention, Hint, Celebration, StartMoving, Prompt }

    /// <summary>Has the engine's loop.</summary>
    public SoundSource loopingAudio = null!;

    public ParticleSystem[] confettiParticles = [];

    public string pieceAppearSound = "pop";
    public string startMovingSound = "digger_rev_small";
    public string celebrationSound = "celebration";
    public string truckWallCollisionSound = "truck_horn";
    public string diggerWallCollisionSound = "site_scoop";
    public string bulldozerWallCollisionSound = "bucket_big";
    public string triumphVOs = "vo_character_triumph";
    public string wallHitVOs = "vo_uh_oh";
    public string promptVOs = "vo_calling";

    string selectedPlayerWallCollisionSound = "";
    Coroutine? soundChange;
    double lastMoveStart = -1;

    public void PlayOneShotAudio(string sound)
    {
        if (IsActiveScene) Sound.Play(sound);
    }

    public void PlayOneShotAudio(AudioType type)
    {
        if (type is AudioType.WallHit or AudioType.Attention) PlayOneShotAudio(selectedPlayerWallCollisionSound);
        if (type is AudioType.WallHit) PlayOneShotAudio(wallHitVOs);
        if (type is AudioType.Hint or AudioType.Prompt) PlayOneShotAudio(promptVOs);
        if (type is AudioType.StartMoving) PlayOneShotAudio(startMovingSound);
        if (type is not AudioType.Celebration) return;
        PlayOneShotAudio(celebrationSound);
        PlayOneShotAudio(triumphVOs);
    }

    public void PlayMovingAgentAudio(bool playStartMovingClip)
    {
        if (!IsActiveScene) return;
        if (playStartMovingClip) PlayOneShotAudio(AudioType.StartMoving);
        PitchAndSetAudioVolume(7, 1, .25f);
        if (!loopingAudio.IsPlaying) loopingAudio.Play();
    }

    public void PlayIdleAgentAudio(bool immediate) => PitchAndSetAudioVolume(0, 0, immediate ? 0 : .5f);

    protected override void HandlePlayerSelection(Texture sprite)
    {
        selectedPlayerWallCollisionSound = sprite.Name switch
        {
            "Digger" => diggerWallCollisionSound,
            "Bulldozer" => bulldozerWallCollisionSound,
            _ => truckWallCollisionSound,
        };
        base.HandlePlayerSelection(sprite);
    }

    protected override void HandleCue(MazeCue cue)
    {
        switch (cue)
        {
            case MazeCue.WallsAppear: PlayOneShotAudio(pieceAppearSound); break;
            case MazeCue.Arrived: PlayOneShotAudio(AudioType.Prompt); break;
            case MazeCue.MoveStarted: HandleMoveStarted(); break;
            case MazeCue.MoveEnded: PlayIdleAgentAudio(immediate: false); break;
            case MazeCue.ButtonPressed: PlayOneShotAudio("button_press"); break;
            case MazeCue.VehicleTapped: PlayOneShotAudio(AudioType.Attention); break;
            case MazeCue.WallHit: PlayOneShotAudio(AudioType.WallHit); break;
            case MazeCue.Hint: PlayOneShotAudio(AudioType.Hint); break;
            case MazeCue.Left: PlayIdleAgentAudio(immediate: true); break;
            case MazeCue.Won:
                PlayIdleAgentAudio(immediate: true);
                PlayOneShotAudio(AudioType.Celebration);
                foreach (var confetti in confettiParticles) confetti.Play();
                break;
        }
    }

    // The drive onto the board reports its start twice in one frame, and two revs at once are twice as loud.
    void HandleMoveStarted()
    {
        PlayMovingAgentAudio(playStartMovingClip: Time.Now > lastMoveStart);
        lastMoveStart = Time.Now;
    }

    /// <param name="targetPitch">In semitones.</param>
    void PitchAndSetAudioVolume(float targetPitch, float targetVolume, float duration)
    {
        float pitch = loopingAudio.Pitch;
        float volume = loopingAudio.Volume;
        Over(ref soundChange, duration, progress =>
        {
            loopingAudio.Pitch = float.Lerp(pitch, MathF.Pow(Scale, targetPitch), progress);
            loopingAudio.Volume = float.Lerp(volume, targetVolume, progress);
        }, onComplete: targetVolume == 0 ? loopingAudio.Stop : null);
    }
}
