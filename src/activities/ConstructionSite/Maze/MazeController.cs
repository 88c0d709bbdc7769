using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>Controller of the construction yard maze. Plays the horns, voices and engine sounds of the vehicles.</summary>
public sealed class MazeController : AbstractMazeController<MazeController>
{
    public enum AudioType { None, WallHit, Attention, Hint, Celebration, StartMoving, Prompt }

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

    /// <summary>Sprites of the digger, which has its own sound for hitting a wall.</summary>
    internal MazeVehicleSprites digger = null!;

    /// <summary>Sprites of the bulldozer, which has its own sound for hitting a wall.</summary>
    internal MazeVehicleSprites bulldozer = null!;

    readonly EngineSound engine;
    string selectedPlayerWallCollisionSound = "";
    double lastMoveStart = double.NegativeInfinity;

    public MazeController() => engine = new(this);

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
        engine.Rev();
    }

    public void PlayIdleAgentAudio(bool immediate) => engine.FadeOut(duration: immediate ? 0 : .5f);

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
        bool isFirstReport = Time.Now > lastMoveStart;
        PlayMovingAgentAudio(playStartMovingClip: isFirstReport);
        lastMoveStart = Time.Now;
    }

    void Celebrate()
    {
        PlayIdleAgentAudio(immediate: true);
        PlayOneShotAudio(AudioType.Celebration);
        foreach (var confetti in confettiParticles) confetti.Play();
    }
}
