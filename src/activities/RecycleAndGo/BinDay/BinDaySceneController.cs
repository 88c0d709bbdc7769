using Toybox.Toys.Mazes;

namespace Mobbi.RecycleAndGo;

/// <summary>Scene controller for the maze in which a bin truck drives to the bin of its colour.</summary>
public sealed class BinDaySceneController : AbstractMazeController<BinDaySceneController>
{
    public static class AudioId
    {
        public const string Prompt = "default_prompt";
        public const string Transition = "item_transition";
        public const string Collision = "character_collide_doink";
        public const string StarAppear = "star_sequence";
        public const string CelebrationKidsCheer = "kids_cheer";
        public const string Fireworks = "fireworks_long";
        public const string ItemSelect = "item_connect";
        public const string StopAllLoops = "truck_engine_loop_stop";
        public const string EngineLoop = "truck_engine_loop_start";
        public const string EngineRev = "truck_engine_rev";
        public const string TyreSkid = "truck_tire_skid";
        public const string CarHorn = "truck_horn";
    }

    /// <summary>Name of the sound played by the event <see cref="AudioId.EngineRev"/>.</summary>
    const string RevSound = "sfx_rg_truck_engine_rev";

    public ParticleSystem[] confettiParticles = [];

    /// <summary>
    /// Bin textures, in the order of the trucks on the selection screen. The chosen truck's bin is the goal of the maze and the reward.
    /// </summary>
    public Texture[] endPieces = [];

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Sound.RaiseEvent(AudioId.StopAllLoops, Transform);
    }

    /// <summary>Starts the engine loop of the bin truck and revs the engine, unless the last rev is still audible.</summary>
    public void StartEngine()
    {
        if (!Sound.IsPlaying(RevSound)) PlayAudio(AudioId.EngineRev);
        PlayAudio(AudioId.EngineLoop);
    }

    protected override void HandlePlayerSelection(Texture sprite)
    {
        int truckIndex = Array.FindIndex(selectionScreenContainer.buttons, button => button.Require<UiImage>().Texture == sprite);
        var bin = endPieces[truckIndex];
        rewardStar.Require<UiImage>().Texture = bin;
        board.endTexture = bin;
        base.HandlePlayerSelection(sprite);
    }

    protected override void HandleCue(MazeCue cue)
    {
        if (cue == MazeCue.MoveStarted) StartEngine();
        foreach (string sound in GetSounds(cue)) PlayAudio(sound);
        if (cue != MazeCue.Won) return;
        foreach (var confetti in confettiParticles) confetti.Play();
    }

    static string[] GetSounds(MazeCue cue) => cue switch
    {
        MazeCue.WallsShown => [AudioId.EngineRev],
        MazeCue.ButtonPressed => [AudioId.EngineLoop],
        MazeCue.MoveEnded or MazeCue.ButtonReleased => [AudioId.StopAllLoops, AudioId.TyreSkid],
        MazeCue.WallHit => [AudioId.Collision],
        MazeCue.Arrived or MazeCue.VehicleTapped or MazeCue.Hint => [AudioId.CarHorn],
        MazeCue.Won => [AudioId.StopAllLoops, AudioId.CelebrationKidsCheer, AudioId.Fireworks],
        MazeCue.StarFlies => [AudioId.StarAppear],
        MazeCue.StarShrinks => [AudioId.Transition],
        _ => [],
    };
}
