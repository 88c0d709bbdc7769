using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Recipe for synthesising all sounds whose names contain certain keywords.</summary>
/// <param name="Words">Keywords, separated by spaces. Keywords joined by a plus must all be in the sound's name. Keywords after a minus
/// must not be in it.</param>
/// <param name="Loudness">Loudness of the finished sound, in LUFS.</param>
/// <param name="PrefersAnimalVoice">Whether to use the call of an animal instead if the sound's name contains one.</param>
public sealed record SoundRecipe(string Words, double Loudness, Func<SoundRequest, Audio> Generate, bool PrefersAnimalVoice = false)
{
    const float VoiceCooldown = 30;
    const double SilentLoudness = -90;
    const float RemarkBackgroundVolume = .4f;

    readonly WordQuery query = new(Words);
    readonly float? customCooldown;

    /// <summary>
    /// Keywords that select the recipe by the name of a sound, separated by spaces. For the syntax, see <see cref="WordQuery"/>.
    /// </summary>
    public string Words
    {
        get;
        init
        {
            field = value;
            query = new(value);
        }
    } = Words;

    /// <summary>Display name of the recipe: the class and method that generate the sound, such as "DoorSounds.Gate".</summary>
    public string Title => $"{Source.Name}.{Generate.Method.Name}";

    /// <summary>Category of the sound in the mix. For example, voices duck the music.</summary>
    public SoundKind Kind { get; init; }

    /// <summary>
    /// Minimum interval between two plays of the sound, in seconds. Does not apply when the player triggers the sound with a touch. By
    /// default, 30 for voices and 0 for all other sounds.
    /// </summary>
    public float Cooldown
    {
        get => customCooldown ?? (Kind == SoundKind.Voice ? VoiceCooldown : 0);
        init => customCooldown = value;
    }

    /// <summary>
    /// Volume multiplier for characters that the player is not playing with. Low for frequent sounds, such as footsteps and remarks.
    /// </summary>
    public float BackgroundVolume { get; init; } = 1;

    /// <summary>
    /// Whether the sound is a prompt, which invites an idle player to act. Prompts do not count as the response to a tap.
    /// </summary>
    public bool IsInvitation { get; init; }

    /// <summary>Whether to transpose the sound to the key of the current music. Only for sounds that end on a C major chord.</summary>
    public bool MatchesMusicKey { get; init; }

    /// <summary>
    /// Name of another sound with the same meaning, which may therefore sound alike. Null if there is none. See
    /// <see cref="SimilarSounds"/>.
    /// </summary>
    public string? SharedSound { get; init; }

    /// <summary>Loudness converted from decibels to linear power. See <see cref="SoundClip.Power"/>.</summary>
    internal double Power => Math.Pow(10, Loudness / 10);

    /// <summary>Whether this is the fallback recipe for names that no other recipe matches.</summary>
    internal bool IsFallback => Words == "*";

    /// <summary>Whether the recipe generates a sting: a short musical phrase for a reward or a joke.</summary>
    internal bool IsSting => Source == typeof(Sting);

    internal bool IsSilent => Loudness <= SilentLoudness;

    // Class of the method that generates the sound.
    Type Source => Generate.Method.DeclaringType!;

    /// <summary>Creates a recipe for the voice of a person.</summary>
    internal static SoundRecipe Voice(string words, double loudness, Func<SoundRequest, Audio> generate) =>
        new(words, loudness, generate) { Kind = SoundKind.Voice };

    /// <summary>
    /// Creates a recipe for a bark: a short, frequent remark by a person. It is quieter if the player is not playing with that person.
    /// </summary>
    internal static SoundRecipe Remark(string words, double loudness, Func<SoundRequest, Audio> generate) =>
        Voice(words, loudness, generate) with { BackgroundVolume = RemarkBackgroundVolume };

    /// <summary>
    /// Creates a recipe for an animal's call or movement. It is mixed like a sound effect, but has the <see cref="Cooldown"/> of a voice.
    /// </summary>
    internal static SoundRecipe AnimalSound(string words, double loudness, Func<SoundRequest, Audio> generate) =>
        new(words, loudness, generate) { Cooldown = VoiceCooldown };

    internal static SoundRecipe Ambience(string words, double loudness, Func<SoundRequest, Audio> generate) =>
        new(words, loudness, generate) { Kind = SoundKind.Ambience };

    public bool Matches(SoundName name) => query.Matches(name);

    /// <summary>Creates a recipe that reuses a shared sound for additional names.</summary>
    /// <param name="words">Keywords of the additional names, in the format of <see cref="Words"/>.</param>
    /// <param name="shared">Name of the shared sound.</param>
    public static SoundRecipe Alias(string words, string shared)
    {
        var recipe = RecipeBook.FindShared(new(shared));
        return recipe with
        {
            Words = words,
            Generate = request => recipe.Generate(new(shared, request.Take)),
            PrefersAnimalVoice = false,
            SharedSound = shared,
        };
    }
}
