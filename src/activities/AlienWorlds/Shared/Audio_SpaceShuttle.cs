namespace Mobbi.SpaceShuttle;

/// <summary>
/// Names of all sounds in the alien worlds. Usually played with <see cref="Toybox.Sound.PlayIfIdle"/>, so that repeated taps do not add up
/// to a loud noise.
/// </summary>
public static class Audio_SpaceShuttle
{
    public abstract class SFX : BrickSounds
    {
        public const string spsh_greetingsearthlings_fast_loop = "mus_spsh_greetingsearthlings_fast_loop";
        public const string spsh_greetingsearthlings_medium_loop = "mus_spsh_greetingsearthlings_medium_loop";
        public const string spsh_greetingsearthlings_slow_medium_loop = "mus_spsh_greetingsearthlings_slow_medium_loop";
        public const string spsh_greetingsearthlings_slow_loop = "mus_spsh_greetingsearthlings_slow_loop";
        public const string spsh_buildrocket_loop = "mus_spsh_buildrocket_loop";
        public const string spsh_planet_change = "sfx_spsh_planet_change";
        public const string spsh_constellation_sparkles_loop = "sfx_spsh_constellation_sparkles_loop";
        public const string spsh_constellation_sparkles_tail = "sfx_spsh_constellation_sparkles_tail";
        public const string spsh_constellation_star_connect = "sfx_spsh_constellation_star_connect";
        public const string spsh_cosmic_realization = "sfx_spsh_cosmic_realization";
        public const string spsh_constellation_connect_01 = "sfx_spsh_constellation_connect_01";
        public const string spsh_ui_appear = "sfx_spsh_ui_appear";
        public const string spsh_ui_button_press = "sfx_spsh_ui_button_press";
        public const string spsh_rocket_landing = "sfx_spsh_shuttle_landing";
        public const string spsh_rocket_shuttleengine_loop = "sfx_spsh_shuttleengine_loop";
        public const string spsh_rocket_takeoff_hyperspace = "sfx_spsh_shuttle_takeoff_hyperspace_sequence";
        public const string spsh_rocket_countdown_03 = "sfx_spsh_rocket_countdown_03";
        public const string spsh_rocket_countdown_02 = "sfx_spsh_rocket_countdown_02";
        public const string spsh_rocket_countdown_01 = "sfx_spsh_rocket_countdown_01";
        public const string spsh_rocket_blowup = "sfx_spsh_rocket_blowup";
        public const string spsh_alien_generic_popout = "sfx_spsh_alien_generic_popout";
        public const string spsh_alien_ontap = "sfx_spsh_alien_ontap";
        public const string spsh_alien_blue = "vo_spsh_alien_blue";
        public const string spsh_alien_green = "vo_spsh_alien_green";
        public const string spsh_alien_pink = "vo_spsh_alien_pink";
        public const string spsh_alien_purple = "vo_spsh_alien_purple";
        public const string spsh_alien_yellow = "vo_spsh_alien_yellow";
        public const string spsh_alien_ontap_wrong = "sfx_spsh_alien_ontap_wrong";
        public const string spsh_ambience_planet_01_loop = "sfx_spsh_ambience_planet_01_loop";
        public const string spsh_ambience_planet_02_loop = "sfx_spsh_ambience_planet_02_loop";
        public const string spsh_ambience_planet_03_loop = "sfx_spsh_ambience_planet_03_loop";
        public const string spsh_ambience_planet_04_loop = "sfx_spsh_ambience_planet_04_loop";
        public const string spsh_ambience_planet_05_loop = "sfx_spsh_ambience_planet_05_loop";
        public const string spsh_ambience_planet_06_loop = "sfx_spsh_ambience_planet_06_loop";
        public const string spsh_constellation_star_connect_02 = "sfx_spsh_constellation_star_connect_02";
        public const string spsh_ball_bounce = "sfx_spsh_ball_bounce";
        public const string spsh_ball_catch = "sfx_spsh_ball_catch";
        public const string spsh_rocks_fall = "sfx_spsh_rocks_fall";
        public const string spsh_alien_red = "vo_spsh_alien_red";
    }
}
