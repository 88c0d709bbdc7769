namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for prompts and rewards.</summary>
static class RewardRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("timer+up", Loudness: -29, HintSounds.Timer),
        new("*hoover*+off vacuum+off", Loudness: -28, VacuumSounds.Stop),
        new("*hoover* vacuum", Loudness: -28, VacuumSounds.Run),
        new("prompt", Loudness: -27, HintSounds.Prompt) { Cooldown = 30, IsInvitation = true },
        new("sticker", Loudness: -26, PaperSounds.Sticker),
        new("rainbow", Loudness: -25, HarpSounds.Rainbow),
        new("gliss harp", Loudness: -26, HarpSounds.Harp),
        new("fireworks explosion blowup", Loudness: -24, CelebrationSounds.Fireworks),
        new("confetti", Loudness: -25, CelebrationSounds.Confetti),
        new("dream", Loudness: -26, HarpSounds.Dream),
        new("teleportation hyperspace", Loudness: -26, MagicSounds.Teleport),
        new("hearts+lose hearts+loose", Loudness: -26, RewardSounds.LostHeart),
        new("heart hearts", Loudness: -26, RewardSounds.Heart),
        new("countdown", Loudness: -25, HintSounds.Countdown),
        new("wrong error incorrect blocked fail no", Loudness: -27, HintSounds.Wrong) { PrefersAnimalVoice = true },
        new("celebration reward triumph round+complete star+sequence general+success win victory trophy",
            Loudness: -24, RewardSounds.Triumph) { MatchesMusicKey = true },
        new("success sucess progress complete finished done match process fuel+max yes correct+answer",
            Loudness: -25, RewardSounds.Success) { MatchesMusicKey = true },
        new("thought+out vanish disappear dissapear shrink", Loudness: -28, MagicSounds.Vanish),
        new("sparkl* twinkle clean glow magic starlight fireflies sunlight spore flickers", Loudness: -28, MagicSounds.Sparkle),
        new("star stars starfish collect*", Loudness: -26, RewardSounds.Star),
        new("grow growing flower+springup", Loudness: -26, MagicSounds.Grow),
    ];
}
