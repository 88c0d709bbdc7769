using Toybox.Toys.Mazes;

namespace Mobbi.RecycleAndGo;

/// <summary>Controller of the maze sub-scene, in which a bin lorry drives to the bin of its colour.</summary>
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

    /// <summary>Name of the sound that the event <see cref="AudioId.EngineRev"/> plays.</summary>
    const string RevSound = "sfx_rg_truck_engine_rev";

    public ParticleSystem[] confettiParticles = [];

    /// <summary>
    /// Textures of the bins, indexed like the lorries on the selection panel. The bin that belongs to the chosen lorry is the goal of the
    /// maze and the reward.
    /// </summary>
    public Texture[] endPieces = [];

    /// <summary>Plays the engine sound of the bin lorry. Also plays the sound of a revving engine, unless it is still playing.</summary>
    public void StartEngine()
    {
        if (!Sound.IsPlaying(RevSound)) PlayAudio(AudioId.EngineRev);
        PlayAudio(AudioId.EngineLoop);
    }

    protected override void HandlePlayerSelection(Texture sprite)
    {
        int lorryIndex = Array.FindIndex(selectionScreenContainer.buttons, button => button.Require<UiImage>().Texture == sprite);
        var bin = endPieces[lorryIndex];
        rewardStar.Require<UiImage>().Texture = bin;
        board.endTexture = bin;
        base.HandlePlayerSelection(sprite);
    }

    protected override void HandleCue(MazeCue cue)
    {
        switch (cue)
        {
            case MazeCue.WallsShown:
                PlayAudio(AudioId.EngineRev);
                break;
            case MazeCue.ButtonPressed:
                PlayAudio(AudioId.EngineLoop);
                break;
            case MazeCue.MoveStarted:
                StartEngine();
                break;
            case MazeCue.MoveEnded or MazeCue.ButtonReleased:
                PlayAudio(AudioId.StopAllLoops);
                PlayAudio(AudioId.TyreSkid);
                break;
            case MazeCue.Arrived or MazeCue.VehicleTapped or MazeCue.Hint:
                PlayAudio(AudioId.CarHorn);
                break;
            case MazeCue.WallHit:
                PlayAudio(AudioId.Collision);
                break;
            case MazeCue.Won:
                PlayAudio(AudioId.StopAllLoops);
                PlayAudio(AudioId.CelebrationKidsCheer);
                PlayAudio(AudioId.Fireworks);
                foreach (var confetti in confettiParticles) confetti.Play();
                break;
            case MazeCue.StarFlies:
                PlayAudio(AudioId.StarAppear);
                break;
            case MazeCue.StarShrinks:
                PlayAudio(AudioId.Transition);
                break;
            case MazeCue.Left:
                Sound.RaiseEvent(AudioId.StopAllLoops, Transform);
                break;
        }
    }
}
