namespace Mobbi.RacingCars;

/// <summary>Sound names for the RaceOn play set, and methods that play a sound unless it is already playing.</summary>
public static class Audio_RacingCars
{
    /// <summary>Plays a sound, unless it is already playing.</summary>
    public static void PlaySound(string id) => Sound.PlayIfIdle(id);

    /// <summary>Plays music, unless it is already playing or music is turned off in the settings.</summary>
    public static void PlayMusic(string id)
    {
        if (BackgroundMusic.IsAllowed) PlaySound(id);
    }

    public static void StopSound(string id) => Sound.Stop(id);

    public static void FadeOutSound(string id, float seconds) => Sound.FadeOut(id, seconds);

    /// <summary>Plays a sound at the position of an object, unless it is already playing.</summary>
    public static void PlaySoundOnTransform(string id, Transform target) => Sound.PlayIfIdle(id, target);

    public static void StopSoundOnTransform(string id, Transform target) => Sound.Stop(id, target);

    public static void FadeOutSoundOnTransform(string id, Transform target, float seconds) => Sound.FadeOut(id, seconds, target);

    public abstract class SFX : BrickSounds
    {
        public const string rem_dispenser_open = "sfx_rem_dispenser_open";
        public const string rem_brick_dispenser_click = "sfx_rem_brick_dispenser_click";
        public const string rcrs_car_engine_loop = "sfx_rcrs_car_engine_loop";
        public const string rcrs_car_engine_start_01 = "sfx_rcrs_car_engine_start_01";
        public const string rcrs_car_faststart = "sfx_rcrs_car_faststart";
        public const string rcrs_car_jump = "sfx_rcrs_car_jump";
        public const string rcrs_car_landing = "sfx_rcrs_car_landing";
        public const string rcrs_driving_boost = "sfx_rcrs_driving_boost";
        public const string rcrs_traffic_light_red = "sfx_rcrs_traffic_light_red";
        public const string rcrs_traffic_light_green = "sfx_rcrs_traffic_light_green";
        public const string rcrs_car_engine_directionboost = "sfx_rcrs_car_engine_directionboost";
        public const string rcrs_ambience_grandprix_loop = "sfx_rcrs_ambience_grandprix_loop";
        public const string rcrs_radio_static = "sfx_rcrs_radio_static";
        public const string rcrs_balloon_inflate = "sfx_rcrs_balloon_inflate";
        public const string rcrs_balloon_on_tap = "sfx_rcrs_balloon_on_tap";
        public const string rcrs_balloon_pop = "sfx_rcrs_balloon_pop";
        public const string rcrs_balloon_spin = "sfx_rcrs_balloon_spin";
        public const string rcrs_car_puddle_splash = "sfx_rcrs_car_puddle_splash";
        public const string rcrs_car_skid = "sfx_rcrs_car_skid";
        public const string rcrs_car_drive_in = "sfx_rcrs_car_drive_in";
        public const string rcrs_brick_toolbox = "sfx_rcrs_brick_toolbox";
        public const string rcrs_car_parts_change = "sfx_rcrs_car_parts_change";
        public const string rcrs_driver_change = "sfx_rcrs_driver_change";
        public const string rcrs_spanner_pickup = "sfx_rcrs_spanner_pickup";
        public const string rcrs_spanner_use_long = "sfx_rcrs_spanner_use_long";
        public const string rcrs_spanner_use_short = "sfx_rcrs_spanner_use_short";
        public const string rcrs_car_passby = "sfx_rcrs_car_passby";
        public const string rcrs_car_passby_fast = "sfx_rcrs_car_passby_fast";
        public const string rcrs_car_spin_skid = "sfx_rcrs_car_spin_skid";
        public const string rcrs_tires_flying_layer02 = "sfx_rcrs_tires_flying_layer02";
        public const string rcrs_tires_flying = "sfx_rcrs_tires_flying";
        public const string rcrs_traffic_cone_hit = "sfx_rcrs_traffic_cone_hit";
        public const string rcrs_boing = "sfx_rcrs_boing";
        public const string rcrs_grandprix_intro_loop = "mus_rcrs_grandprix_intro_loop";
        public const string rcrs_grandprix_main_loop = "mus_rcrs_grandprix_main_loop";
        public const string rcrs_boombox_disco = "mus_rcrs_boombox_disco";
        public const string rcrs_trophytime_celebration_sting = "mus_rcrs_trophytime_celebration_sting";
        public const string rcrs_flag_transtition = "sfx_rcrs_flag_transtition";
        public const string rcrs_camera_click = "sfx_rcrs_camera_click";
        public const string rcrs_photo_swish = "sfx_rcrs_photo_swish";
        public const string rcrs_star_collect = "sfx_rcrs_star_collect";
        public const string rcrs_screensplash = "sfx_rcrs_screensplash";
    }

    public abstract class VO : CharacterVoices
    {
        public const string rcrs_driver_change_reaction = "vo_rcrs_driver_change_reaction";
    }
}
