namespace Mobbi.TrainSetGo;

/// <summary>
/// Names of the sounds in the train play set, and methods to play them. A sound that is already playing is not played again, so that quick
/// taps do not overlap sounds.
/// </summary>
public static class Audio_TrainSetGo
{
    public abstract class SFX : BrickSounds
    {
        public const string rem_dispenser_open = "sfx_rem_dispenser_open";
        public const string rem_brick_dispenser_click = "sfx_rem_brick_dispenser_click";
        public const string tsg_train_on_01 = "sfx_tsg_train_on_01";
        public const string tsg_train_off_01 = "sfx_tsg_train_off_01";
        public const string tsg_train_engine_drive_loop = "sfx_tsg_train_engine_drive_loop";
        public const string tsg_train_engine_drive_harmony_loop = "sfx_tsg_train_engine_drive_harmony_loop";
        public const string tsg_train_wind_loop = "sfx_tsg_train_wind_loop";
        public const string tsg_train_part_drag = "sfx_tsg_train_part_drag";
        public const string tsg_ambience_beach_loop = "sfx_tsg_ambience_beach_loop";
        public const string tsg_ambience_countryside_loop = "sfx_tsg_ambience_countryside_loop";
        public const string tsg_ambience_scene01_loop = "sfx_tsg_ambience_scene01_loop";
        public const string tsg_ambience_scene03_loop = "sfx_tsg_ambience_scene03_loop";
        public const string tsg_seagull_oneshot = "sfx_tsg_seagull_oneshot";
        public const string tsg_loader_bell = "sfx_tsg_loader_bell";
        public const string tsg_incidental_birds = "sfx_tsg_incidental_birds";
        public const string tsg_incidental_bridge_under = "sfx_tsg_incidental_bridge_under";
        public const string tsg_station_tannoy = "sfx_tsg_station_tannoy";
        public const string tsg_brick_station_tannoy = "sfx_tsg_brick_station_tannoy";
        public const string tsg_bubble_spawn = "sfx_tsg_bubble_spawn";
        public const string tsg_bubble_pop = "sfx_tsg_bubble_pop";
        public const string tsg_water_hose_spray_loop = "sfx_tsg_water_hose_spray_loop";
        public const string tsg_water_hose_spraycar_loop = "sfx_tsg_water_hose_spraycar_loop";
        public const string tsg_water_hose_stop = "sfx_tsg_water_hose_stop";
        public const string tsg_cleaning_brush_loop = "sfx_tsg_cleaning_brush_loop";
        public const string tsg_cable_electric_connect = "sfx_tsg_cable_electric_connect";
        public const string tsg_charging_electric_loop = "sfx_tsg_charging_electric_loop";
        public const string tsg_sfc_mcc_charging_battery_low = "sfx_tsg_sfc_mcc_charging_battery_low";
        public const string tsg_sfc_mcc_charging_done = "sfx_tsg_sfc_mcc_charging_done";
        public const string tsg_sfc_mcc_charging_rising = "sfx_tsg_sfc_mcc_charging_rising";
        public const string tsg_windturbine_spin = "sfx_tsg_windturbine_spin";
        public const string tsg_clean_sparkles = "sfx_tsg_clean_sparkles";
        public const string tsg_bucket_ontap = "sfx_tsg_bucket_ontap";
        public const string tsg_barrier_open = "sfx_tsg_barrier_open";
        public const string tsg_barrier_close = "sfx_tsg_barrier_close";
        public const string tsg_traffic_light_green = "sfx_tsg_traffic_light_green";
        public const string tsg_traffic_light_red = "sfx_tsg_traffic_light_red";
        public const string tsg_cloth_movement = "sfx_tsg_cloth_movement";
        public const string tsg_puddle_splash = "sfx_tsg_puddle_splash";
        public const string character_amazed = "vo_character_amazed";
        public const string tsg_screensplash = "sfx_tsg_screensplash";
        public const string tsg_chicken_cluck = "sfx_tsg_chicken_cluck";
        public const string tsg_chicken_idle_loop = "sfx_tsg_chicken_idle_loop";
        public const string rem_mobbi_pug_bark = "sfx_rem_mobbi_pug_bark";
        public const string rem_mobbi_pug_bark_snuffle = "sfx_rem_mobbi_pug_bark_snuffle";
        public const string rem_mobbi_pug_eat_slobber = "sfx_rem_mobbi_pug_eat_slobber";
        public const string tsg_dog_shake = "sfx_tsg_dog_shake";
        public const string tsg_hay_ontap = "sfx_tsg_hay_ontap";
        public const string tsg_conductor_whistle = "sfx_tsg_conductor_whistle";
        public const string tsg_clock_spin = "sfx_tsg_clock_spin";
        public const string tsg_brick_traintracks = "sfx_tsg_brick_traintracks";
        public const string tsg_transition_cloud_ui = "sfx_tsg_transition_cloud_ui";
        public const string sfx_cash_register = "sfx_sfx_cash_register";
        public const string tsg_bathroom_toilet_flush = "sfx_tsg_bathroom_toilet_flush";
        public const string tsg_bathroom_toilet_peeing = "sfx_tsg_bathroom_toilet_peeing";
        public const string tsg_bathroom_toilet_waterjet = "sfx_tsg_bathroom_toilet_waterjet";
        public const string tsg_brick_orange_squeeze = "sfx_tsg_brick_orange_squeeze";
        public const string tsg_flower_spin = "sfx_tsg_flower_spin";
        public const string rem_spring = "sfx_rem_spring";
        public const string tsg_loader_bricksdrop = "sfx_tsg_loader_bricksdrop";
        public const string tsg_tunnel = "vo_tsg_tunnel";
        public const string tsg_train_choochoo_tunnel = "sfx_tsg_train_choochoo_tunnel";
        public const string tsg_incidental_forest = "sfx_tsg_incidental_forest";
        public const string rem_mobbi_rainbow = "sfx_rem_mobbi_rainbow";
        public const string tsg_drivingcontrols_green_in = "sfx_tsg_drivingcontrols_green_in";
        public const string tsg_drivingcontrols_green_out = "sfx_tsg_drivingcontrols_green_out";
        public const string tsg_drivingcontrols_red_in = "sfx_tsg_drivingcontrols_red_in";
        public const string tsg_lightsoundbutton_choochoo = "sfx_tsg_lightsoundbutton_choochoo";
        public const string tsg_train_choochoo = "sfx_tsg_train_choochoo";
        public const string tsg_lightsoundbutton_clock = "sfx_tsg_lightsoundbutton_clock";
        public const string tsg_lightsoundbutton_lowbattery = "sfx_tsg_lightsoundbutton_lowbattery";
        public const string tsg_lightsoundbutton_washing = "sfx_tsg_lightsoundbutton_washing";
        public const string tsg_lightsoundbutton_wrench = "sfx_tsg_lightsoundbutton_wrench";
        public const string tsg_lightsoundbutton_silence = "sfx_tsg_lightsoundbutton_silence";
        public const string tsg_lightsoundbutton_silenttrigger = "sfx_tsg_lightsoundbutton_silenttrigger";
        public const string tsg_scene01_loop = "mus_tsg_scene01_loop";
        public const string tsg_whitepug_messer = "mus_tsg_whitepug_messer";
    }

    public abstract class VO : CharacterVoices
    {
        public const string tsg_reading_story_loop = "vo_tsg_reading_story_loop";
    }

    public static class Global
    {
        public const string tsg_PlaylistController = "mus_tsg_PlaylistController";
    }

    public static PlayingSound? PlaySound(string id) => Sound.PlayIfIdle(id);

    public static void StopSound(string id) => Sound.Stop(id);

    public static void FadeOutSound(string id, float duration) => Sound.FadeOut(id, duration);

    /// <summary>Plays a sound that follows a transform. Returns null if the sound is already playing.</summary>
    public static PlayingSound? PlaySoundOnTransform(string id, Transform transform) => Sound.PlayIfIdle(id, transform);

    public static void StopSoundOnTransform(string id, Transform transform) => Sound.Stop(id, transform);

    public static void FadeOutSoundOnTransform(string id, Transform transform, float duration) => Sound.FadeOut(id, duration, transform);
}
