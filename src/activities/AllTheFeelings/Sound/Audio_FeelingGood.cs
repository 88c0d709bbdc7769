namespace Mobbi.FeelingGood;

/// <summary>All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>.</summary>
public static class Audio_FeelingGood
{
    public static class SFX
    {
        public const string
            fg_ambience_loop = "sfx_fg_ambience_loop", fg_timer_up = "sfx_fg_timer_up", fg_mobbi_prompt_01 = "sfx_fg_mobbi_prompt_01",
            fg_sparkles = "sfx_fg_sparkles", default_drop_character = "sfx_default_drop_character",
            default_footsteps = "sfx_default_footsteps", default_jump = "sfx_default_jump",
            default_swish_small = "sfx_default_swish_small", default_silenttrigger = "sfx_default_silenttrigger",
            fg_bodypart_change = "sfx_fg_bodypart_change", fg_feeling_celebration_01 = "mus_fg_feeling_celebration_01",
            fg_feeling_celebration_02 = "mus_fg_feeling_celebration_02", fg_feeling_celebration_03 = "mus_fg_feeling_celebration_03",
            fg_feeling_celebration_04 = "mus_fg_feeling_celebration_04", fg_feeling_celebration_05 = "mus_fg_feeling_celebration_05",
            fg_feeling_celebration_06 = "mus_fg_feeling_celebration_06", fg_feeling_celebration_07 = "mus_fg_feeling_celebration_07",
            fg_feeling_celebration_08 = "mus_fg_feeling_celebration_08", fg_feeling_celebration_09 = "mus_fg_feeling_celebration_09",
            fg_feeling_celebration_10 = "mus_fg_feeling_celebration_10", fg_feeling_celebration_11 = "mus_fg_feeling_celebration_11",
            fg_feeling_celebration_12 = "mus_fg_feeling_celebration_12", fg_feeling_celebration_13 = "mus_fg_feeling_celebration_13",
            fg_feeling_celebration_14 = "mus_fg_feeling_celebration_14", fg_silence = "sfx_fg_silence",
            fg_feelings_faces_01 = "sfx_fg_feelings_faces_01", fg_feelings_faces_02 = "sfx_fg_feelings_faces_02",
            fg_feelings_faces_03_13 = "sfx_fg_feelings_faces_03_13", fg_feelings_faces_04 = "sfx_fg_feelings_faces_04",
            fg_feelings_faces_05 = "sfx_fg_feelings_faces_05", fg_feelings_faces_06_15 = "sfx_fg_feelings_faces_06_15",
            fg_feelings_faces_07 = "sfx_fg_feelings_faces_07", fg_feelings_faces_08 = "sfx_fg_feelings_faces_08",
            fg_feelings_faces_09 = "sfx_fg_feelings_faces_09", fg_feelings_faces_10 = "sfx_fg_feelings_faces_10",
            fg_feelings_faces_11 = "sfx_fg_feelings_faces_11", fg_feelings_faces_12_16 = "sfx_fg_feelings_faces_12_16",
            fg_feelings_faces_14 = "sfx_fg_feelings_faces_14", fg_silence_shorter = "sfx_fg_silence_shorter",
            fg_backgroundmusic_loop_01 = "mus_fg_backgroundmusic_loop_01", fg_backgroundmusic_loop_02 = "mus_fg_backgroundmusic_loop_02";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            fe_treatit_treated_relief = "vo_fe_treatit_treated_relief", fe_checkup_idle_whistle = "vo_fe_checkup_idle_whistle",
            fe_waitingroom_doctor_calling = "vo_fe_waitingroom_doctor_calling", or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn",
            or_mobbi_drink_ah = "vo_or_mobbi_drink_ah", or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping",
            or_mobbi_drink_sip = "vo_or_mobbi_drink_sip", fe_sticker_faces = "vo_fe_sticker_faces",
            fe_sunglasses_whooo = "vo_fe_sunglasses_whooo", fe_santa_hohoho = "vo_fe_santa_hohoho";
    }
}
