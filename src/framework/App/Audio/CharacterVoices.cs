namespace Mobbi;

/// <summary>IDs of common character and animal voices, such as laughs and yawns. Base class for the voice IDs of an activity.</summary>
public abstract class CharacterVoices
{
    public const string character_burp = "vo_character_burp";
    public const string character_celebrate = "vo_character_celebrate";
    public const string character_crowd_yeah_short = "vo_character_crowd_yeah_short";
    public const string character_effort_common = "vo_character_effort_common";
    public const string character_farts = "vo_character_farts";
    public const string character_freak_out = "vo_character_freak_out";
    public const string character_gasp = "vo_character_gasp";
    public const string character_impact = "vo_character_impact";
    public const string character_laugh = "vo_character_laugh";
    public const string character_laugh_long = "vo_character_laugh_long";
    public const string character_munch_short = "vo_character_munch_short";
    public const string character_munch_long = "vo_character_munch_long";
    public const string character_snore = "vo_character_snore";
    public const string character_startled = "vo_character_startled";
    public const string character_snore_animals = "vo_character_snore_animals";
    public const string character_triumph_short = "vo_character_triumph_short";
    public const string character_triumph_long = "vo_character_triumph_long";
    public const string character_uh_oh = "vo_character_uh_oh";
    public const string character_vomit = "vo_character_vomit";
    public const string character_wave = "vo_character_wave";
    public const string character_weee = "vo_character_weee";
    public const string character_wooo = "vo_character_wooo";
    public const string character_yawn = "vo_character_yawn";
    public const string character_yum_yum = "vo_character_yum_yum";
    public const string character_relief = "vo_character_relief";
    public const string character_idle_whistle = "vo_character_idle_whistle";
    public const string character_kid_yawn = "vo_character_kid_yawn";
    public const string character_drink_ah = "vo_character_drink_ah";
    public const string character_drink_gulpping = "vo_character_drink_gulpping";
    public const string character_drink_sip = "vo_character_drink_sip";
    public const string character_bathroom_dad_needs_to_pee = "vo_character_bathroom_dad_needs_to_pee";
    public const string character_bathroom_mum_needs_to_pee = "vo_character_bathroom_mum_needs_to_pee";
    public const string character_bathroom_kid_needs_to_pee = "vo_character_bathroom_kid_needs_to_pee";
}
