using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Recipe for generating the sounds whose names contain certain keywords.</summary>
/// <param name="Words">Keywords, separated by spaces. Keywords that are joined by a plus must all be in the name of the sound. Keywords
/// after a minus must not be in it.</param>
/// <param name="Loudness">Loudness of the finished sound, in LUFS.</param>
/// <param name="PrefersAnimalVoice">Whether to use an animal's own voice instead if the name contains an animal.</param>
public sealed record SoundRecipe(string Words, double Loudness, Func<SoundRequest, Audio> Generate, bool PrefersAnimalVoice = false)
{
    const float VoiceCooldown = 30;
    const double SilentLoudness = -90;
    const float RemarkBackgroundVolume = .4f;

    readonly WordQuery query = new(Words);
    readonly float? customCooldown;

    /// <summary>
    /// Keywords, separated by spaces. The recipe is used for sounds whose names match them. See <see cref="WordQuery"/> for the syntax.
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

    /// <summary>Name of the recipe for lists and messages: the class and the name of the method that generates the sound.</summary>
    public string Title => $"{Source.Name}.{Generate.Method.Name}";

    /// <summary>Category of the sound for mixing. For example, voices lower the volume of the music.</summary>
    public SoundKind Kind { get; init; }

    /// <summary>
    /// Cooldown of the sound: the minimum interval between two plays that the player has not triggered with a touch, in seconds. By
    /// default, 30 for voices and 0 for all other sounds.
    /// </summary>
    public float Cooldown
    {
        get => customCooldown ?? (Kind == SoundKind.Voice ? VoiceCooldown : 0);
        init => customCooldown = value;
    }

    /// <summary>
    /// Volume of the sound for characters that the player is not playing with. Low for footsteps and frequent utterances.
    /// </summary>
    public float BackgroundVolume { get; init; } = 1;

    /// <summary>Whether the sound is a prompt that invites the player to act. A prompt does not count as a response to a tap.</summary>
    public bool IsInvitation { get; init; }

    /// <summary>Whether the sound ends with a C major chord. If so, it is transposed to the key of the current music.</summary>
    public bool MatchesMusicKey { get; init; }

    /// <summary>
    /// Name of another sound with the same meaning, which this sound may resemble. Null if there is none. See <see cref="SimilarSounds"/>.
    /// </summary>
    public string? SharedSound { get; init; }

    /// <summary>Loudness as linear power instead of decibels. See <see cref="SoundClip.Power"/>.</summary>
    internal double Power => Math.Pow(10, Loudness / 10);

    /// <summary>Whether the recipe is only used for names that no other recipe matches.</summary>
    internal bool IsFallback => Words == "*";

    /// <summary>Whether the recipe generates a sting: a short piece of music for a reward or a joke.</summary>
    internal bool IsSting => Source == typeof(Sting);

    internal bool IsSilent => Loudness <= SilentLoudness;

    // Class of the method that generates the sound.
    Type Source => Generate.Method.DeclaringType!;

    /// <summary>Creates a recipe for the voice of a person.</summary>
    internal static SoundRecipe Voice(string words, double loudness, Func<SoundRequest, Audio> generate) =>
        new(words, loudness, generate) { Kind = SoundKind.Voice };

    /// <summary>
    /// Creates a recipe for a bark: a short, frequent utterance of a person. It is soft if the player is not playing with that person.
    /// </summary>
    internal static SoundRecipe Remark(string words, double loudness, Func<SoundRequest, Audio> generate) =>
        Voice(words, loudness, generate) with { BackgroundVolume = RemarkBackgroundVolume };

    /// <summary>
    /// Creates a recipe for the call or movement of an animal. It has the volume of a sound effect, but the <see cref="Cooldown"/> of a
    /// voice.
    /// </summary>
    internal static SoundRecipe AnimalSound(string words, double loudness, Func<SoundRequest, Audio> generate) =>
        new(words, loudness, generate) { Cooldown = VoiceCooldown };

    internal static SoundRecipe Ambience(string words, double loudness, Func<SoundRequest, Audio> generate) =>
        new(words, loudness, generate) { Kind = SoundKind.Ambience };

    public bool Matches(SoundName name) => query.Matches(name);

    /// <summary>Creates a recipe that uses an existing shared sound for additional sound names.</summary>
    /// <param name="words">Keywords in the additional names, in the format of <see cref="Words"/>.</param>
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
