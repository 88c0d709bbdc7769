using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for stings (short musical phrases) and for silence.</summary>
static class MusicRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("silen* *silen*", Loudness: -99, Silence),
        new("mus+sting mus+1shot mus+celebration mus+intro+-loop mus+outro mus+strum",
            Loudness: -24, Sting.Compose) { MatchesMusicKey = true },
        new("mus+messer", Loudness: -23, Sting.ComposeSneaking),
    ];

    static Audio Silence(SoundRequest request) => Audio.Silence(.05);
}
