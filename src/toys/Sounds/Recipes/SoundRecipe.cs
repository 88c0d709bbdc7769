using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Recipe of a sound, and the names that it serves.</summary>
/// <param name="Words">Words that select the recipe, separated by spaces. A plus joins words that must all be in the name, and a minus
/// excludes a word.</param>
/// <param name="Loudness">Loudness in LUFS, which is the same however the sound is made.</param>
/// <param name="PrefersAnimalVoice">Whether an animal in the name is heard with its own voice instead.</param>
public sealed record SoundRecipe(string Words, double Loudness, Func<SoundName, Audio> Generate, bool PrefersAnimalVoice = false)
{
    const float VoiceCooldown = 30;

    static readonly Type[] voiceTypes =
        [typeof(People), typeof(Animals), typeof(Birds), typeof(WildAnimals), typeof(SeaAnimals), typeof(SmallAnimals)];

    readonly WordQuery query = new(Words);

    /// <summary>Class and name of the method that generates the sound.</summary>
    public string Title => $"{Generate.Method.DeclaringType!.Name}.{Generate.Method.Name}";

    /// <summary>Kind of the sound, which decides how it is mixed: voices lower the music, and ambiences are never lowered.</summary>
    public SoundKind Kind { get; init; } = KindOf(Generate.Method.DeclaringType);

    /// <summary>
    /// Minimum time between two plays of the sound while the player touches nothing, in seconds. By default 30 for voices of people and
    /// animals, and 0 for things, which are heard whenever they move.
    /// </summary>
    public float Cooldown
    {
        get
        {
            if (field >= 0) return field;
            bool isVoice = Kind == SoundKind.Voice || voiceTypes.Contains(Generate.Method.DeclaringType);
            return isVoice ? VoiceCooldown : 0;
        }
        init;
    } = -1;

    /// <summary>
    /// Volume when the sound comes from a character that the player is not playing with. Low for footsteps and repeated small talk.
    /// </summary>
    public float BackgroundVolume { get; init; } = 1;

    /// <summary>Whether the sound invites the player to do something. Such a sound is no response to a tap elsewhere.</summary>
    public bool Invites { get; init; }

    /// <summary>Whether the sound ends on a C major chord. It is then transposed to the key of the current music.</summary>
    public bool EndsOnChord { get; init; }

    /// <summary>
    /// Name that means the same to a child, so that both may sound alike. Null if there is none. All words of a recipe count as the same
    /// meaning.
    /// </summary>
    public string? Meaning { get; init; }

    public bool Matches(SoundName name) => query.Matches(name);

    static SoundKind KindOf(Type? declaringType)
    {
        if (declaringType == typeof(Ambiences)) return SoundKind.Ambience;
        return declaringType == typeof(People) ? SoundKind.Voice : SoundKind.Effect;
    }

    /// <summary>Creates a recipe that makes its words sound like a name of the shared recipe book.</summary>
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
