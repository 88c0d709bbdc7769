namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for impacts, by the material of the struck object.</summary>
static class ImpactRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("knock+door* door+knock* rattle+knock", Loudness: -27, KnockSounds.Door),
        new("knock+metal clank", Loudness: -27, MetalSounds.Metal),
        new("knock+stone", Loudness: -27, KnockSounds.Stone),
        new("knock+cup plate+clink", Loudness: -28, GlassSounds.Cup),
        new("knock+glass glass* clink", Loudness: -28, GlassSounds.Glass),
        new("knock+lid bin+ontap+-flag", Loudness: -27, MetalSounds.Lid),
        new("coin coins", Loudness: -27, MetalSounds.Coin),
        new("abacus", Loudness: -27, NurseryToySounds.Abacus),
        new("rockinghorse", Loudness: -28, NurseryToySounds.RockingHorse),
        new("gears clockwork", Loudness: -28, NurseryToySounds.Gears),
        new("knock blocks", Loudness: -27, KnockSounds.Knocks),
        new("recordscratch", Loudness: -29, WheelSounds.Scratch),
        new("skateboard+drop", Loudness: -27, WheelSounds.DroppedSkateboard),
        new("skateboard", Loudness: -27, WheelSounds.Skateboard),
    ];
}
