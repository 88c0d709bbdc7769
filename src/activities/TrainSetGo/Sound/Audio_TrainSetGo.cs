namespace Mobbi.TrainSetGo;

/// <summary>
/// All sounds of the play set by name, and how its pieces play them: a group that is playing anywhere is not started again, so that quick
/// little fingers cannot pile sounds up.
/// </summary>
public static class Audio_TrainSetGo
{
    public abstract class SFX : BrickSounds
    {
        public const string
            rem_dispenser_open = "sfx_rem_dispenser_open", rem_brick_dispenser_click = "sfx_rem_brick_dispenser_click",
            tsg_train_on_01 = "sfx_tsg_train_on_01", tsg_train_off_01 = "sfx_tsg_train_off_01",
            tsg_train_engine_drive_loop = "sfx_tsg_train_engine_drive_loop",
            tsg_train_engine_drive_harmony_loop = "sfx_tsg_train_engine_drive_harmony_loop",
            tsg_train_wind_loop = "sfx_tsg_train_wind_loop", tsg_train_part_drag = "sfx_tsg_train_part_drag",
            tsg_ambience_beach_loop = "sfx_tsg_ambience_beach_loop", tsg_ambience_countryside_loop = "sfx_tsg_ambience_countryside_loop",
            tsg_ambience_scene01_loop = "sfx_tsg_ambience_scene01_loop", tsg_ambience_scene03_loop = "sfx_tsg_ambience_scene03_loop",
            tsg_seagull_oneshot = "sfx_tsg_seagull_oneshot", tsg_loader_bell = "sfx_tsg_loader_bell",
            tsg_incidental_birds = "sfx_tsg_incidental_birds", tsg_incidental_bridge_under = "sfx_tsg_incidental_bridge_under",
            tsg_station_tannoy = "sfx_tsg_station_tannoy", tsg_brick_station_tannoy = "sfx_tsg_brick_station_tannoy",
            tsg_bubble_spawn = "sfx_tsg_bubble_spawn", tsg_bubble_pop = "sfx_tsg_bubble_pop",
            tsg_water_hose_spray_loop = "sfx_tsg_water_hose_spray_loop", tsg_water_hose_spraycar_loop = "sfx_tsg_water_hose_spraycar_loop",
            tsg_water_hose_stop = "sfx_tsg_water_hose_stop", tsg_cleaning_brush_loop = "sfx_tsg_cleaning_brush_loop",
            tsg_cable_electric_connect = "sfx_tsg_cable_electric_connect", tsg_charging_electric_loop = "sfx_tsg_charging_electric_loop",
            tsg_sfc_mcc_charging_battery_low = "sfx_tsg_sfc_mcc_charging_battery_low",
            tsg_sfc_mcc_charging_done = "sfx_tsg_sfc_mcc_charging_done", tsg_sfc_mcc_charging_rising = "sfx_tsg_sfc_mcc_charging_rising",
            tsg_windturbine_spin = "sfx_tsg_windturbine_spin", tsg_clean_sparkles = "sfx_tsg_clean_sparkles",
            tsg_bucket_ontap = "sfx_tsg_bucket_ontap", tsg_barrier_open = "sfx_tsg_barrier_open",
            tsg_barrier_close = "sfx_tsg_barrier_close", tsg_traffic_light_green = "sfx_tsg_traffic_light_green",
            tsg_traffic_light_red = "sfx_tsg_traffic_light_red", tsg_cloth_movement = "sfx_tsg_cloth_movement",
            tsg_puddle_splash = "sfx_tsg_puddle_splash", character_amazed = "vo_character_amazed",
            tsg_screensplash = "sfx_tsg_screensplash", tsg_chicken_cluck = "sfx_tsg_chicken_cluck",
            tsg_chicken_idle_loop = "sfx_tsg_chicken_idle_loop", rem_mobbi_pug_bark = "sfx_rem_mobbi_pug_bark",
            rem_mobbi_pug_bark_snuffle = "sfx_rem_mobbi_pug_bark_snuffle", rem_mobbi_pug_eat_slobber = "sfx_rem_mobbi_pug_eat_slobber",
            tsg_dog_shake = "sfx_tsg_dog_shake", tsg_hay_ontap = "sfx_tsg_hay_ontap", tsg_conductor_whistle = "sfx_tsg_conductor_whistle",
            tsg_clock_spin = "sfx_tsg_clock_spin", tsg_brick_traintracks = "sfx_tsg_brick_traintracks",
            tsg_transition_cloud_ui = "sfx_tsg_transition_cloud_ui", sfx_cash_register = "sfx_sfx_cash_register",
            tsg_bathroom_toilet_flush = "sfx_tsg_bathroom_toilet_flush", tsg_bathroom_toilet_peeing = "sfx_tsg_bathroom_toilet_peeing",
            tsg_bathroom_toilet_waterjet = "sfx_tsg_bathroom_toilet_waterjet", tsg_brick_orange_squeeze = "sfx_tsg_brick_orange_squeeze",
            tsg_flower_spin = "sfx_tsg_flower_spin", rem_spring = "sfx_rem_spring", tsg_loader_bricksdrop = "sfx_tsg_loader_bricksdrop",
            tsg_tunnel = "vo_tsg_tunnel", tsg_train_choochoo_tunnel = "sfx_tsg_train_choochoo_tunnel",
            tsg_incidental_forest = "sfx_tsg_incidental_forest", rem_mobbi_rainbow = "sfx_rem_mobbi_rainbow",
            tsg_drivingcontrols_green_in = "sfx_tsg_drivingcontrols_green_in",
            tsg_drivingcontrols_green_out = "sfx_tsg_drivingcontrols_green_out",
            tsg_drivingcontrols_red_in = "sfx_tsg_drivingcontrols_red_in",
            tsg_lightsoundbutton_choochoo = "sfx_tsg_lightsoundbutton_choochoo", tsg_train_choochoo = "sfx_tsg_train_choochoo",
            tsg_lightsoundbutton_clock = "sfx_tsg_lightsoundbutton_clock",
            tsg_lightsoundbutton_lowbattery = "sfx_tsg_lightsoundbutton_lowbattery",
            tsg_lightsoundbutton_washing = "sfx_tsg_lightsoundbutton_washing",
            tsg_lightsoundbutton_wrench = "sfx_tsg_lightsoundbutton_wrench",
            tsg_lightsoundbutton_silence = "sfx_tsg_lightsoundbutton_silence",
            tsg_lightsoundbutton_silenttrigger = "sfx_tsg_lightsoundbutton_silenttrigger", tsg_scene01_loop = "mus_tsg_scene01_loop",
            tsg_whitepug_messer = "mus_tsg_whitepug_messer";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            tsg_reading_story_loop = "vo_tsg_reading_story_loop";
    }

    public static class Global
    {
        public const string tsg_PlaylistController = "mus_tsg_PlaylistController";
    }

    public static PlayingSound? PlaySound(string id) => Sound.PlayIfIdle(id);

    public static void StopSound(string id) => Sound.Stop(id);

    public static void FadeOutSound(string id, float duration) => Sound.FadeOut(id, duration);

    /// <summary>The sound comes from there and follows it.</summary>
    public static PlayingSound? PlaySoundOnTransform(string id, Transform transform) => Sound.PlayIfIdle(id, transform);

    public static void StopSoundOnTransform(string id, Transform transform) => Sound.Stop(id, transform);

    public static void FadeOutSoundOnTransform(string id, Transform transform, float duration) => Sound.FadeOut(id, duration, transform);
}
