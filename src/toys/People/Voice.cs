namespace Toybox.Toys.People;

/// <summary>Voice of a character. Determines which sounds the character makes.</summary>
/// <param name="Speaker">Part of the sound names: "toddler", "kid", "mum", "dad", or the species of an animal.</param>
/// <param name="Pitch">Playback pitch, close to 1. Small differences distinguish characters with the same sounds.</param>
public sealed record Voice(string Speaker, bool IsAnimal = false, float Pitch = 1)
{
    public static Voice ForAppearance(Appearance appearance) =>
        new(GetSpeaker(appearance), Pitch: .94f + .02f * ((uint)NameHash.Compute(appearance.Name) % 7));

    public static Voice ForAnimal(string species) => new(species.Replace(' ', '_'), IsAnimal: true);

    /// <summary>
    /// Returns the name of the sound for an utterance, such as "laugh", "wave" or "uh_oh". Most utterances of an animal use the same call.
    /// </summary>
    public string GetSoundName(string what) => !IsAnimal ? $"vo_character_{Speaker}_{what}" : what switch
    {
        "snore" => "vo_character_snore_animals",
        "uh_oh" or "freak_out" or "gasp" or "yawn" or "needs_to_pee" => $"vo_{Speaker}_whine",
        _ => $"vo_{Speaker}",
    };

    static string GetSpeaker(Appearance appearance)
    {
        if (appearance.Age.IsChild) return appearance.Age.Body < Age.Child.Body ? "toddler" : "kid";
        return HasDeepVoice(appearance) ? "dad" : "mum";
    }

    static bool HasDeepVoice(Appearance appearance) =>
        appearance.Beard is not null || appearance.Garment != Garment.Dress && appearance.Hair is null or { IsCropped: true };
}
