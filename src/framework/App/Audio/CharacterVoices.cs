namespace Mobbi;

/// <summary>What people and animals say in most play sets. The class of a play set's own voices derives from it.</summary>
public abstract class CharacterVoices
{
    public const string
        character_burp = "vo_character_burp", character_celebrate = "vo_character_celebrate",
        character_crowd_yeah_short = "vo_character_crowd_yeah_short", character_effort_common = "vo_character_effort_common",
        character_farts = "vo_character_farts", character_freak_out = "vo_character_freak_out", character_gasp = "vo_character_gasp",
        character_impact = "vo_character_impact", character_laugh = "vo_character_laugh", character_laugh_long = "vo_character_laugh_long",
        character_munch_short = "vo_character_munch_short", character_munch_long = "vo_character_munch_long",
        character_snore = "vo_character_snore", character_startled = "vo_character_startled",
        character_snore_animals = "vo_character_snore_animals", character_triumph_short = "vo_character_triumph_short",
        character_triumph_long = "vo_character_triumph_long", character_uh_oh = "vo_character_uh_oh",
        character_vomit = "vo_character_vomit", character_wave = "vo_character_wave", character_weee = "vo_character_weee",
        character_wooo = "vo_character_wooo", character_yawn = "vo_character_yawn", character_yum_yum = "vo_character_yum_yum",
        character_relief = "vo_character_relief", character_idle_whistle = "vo_character_idle_whistle",
        character_kid_yawn = "vo_character_kid_yawn", character_drink_ah = "vo_character_drink_ah",
        character_drink_gulpping = "vo_character_drink_gulpping", character_drink_sip = "vo_character_drink_sip",
        character_bathroom_dad_needs_to_pee = "vo_character_bathroom_dad_needs_to_pee",
        character_bathroom_mum_needs_to_pee = "vo_character_bathroom_mum_needs_to_pee",
        character_bathroom_kid_needs_to_pee = "vo_character_bathroom_kid_needs_to_pee";
}
