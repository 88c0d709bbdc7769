namespace Mobbi.RacingCars;

/// <summary>All sounds of the play set by name, and the ways in which its pieces play them: no name twice at the same time.</summary>
public static class Audio_RacingCars
{
    /// <summary>Not while that name is playing anywhere.</summary>
    public static void PlaySound(string id) => Sound.PlayIfIdle(id);

    /// <summary>The same for a tune, where the parents want music.</summary>
    public static void PlayMusic(string id)
    {
        if (BackgroundMusic.IsAllowed) PlaySound(id);
    }

    public static void StopSound(string id) => Sound.Stop(id);

    public static void FadeOutSound(string id, float seconds) => Sound.FadeOut(id, seconds);

    /// <inheritdoc cref="PlaySound"/>
    public static void PlaySoundOnTransform(string id, Transform target) => Sound.PlayIfIdle(id, target);

    public static void StopSoundOnTransform(string id, Transform target) => Sound.Stop(id, target);

    public static void FadeOutSoundOnTransform(string id, Transform target, float seconds) => Sound.FadeOut(id, seconds, target);

    public abstract class SFX : BrickSounds
    {
        public const string
            rem_dispenser_open = "sfx_rem_dispenser_open", rem_brick_dispenser_click = "sfx_rem_brick_dispenser_click",
            rcrs_car_engine_loop = "sfx_rcrs_car_engine_loop", rcrs_car_engine_start_01 = "sfx_rcrs_car_engine_start_01",
            rcrs_car_faststart = "sfx_rcrs_car_faststart", rcrs_car_jump = "sfx_rcrs_car_jump", rcrs_car_landing = "sfx_rcrs_car_landing",
            rcrs_driving_boost = "sfx_rcrs_driving_boost", rcrs_traffic_light_red = "sfx_rcrs_traffic_light_red",
            rcrs_traffic_light_green = "sfx_rcrs_traffic_light_green",
            rcrs_car_engine_directionboost = "sfx_rcrs_car_engine_directionboost",
            rcrs_ambience_grandprix_loop = "sfx_rcrs_ambience_grandprix_loop", rcrs_radio_static = "sfx_rcrs_radio_static",
            rcrs_balloon_inflate = "sfx_rcrs_balloon_inflate", rcrs_balloon_on_tap = "sfx_rcrs_balloon_on_tap",
            rcrs_balloon_pop = "sfx_rcrs_balloon_pop", rcrs_balloon_spin = "sfx_rcrs_balloon_spin",
            rcrs_car_puddle_splash = "sfx_rcrs_car_puddle_splash", rcrs_car_skid = "sfx_rcrs_car_skid",
            rcrs_car_drive_in = "sfx_rcrs_car_drive_in", rcrs_brick_toolbox = "sfx_rcrs_brick_toolbox",
            rcrs_car_parts_change = "sfx_rcrs_car_parts_change", rcrs_driver_change = "sfx_rcrs_driver_change",
            rcrs_spanner_pickup = "sfx_rcrs_spanner_pickup", rcrs_spanner_use_long = "sfx_rcrs_spanner_use_long",
            rcrs_spanner_use_short = "sfx_rcrs_spanner_use_short", rcrs_car_passby = "sfx_rcrs_car_passby",
            rcrs_car_passby_fast = "sfx_rcrs_car_passby_fast", rcrs_car_spin_skid = "sfx_rcrs_car_spin_skid",
            rcrs_tires_flying_layer02 = "sfx_rcrs_tires_flying_layer02", rcrs_tires_flying = "sfx_rcrs_tires_flying",
            rcrs_traffic_cone_hit = "sfx_rcrs_traffic_cone_hit", rcrs_boing = "sfx_rcrs_boing",
            rcrs_grandprix_intro_loop = "mus_rcrs_grandprix_intro_loop", rcrs_grandprix_main_loop = "mus_rcrs_grandprix_main_loop",
            rcrs_boombox_disco = "mus_rcrs_boombox_disco", rcrs_trophytime_celebration_sting = "mus_rcrs_trophytime_celebration_sting",
            rcrs_flag_transtition = "sfx_rcrs_flag_transtition", rcrs_camera_click = "sfx_rcrs_camera_click",
            rcrs_photo_swish = "sfx_rcrs_photo_swish", rcrs_star_collect = "sfx_rcrs_star_collect",
            rcrs_screensplash = "sfx_rcrs_screensplash";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            rcrs_driver_change_reaction = "vo_rcrs_driver_change_reaction";
    }
}
