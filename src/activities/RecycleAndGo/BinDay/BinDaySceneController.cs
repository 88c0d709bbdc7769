using Toybox.Toys.Mazes;

namespace Mobbi.RecycleAndGo;

/// <summary>The maze game of the bin lorries: how they sound, and which bin each of them fetches.</summary>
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

    /// <summary>Events sound as a group of another name.</summary>
    const string RevGroup = "sfx_rg_truck_engine_rev";

    public ParticleSystem[] confettiParticles = [];

    /// <summary>A bin for each lorry of the choice, in its colour. It waits at the end of the road, and flies off as the prize.</summary>
    public Texture[] endPieces = [];

    /// <summary>Revs once at a time.</summary>
    public void StartEngine()
    {
        if (!Sound.IsPlaying(RevGroup)) PlayAudio(AudioId.EngineRev);
        PlayAudio(AudioId.EngineLoop);
    }

    protected override void HandlePlayerSelection(Texture sprite)
    {
        int lorry = Array.FindIndex(selectionScreenContainer.buttons, button => button.Require<UiImage>().Texture == sprite);
        board.endPiece = rewardStar.Require<UiImage>().Texture = endPieces[lorry];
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
                Sound.Fire(AudioId.StopAllLoops, Transform);
                break;
        }
    }
}
