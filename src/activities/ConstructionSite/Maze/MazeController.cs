using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>
/// Controller of the maze game in the construction yard, with the horns, the voices and the engine sounds of the vehicles. The pitch of the
/// engine rises by a fifth while a vehicle moves.
/// </summary>
public sealed class MazeController : AbstractMazeController<MazeController>
{
    public enum AudioType { None, WallHit, Attention, Hint, Celebration, StartMoving, Prompt }

    /// <summary>Frequency ratio of a semitone, with which the pitch of the engine sound is calculated.</summary>
    const float SemitoneRatio = 1.0594631f;

    /// <summary>Pitch of the engine sound while a vehicle moves, in semitones above its original pitch.</summary>
    const float MovingPitch = 7;

    /// <summary>Sound source that plays the looping engine sound of the chosen vehicle.</summary>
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

    /// <summary>Images of the digger, which sounds different from the truck when it hits a wall.</summary>
    internal MazeVehicleSprites digger = null!;

    /// <summary>Images of the bulldozer, which has a wall sound of its own, too.</summary>
    internal MazeVehicleSprites bulldozer = null!;

    string selectedPlayerWallCollisionSound = "";

    /// <summary>Coroutine that fades the engine sound of the chosen vehicle.</summary>
    Coroutine? soundChange;

    double lastMoveStart = double.NegativeInfinity;

    public void PlayOneShotAudio(string sound)
    {
        if (IsActiveScene) Sound.Play(sound);
    }

    public void PlayOneShotAudio(AudioType type)
    {
        foreach (string sound in GetSounds(type)) PlayOneShotAudio(sound);
    }

    string[] GetSounds(AudioType type) => type switch
    {
        AudioType.WallHit => [selectedPlayerWallCollisionSound, wallHitVOs],
        AudioType.Attention => [selectedPlayerWallCollisionSound],
        AudioType.Hint or AudioType.Prompt => [promptVOs],
        AudioType.StartMoving => [startMovingSound],
        AudioType.Celebration => [celebrationSound, triumphVOs],
        _ => [],
    };

    public void PlayMovingAgentAudio(bool playStartMovingClip)
    {
        if (!IsActiveScene) return;
        if (playStartMovingClip) PlayOneShotAudio(AudioType.StartMoving);
        PitchAndSetAudioVolume(MovingPitch, targetVolume: 1, duration: .25f);
        if (!loopingAudio.IsPlaying) loopingAudio.Play();
    }

    /// <summary>Fades the engine sound to another pitch and volume.</summary>
    /// <param name="targetPitch">Target pitch, as the offset from the original pitch in semitones.</param>
    void PitchAndSetAudioVolume(float targetPitch, float targetVolume, float duration)
    {
        float startPitch = loopingAudio.Pitch;
        float startVolume = loopingAudio.Volume;
        Over(ref soundChange, duration, progress =>
        {
            loopingAudio.Pitch = float.Lerp(startPitch, MathF.Pow(SemitoneRatio, targetPitch), progress);
            loopingAudio.Volume = float.Lerp(startVolume, targetVolume, progress);
        }, onComplete: targetVolume == 0 ? loopingAudio.Stop : null);
    }

    public void PlayIdleAgentAudio(bool immediate) =>
        PitchAndSetAudioVolume(targetPitch: 0, targetVolume: 0, duration: immediate ? 0 : .5f);

    protected override void HandlePlayerSelection(Texture sprite)
    {
        selectedPlayerWallCollisionSound = GetWallCollisionSound(sprite);
        base.HandlePlayerSelection(sprite);
    }

    string GetWallCollisionSound(Texture vehicle)
    {
        if (digger.Contains(vehicle)) return diggerWallCollisionSound;
        return bulldozer.Contains(vehicle) ? bulldozerWallCollisionSound : truckWallCollisionSound;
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
            case MazeCue.Won: Celebrate(); break;
        }
    }

    // Plays the sound with which a vehicle starts, at most once per frame. The start is reported twice when a vehicle drives onto the
    // board, and the sound would be twice as loud.
    void HandleMoveStarted()
    {
        PlayMovingAgentAudio(playStartMovingClip: Time.Now > lastMoveStart);
        lastMoveStart = Time.Now;
    }

    void Celebrate()
    {
        PlayIdleAgentAudio(immediate: true);
        PlayOneShotAudio(AudioType.Celebration);
        foreach (var confetti in confettiParticles) confetti.Play();
    }
}
