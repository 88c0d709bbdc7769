using System.Runtime.CompilerServices;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Handles named sound events. Most events start or stop the sound group that they are named after: "campfire_burning_loop_start" starts
/// "sfx_fr_campfire_burning_loop". All other events are listed in the tables.
/// </summary>
static class SoundEvents
{
    /// <summary>
    /// Maps sound events that do not follow the naming rules to the sound groups that they play. Activity code checks whether these groups
    /// are playing.
    /// </summary>
    static readonly Dictionary<string, string> groups = new()
    {
        ["campfire_burning_loop"] = "sfx_fr_campfire_burning_loop",
        ["pool_filling_loop"] = "sfx_fr_water_filling_pool_loop",
        ["hose_drag_ui_loop"] = "sfx_fr_hose_water_drag_ui_loop",
        ["checkup_handwash_towel_rub"] = "sfx_dd_checkup_hand_towel",
        ["default_prompt"] = "sfx_default_prompt_01",
        ["byos_slide_down"] = "sfx_ap_mobbi_playground_slide",
        ["character_collide_doink"] = "sfx_default_slide_down_collide",
        ["train_whistle"] = "sfx_ap_train_whistle_one_shot",
        ["byos_ui_vacuum_button_on"] = "sfx_ap_byos_brick_vacuum_loop",
        ["SquirrelSnore"] = "vo_fc_mobbi_snore_animals",
        ["Rover_Satellite_Spin"] = "sfx_se_rover_satellite_spin",
    };

    // Actions of sound events, by event name. The actions of events that follow the naming rules are added when the event is first raised.
    static readonly Dictionary<string, Action<Transform?>> actions = new()
    {
        ["StopAllLoops"] = _ => Sound.StopLoops(),
        ["StopThisLoop"] = from => Sound.StopLoops(from),
        ["byos_ui_vacuum_button_off"] = _ => Sound.Stop("sfx_ap_byos_brick_vacuum_loop"),
        ["cancel_ticking"] = _ => Sound.Stop("sfx_fg_timer_up"),

        ["PlayMusicPlaylist"] = _ => ResumePlaylist("PlayMusicPlaylist"),
        ["StopMusicPlaylist"] = _ => Sound.GetPlaylist().Stop(FadeSeconds),
        ["play_music_loop"] = _ => ResumePlaylist("play_music_loop"),
        ["stop_music_loop"] = _ => Sound.GetPlaylist().Stop(FadeSeconds),
        ["mute_master_playlist"] = _ => Sound.GetPlaylist().IsMuted = true,
        // The train wash has its own music.
        ["mute_train_music"] = _ => Sound.GetPlaylist().Play("mus_wash_loop"),
        ["unmute_train_music"] = _ => ResumePlaylist("mus_tsg_train_loop"),
        ["switchto_train_music"] = _ => ResumePlaylist("mus_tsg_train_loop"),
        ["switchto_scene02_music"] = _ => Sound.GetPlaylist().Play("mus_station_loop"),
        ["switchto_scene04_music"] = _ => Sound.GetPlaylist().Play("mus_cafe_loop"),
        ["play_music_bee_notflying"] = _ => Sound.GetPlaylist().Volume = .6f,
        ["play_music_bee_flying"] = _ => Sound.GetPlaylist().Volume = 1,
        ["lullaby_ducks_main_music"] = _ => Sound.GetPlaylist().Volume = .04f,
        ["lullaby_unducks_main_music"] = _ => Sound.GetPlaylist().Volume = 1,
        ["unduck_buildrocket_music"] = _ => Sound.GetGroup("mus_spsh_buildrocket_loop").Volume = 1,
        ["lower_grandprix_ambience_volume"] = _ => SetVolumes("ambience_grandprix", volume: .4f),
        ["lower_springup_music_volume"] = _ => SetVolumes("springup_level", volume: .5f),
    };

    const float FadeSeconds = .5f;

    /// <summary>
    /// Names of the known sound groups, by the suffixes of their names. For example, "brick_click" finds "sfx_fr_brick_click".
    /// </summary>
    static readonly ILookup<string, string> groupsBySuffix = SoundNameList.All
        .Where(entry => entry.Name.Split('_')[0] is "sfx" or "vo" or "mus")
        .SelectMany(entry => GetSuffixes(entry.Name).Select(suffix => (Suffix: suffix, entry.Name)))
        .ToLookup(pair => pair.Suffix, pair => pair.Name);

    static readonly HashSet<string> allNames = new(SoundNameList.All.Select(entry => entry.Name), StringComparer.OrdinalIgnoreCase);

    /// <summary>Initialises the tables of sound events in the background, so that the first event does not have to wait for them.</summary>
    public static void InitialiseInBackground() =>
        Task.Run(static () => RuntimeHelpers.RunClassConstructor(typeof(SoundEvents).TypeHandle));

    public static bool IsKnown(string name)
    {
        foreach (string suffix in (string[])["_started", "_ended"])
            if (name.EndsWith(suffix, StringComparison.Ordinal)) return IsKnown(name[..^suffix.Length]);
        return actions.ContainsKey(name) || InstalledBooks.FindAction(name) is not null
            || allNames.Contains(name) || name.StartsWith("toggle_", StringComparison.Ordinal);
    }

