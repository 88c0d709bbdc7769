namespace Mobbi.FeelingGood;

/// <summary>Names of the sounds in the play set about feelings. Played with <see cref="Toybox.Sound.PlayIfIdle"/>.</summary>
public static class Audio_FeelingGood
{
    public static class SFX
    {
        public const string fg_ambience_loop = "sfx_fg_ambience_loop";
        public const string fg_timer_up = "sfx_fg_timer_up";
        public const string fg_mobbi_prompt_01 = "sfx_fg_mobbi_prompt_01";
        public const string fg_sparkles = "sfx_fg_sparkles";
        public const string default_drop_character = "sfx_default_drop_character";
        public const string default_footsteps = "sfx_default_footsteps";
        public const string default_jump = "sfx_default_jump";
        public const string default_swish_small = "sfx_default_swish_small";
        public const string default_silenttrigger = "sfx_default_silenttrigger";
        public const string fg_bodypart_change = "sfx_fg_bodypart_change";
        public const string fg_feeling_celebration_01 = "mus_fg_feeling_celebration_01";
        public const string fg_feeling_celebration_02 = "mus_fg_feeling_celebration_02";
        public const string fg_feeling_celebration_03 = "mus_fg_feeling_celebration_03";
        public const string fg_feeling_celebration_04 = "mus_fg_feeling_celebration_04";
        public const string fg_feeling_celebration_05 = "mus_fg_feeling_celebration_05";
        public const string fg_feeling_celebration_06 = "mus_fg_feeling_celebration_06";
        public const string fg_feeling_celebration_07 = "mus_fg_feeling_celebration_07";
        public const string fg_feeling_celebration_08 = "mus_fg_feeling_celebration_08";
        public const string fg_feeling_celebration_09 = "mus_fg_feeling_celebration_09";
        public const string fg_feeling_celebration_10 = "mus_fg_feeling_celebration_10";
        public const string fg_feeling_celebration_11 = "mus_fg_feeling_celebration_11";
        public const string fg_feeling_celebration_12 = "mus_fg_feeling_celebration_12";
        public const string fg_feeling_celebration_13 = "mus_fg_feeling_celebration_13";
        public const string fg_feeling_celebration_14 = "mus_fg_feeling_celebration_14";
        public const string fg_silence = "sfx_fg_silence";
        public const string fg_feelings_faces_01 = "sfx_fg_feelings_faces_01";
        public const string fg_feelings_faces_02 = "sfx_fg_feelings_faces_02";
        public const string fg_feelings_faces_03_13 = "sfx_fg_feelings_faces_03_13";
        public const string fg_feelings_faces_04 = "sfx_fg_feelings_faces_04";
        public const string fg_feelings_faces_05 = "sfx_fg_feelings_faces_05";
        public const string fg_feelings_faces_06_15 = "sfx_fg_feelings_faces_06_15";
        public const string fg_feelings_faces_07 = "sfx_fg_feelings_faces_07";
        public const string fg_feelings_faces_08 = "sfx_fg_feelings_faces_08";
        public const string fg_feelings_faces_09 = "sfx_fg_feelings_faces_09";
        public const string fg_feelings_faces_10 = "sfx_fg_feelings_faces_10";
        public const string fg_feelings_faces_11 = "sfx_fg_feelings_faces_11";
        public const string fg_feelings_faces_12_16 = "sfx_fg_feelings_faces_12_16";
        public const string fg_feelings_faces_14 = "sfx_fg_feelings_faces_14";
        public const string fg_silence_shorter = "sfx_fg_silence_shorter";
        public const string fg_backgroundmusic_loop_01 = "mus_fg_backgroundmusic_loop_01";
        public const string fg_backgroundmusic_loop_02 = "mus_fg_backgroundmusic_loop_02";
    }

    public abstract class VO : CharacterVoices
    {
        public const string fe_treatit_treated_relief = "vo_fe_treatit_treated_relief";
        public const string fe_checkup_idle_whistle = "vo_fe_checkup_idle_whistle";
        public const string fe_waitingroom_doctor_calling = "vo_fe_waitingroom_doctor_calling";
        public const string or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn";
        public const string or_mobbi_drink_ah = "vo_or_mobbi_drink_ah";
        public const string or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping";
        public const string or_mobbi_drink_sip = "vo_or_mobbi_drink_sip";
        public const string fe_sticker_faces = "vo_fe_sticker_faces";
        public const string fe_sunglasses_whooo = "vo_fe_sunglasses_whooo";
        public const string fe_santa_hohoho = "vo_fe_santa_hohoho";
    }
}
