namespace Toybox.Toys.Sounds;

/// <summary>Sound events with custom actions, other than starting or stopping the sound with a matching name.</summary>
static class SpecialSoundEvents
{
    public static readonly Dictionary<string, Action<Transform?>> Actions = new()
    {
        ["StopAllLoops"] = _ => Sound.StopLoops(),
        ["StopThisLoop"] = from => Sound.StopLoops(from),
        ["byos_ui_vacuum_button_off"] = _ => Sound.Stop("sfx_ap_byos_brick_vacuum_loop"),
        ["cancel_ticking"] = _ => Sound.Stop("sfx_fg_timer_up"),

        ["PlayMusicPlaylist"] = _ => ScenePlaylist.Resume("PlayMusicPlaylist"),
        ["StopMusicPlaylist"] = _ => ScenePlaylist.FadeOut(),
        ["play_music_loop"] = _ => ScenePlaylist.Resume("play_music_loop"),
        ["stop_music_loop"] = _ => ScenePlaylist.FadeOut(),
        ["mute_master_playlist"] = _ => Sound.GetPlaylist().IsMuted = true,
        // The train wash has its own music.
        ["mute_train_music"] = _ => ScenePlaylist.Play("mus_wash_loop"),
        ["unmute_train_music"] = _ => ScenePlaylist.Resume("mus_tsg_train_loop"),
        ["switchto_train_music"] = _ => ScenePlaylist.Resume("mus_tsg_train_loop"),
        ["switchto_scene02_music"] = _ => ScenePlaylist.Play("mus_station_loop"),
        ["switchto_scene04_music"] = _ => ScenePlaylist.Play("mus_cafe_loop"),
        ["play_music_bee_notflying"] = _ => ScenePlaylist.SetVolume(.6f),
        ["play_music_bee_flying"] = _ => ScenePlaylist.SetVolume(1),
        ["lullaby_ducks_main_music"] = _ => ScenePlaylist.SetVolume(.04f),
        ["lullaby_unducks_main_music"] = _ => ScenePlaylist.SetVolume(1),
        ["unduck_buildrocket_music"] = _ => Sound.GetGroup("mus_spsh_buildrocket_loop").Volume = 1,
        ["lower_grandprix_ambience_volume"] = _ => SetVolumes("ambience_grandprix", volume: .4f),
        ["lower_springup_music_volume"] = _ => SetVolumes("springup_level", volume: .5f),
    };

    /// <summary>Sets the volume of all sound groups whose names contain the given text.</summary>
    static void SetVolumes(string text, float volume)
    {
        foreach (string name in EventSoundGroups.AllNames)
            if (name.Contains(text, StringComparison.Ordinal)) Sound.GetGroup(name).Volume = volume;
    }
}