    public static void HandleEvent(string name, Transform? from)
    {
        var action = InstalledBooks.FindAction(name);
        if (action is null && !actions.TryGetValue(name, out action))
        {
            action = CreateAction(name);
            actions[name] = action;
        }
        action(from);
    }

    static Action<Transform?> CreateAction(string name)
    {
        if (RemoveAffixes(name, start: "toggle_") is { } mutedGroup) return _ => ToggleMute(mutedGroup);
        if (GetStoppedSound(name) is { } stopped)
        {
            string stoppedGroup = GetGroup(stopped);
            return _ => Stop(stopped, stoppedGroup);
        }
        if (TuneCatalogue.IsTune(new(name))) return _ => PlayTune(name);
        string group = GetGroup(name);
        return from => Play(group, from);
    }

    /// <summary>
    /// Returns the sound group that a sound event starts. Prefers a known group whose name ends with the event's name and that has the same
    /// recipe. If there is none, returns the event's name.
    /// </summary>
    static string GetGroup(string name)
    {
        string baseName = RemoveAffixes(name, end: "_start") ?? RemoveAffixes(name, end: "_Play") ?? name;
        // "truck_engine_loop_start" starts a loop that can be stopped, but "truck_engine_start" is the sound of an engine that is started.
        bool isStoppable = allNames.Contains(baseName + "_stop");
        string sound = isStoppable ? baseName : name;
        return groups.GetValueOrDefault(sound) ?? FindGroupOfSameSound(sound) ?? sound;
    }

    // Returns the shortest name of a known group that ends with the sound's name and has the same recipe, or null.
    static string? FindGroupOfSameSound(string sound)
    {
        var recipe = RecipeBook.Find(new(sound));
        var candidates = groupsBySuffix[sound.ToLowerInvariant()];
        return candidates.Where(candidate => RecipeBook.Find(new(candidate)) == recipe).MinBy(candidate => candidate.Length);
    }

    static void ToggleMute(string groupName)
    {
        var group = Sound.GetGroup(groupName);
        group.IsMuted = !group.IsMuted;
    }

    /// <summary>
    /// Returns the sound that a sound event stops, for names such as "truck_engine_loop_stop", "StopHoseLoop" or "stop_calmcomfort_music".
    /// Null if the event starts a sound.
    /// </summary>
    static string? GetStoppedSound(string name)
    {
        foreach (string ending in (string[])["_loop_stop", "_Loop_Stop", "_fire_stop", "_scribbling_stop"])
            if (RemoveAffixes(name, end: ending) is not null) return name[..^"_stop".Length];
        if (RemoveAffixes(name, start: "stop_") is { } music) return "play_" + music;
        // "StopHoseLoop" stops a sound, but "Stopwatch" is one.
        string? stopped = RemoveAffixes(name, start: "Stop");
        return stopped is not null && char.IsUpper(stopped[0]) ? stopped : null;
    }

    // Plays the sound group of an event. A loop that is already playing for the same object is not started again.
    static void Play(string group, Transform? from)
    {
        if (Sound.Library.GetTraits(group).Loops)
        {
            foreach (var sound in Sound.GetGroup(group).Sounds)
                if (sound.IsPlaying && sound.FollowTarget == from) return;
        }
        Sound.Play(group, from);
    }

    static void Stop(string name, string group)
    {
        var playlist = Sound.GetPlaylist();
        if (playlist.CurrentName != name) Sound.Stop(group);
        else if (playlist.Tunes.Count == 0 || playlist.Tunes[0] == name) playlist.Stop(FadeSeconds);
        else playlist.Play();
    }

    // Plays the tune of a sound event. Background music replaces the playlist. Other tunes interrupt the playlist, which continues
    // afterwards.
    static void PlayTune(string name)
    {
        if (name.Contains("_bg_", StringComparison.Ordinal)) Sound.GetPlaylist().SetTunes(name).Play();
        else if (name.StartsWith("play_", StringComparison.Ordinal)) Sound.GetPlaylist().Play(name);
        else Play(name, from: null);
    }

    static void ResumePlaylist(string defaultTune)
    {
        var playlist = Sound.GetPlaylist();
        if (playlist.Tunes.Count == 0) playlist.SetTunes(defaultTune);
        playlist.Play();
    }

    /// <summary>Sets the volume of all sound groups whose names contain a text.</summary>
    static void SetVolumes(string text, float volume)
    {
        foreach (string name in allNames)
            if (name.Contains(text, StringComparison.Ordinal)) Sound.GetGroup(name).Volume = volume;
    }

    /// <summary>Returns a name without a prefix and a suffix. Null if the name does not have both, or if nothing would remain.</summary>
    static string? RemoveAffixes(string name, string start = "", string end = "") =>
        name.Length > start.Length + end.Length && name.StartsWith(start, StringComparison.Ordinal)
        && name.EndsWith(end, StringComparison.Ordinal) ? name[start.Length..^end.Length] : null;

    /// <summary>Returns all endings of a name that follow an underscore, in lower case.</summary>
    static IEnumerable<string> GetSuffixes(string name)
    {
        name = name.ToLowerInvariant();
        for (int underscore = name.IndexOf('_'); underscore >= 0; underscore = name.IndexOf('_', underscore + 1))
            yield return name[(underscore + 1)..];
    }
}
