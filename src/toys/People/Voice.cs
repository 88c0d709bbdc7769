namespace Toybox.Toys.People;

/// <summary>How somebody who is alive sounds. It is a word in the names of their sounds, which the recipes read.</summary>
/// <param name="Speaker">"toddler", "kid", "mum", "dad", or a species.</param>
/// <param name="Pitch">A little above or below 1, so that no two children are quite alike.</param>
public sealed record Voice(string Speaker, bool IsAnimal = false, float Pitch = 1)
{
    public static Voice Of(Appearance appearance)
    {
        string who = appearance.Age.IsChild ? appearance.Age.Body < Age.Child.Body ? "toddler" : "kid" : IsDeep(appearance) ? "dad" : "mum";
        return new(who, Pitch: .94f + .02f * ((uint)NameHash.Of(appearance.Name) % 7));
    }

    public static Voice OfAnimal(string species) => new(species.Replace(' ', '_'), IsAnimal: true);

    /// <summary>The name of the sound for "laugh", "wave", "uh_oh" … An animal has its call for nearly all of that.</summary>
    public string SoundFor(string what) => !IsAnimal ? $"vo_character_{Speaker}_{what}" : what switch
    {
        "snore" => "vo_character_snore_animals",
        "uh_oh" or "freak_out" or "gasp" or "yawn" or "needs_to_pee" => $"vo_{Speaker}_whine",
        _ => $"vo_{Speaker}",
    };

    static bool IsDeep(Appearance appearance) =>
        appearance.Beard is not null || appearance.Garment != Garment.Dress && appearance.Hair is null or { IsCropped: true };
}
