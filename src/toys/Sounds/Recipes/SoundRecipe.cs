using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>One line of the recipe book.</summary>
/// <param name="Words">
/// Which names it serves: any of the words between spaces; a plus joins words that must all be there, a minus before a
/// word forbids it.
/// </param>
/// <param name="Loudness">In LUFS, so that a cheer stands above a click whatever either is made of.</param>
/// <param name="PrefersAnimalVoice">An animal in the name answers with its own voice instead.</param>
public sealed record SoundRecipe(string Words, double Loudness, Func<SoundName, Audio> Generate, bool PrefersAnimalVoice = false)
{
    static readonly Type[] voiceTypes =
        [typeof(People), typeof(Animals), typeof(Birds), typeof(WildAnimals), typeof(SeaAnimals), typeof(SmallAnimals)];

    readonly WordQuery choice = new(Words);

    public string Title => $"{Generate.Method.DeclaringType!.Name}.{Generate.Method.Name}";

    /// <summary>Voices turn the music down; the sounds of a place never give way to others.</summary>
    public SoundKind Kind { get; init; } = Generate.Method.DeclaringType == typeof(Ambiences) ? SoundKind.Ambience
        : Generate.Method.DeclaringType == typeof(People) ? SoundKind.Voice : SoundKind.Effect;

    /// <summary>
    /// Seconds for which a voice, of a person or an animal, rests before it is heard again while nobody touches anything. 0 is for things,
    /// which are heard whenever they move.
    /// </summary>
    public float Cooldown
    {
        get => field >= 0 ? field : Kind == SoundKind.Voice || voiceTypes.Contains(Generate.Method.DeclaringType) ? 30 : 0;
        init;
    } = -1;

    /// <summary>
    /// How loud it is from those whom the child does not play with just now: steps always, and small talk when it comes again.
    /// </summary>
    public float BackgroundVolume { get; init; } = 1;

    /// <summary>It asks the child to play; from elsewhere it is no answer to a finger.</summary>
    public bool Invites { get; init; }

    /// <summary>It ends on a chord of C major, which becomes that of the tune over which it is heard.</summary>
    public bool EndsOnChord { get; init; }

    /// <summary>A name that means the same to a child, and may sound alike. The words of one line always do.</summary>
    public string? Meaning { get; init; }

    public bool Matches(SoundName name) => choice.Matches(name);

    /// <summary>A line that lets its words sound like a name of the shared book.</summary>
    public static SoundRecipe Alias(string words, string shared)
    {
        var recipe = RecipeBook.FindShared(new(shared));
        return new(words, recipe.Loudness, name => recipe.Generate(new(shared, name.Take)))
        {
            Kind = recipe.Kind, Cooldown = recipe.Cooldown, BackgroundVolume = recipe.BackgroundVolume, Invites = recipe.Invites,
            EndsOnChord = recipe.EndsOnChord, Meaning = shared,
        };
    }
}
