using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesised sound in the <see cref="SoundLibrary"/>. Its name selects the recipe from the <see cref="RecipeBook"/>.</summary>
sealed class SynthesisedSound(SoundName name) : INamedSound
{
    /// <summary>Number of takes of each sound. They are played in turn, so that repeated sounds vary.</summary>
    const int TakeCount = 3;

    readonly SoundRecipe recipe = RecipeBook.Find(name);

    public bool IsKnown => !recipe.IsFallback;

    public SoundTraits Traits => new(recipe.Kind, name.IsLoop, VariantCount: name.IsLoop ? 1 : TakeCount, AudioBuses.Find(name));

    public SoundClip CreateClip(int take) => new(name.Text, () => Synthesise(take), name.IsLoop, recipe.Kind)
    {
        KnownSampleCount = SoundLengths.FindExact(name.Text, take),
        ExpectedSeconds = SoundLengths.FindListed(name),
        VariantCount = Traits.VariantCount,
        Power = recipe.Power,
        Cooldown = recipe.Cooldown,
        BackgroundVolume = recipe.BackgroundVolume,
        IsInvitation = recipe.IsInvitation,
        MatchesMusicKey = recipe.MatchesMusicKey,
    };

    Audio Synthesise(int take)
    {
        var audio = SoundSynthesis.Generate(name.Text, take);
        SoundLengths.Record(name.Text, take, audio);
        return audio;
    }
}
