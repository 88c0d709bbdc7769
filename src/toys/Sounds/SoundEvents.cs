using System.Runtime.CompilerServices;

namespace Toybox.Toys.Sounds;

/// <summary>
/// What named events do. Most simply play the group that they are named after: "campfire_burning_loop_start" starts, and
/// "campfire_burning_loop_stop" stops, "sfx_fr_campfire_burning_loop". The tables hold the others.
/// </summary>
static class SoundEvents
{
    /// <summary>Events whose group has another name, which play code asks for: is it playing?</summary>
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

    // What the names alone tell is added when they are first fired.
    static readonly Dictionary<string, Action<Transform?>> actions = new()
    {
        ["StopAllLoops"] = _ => Sound.StopLoops(),
        ["StopThisLoop"] = from => Sound.StopLoops(from),
        ["byos_ui_vacuum_button_off"] = _ => Sound.Stop("sfx_ap_byos_brick_vacuum_loop"),
        ["cancel_ticking"] = _ => Sound.Stop("sfx_fg_timer_up"),

        ["PlayMusicPlaylist"] = _ => ResumePlaylist("PlayMusicPlaylist"),
        ["StopMusicPlaylist"] = _ => Sound.Playlist().Stop(FadeSeconds),
        ["play_music_loop"] = _ => ResumePlaylist("play_music_loop"),
        ["stop_music_loop"] = _ => Sound.Playlist().Stop(FadeSeconds),
        ["mute_master_playlist"] = _ => Sound.Playlist().IsMuted = true,
        // The train's tune falls silent in the wash, which has one of its own.
        ["mute_train_music"] = _ => Sound.Playlist().Play("mus_wash_loop"),
        ["unmute_train_music"] = _ => ResumePlaylist("mus_tsg_train_loop"),
        ["switchto_train_music"] = _ => ResumePlaylist("mus_tsg_train_loop"),
        ["switchto_scene02_music"] = _ => Sound.Playlist().Play("mus_station_loop"),
        ["switchto_scene04_music"] = _ => Sound.Playlist().Play("mus_cafe_loop"),
        ["play_music_bee_notflying"] = _ => Sound.Playlist().Volume = .6f,
        ["play_music_bee_flying"] = _ => Sound.Playlist().Volume = 1,
        ["lullaby_ducks_main_music"] = _ => Sound.Playlist().Volume = .04f,
        ["lullaby_unducks_main_music"] = _ => Sound.Playlist().Volume = 1,
        ["unduck_buildrocket_music"] = _ => Sound.Group("mus_spsh_buildrocket_loop").Volume = 1,
        ["lower_grandprix_ambience_volume"] = _ => SetVolumes("ambience_grandprix", .4f),
        ["lower_springup_music_volume"] = _ => SetVolumes("springup_level", .5f),
    };

    const float FadeSeconds = .5f;

    /// <summary>Known groups by their last words, longest first: "brick_click" finds "sfx_fr_brick_click".</summary>
    static readonly ILookup<string, string> groupsBySuffix =
        SoundNameList.All.Where(entry => entry.Name.Split('_')[0] is "sfx" or "vo" or "mus")
        .SelectMany(entry => Suffixes(entry.Name).Select(end => (end, entry.Name))).ToLookup(pair => pair.end, pair => pair.Name);

    static readonly HashSet<string> allNames = new(SoundNameList.All.Select(entry => entry.Name), StringComparer.OrdinalIgnoreCase);

    /// <summary>Has the tables made beside the play: the first event would have to wait for them.</summary>
    public static void Prepare() => Task.Run(static () => RuntimeHelpers.RunClassConstructor(typeof(SoundEvents).TypeHandle));

    public static bool IsKnown(string name)
    {
        foreach (string end in (string[])["_started", "_ended"])
            if (name.EndsWith(end, StringComparison.Ordinal)) return IsKnown(name[..^end.Length]);
        return actions.ContainsKey(name) || SoundBook.ActionFor(name) is not null
            || allNames.Contains(name) || name.StartsWith("toggle_", StringComparison.Ordinal);
    }

    public static void HandleEvent(string name, Transform? from)
    {
        var act = SoundBook.ActionFor(name);
        if (act is null && !actions.TryGetValue(name, out act)) actions[name] = act = CreateAction(name);
        act(from);
    }

    static Action<Transform?> CreateAction(string name)
    {
        if (RemoveAffixes(name, "toggle_") is { } player) return _ => Sound.Group(player).IsMuted ^= true;
        if (StoppedSound(name) is { } stopped)
        {
            string ended = GroupOf(stopped);
            return _ => Stop(stopped, ended);
        }
        if (SoundLibrary.IsTune(new(name))) return _ => PlayTune(name);
        string group = GroupOf(name);
        return from => Play(group, from);
    }

    /// <summary>The group that an event starts: one that is known by its last words and sounds the same, or one of its own.</summary>
    static string GroupOf(string name)
    {
        string plain = RemoveAffixes(name, end: "_start") ?? RemoveAffixes(name, end: "_Play") ?? name;
        // "truck_engine_loop_start" begins something that can be stopped; "truck_engine_start" is the sound of a start.
        if (plain != name && !allNames.Contains(plain + "_stop")) plain = name;
        if (groups.TryGetValue(plain, out string? group)) return group;
        var recipe = RecipeBook.Find(new(plain));
        return groupsBySuffix[plain.ToLowerInvariant()].Where(other => RecipeBook.Find(new(other)) == recipe).MinBy(other => other.Length)
            ?? plain;
    }

    /// <summary>"truck_engine_loop_stop", "StopHoseLoop", "stop_calmcomfort_music": what ends with them. Others start something.</summary>
    static string? StoppedSound(string name) =>
        RemoveAffixes(name, end: "_loop_stop") is { } loop ? loop + "_loop" : RemoveAffixes(name, end: "_Loop_Stop") is { } other
        ? other + "_Loop"
        : RemoveAffixes(name, end: "_fire_stop") is { } fire ? fire + "_fire" : RemoveAffixes(name, end: "_scribbling_stop") is { } pen
            ? pen + "_scribbling"
        : RemoveAffixes(name, "stop_") is { } music ? "play_" + music : name.Length > 4
            && char.IsUpper(name[4]) ? RemoveAffixes(name, "Stop") : null;

    // A loop is not started twice at one place.
    static void Play(string group, Transform? from)
    {
        if (Sound.Library.TraitsOf(group).Loops)
            foreach (var sound in Sound.Group(group).Sounds)
                if (sound.IsPlaying && sound.FollowTarget == from) return;
        Sound.Play(group, from);
    }

    static void Stop(string name, string group)
    {
        var list = Sound.Playlist();
        if (list.Current != name) Sound.Stop(group);
        else if (list.Tunes.Count == 0 || list.Tunes[0] == name) list.Stop(FadeSeconds);
        else list.Play();
    }

    // What plays in the background of a scene becomes the list; everything else is a guest.
    static void PlayTune(string name)
    {
        if (name.Contains("_bg_", StringComparison.Ordinal)) Sound.Playlist().With(name).Play();
        else if (name.StartsWith("play_", StringComparison.Ordinal)) Sound.Playlist().Play(name);
        else Play(name, null);
    }

    static void ResumePlaylist(string otherwise)
    {
        var list = Sound.Playlist();
        if (list.Tunes.Count == 0) list.With(otherwise);
        list.Play();
    }

    static void SetVolumes(string words, float volume)
    {
        foreach (string name in allNames)
            if (name.Contains(words, StringComparison.Ordinal)) Sound.Group(name).Volume = volume;
    }

    static string? RemoveAffixes(string name, string start = "", string end = "") =>
        name.Length > start.Length + end.Length
            && name.StartsWith(start, StringComparison.Ordinal)
            && name.EndsWith(end, StringComparison.Ordinal) ? name[start.Length..^end.Length] : null;

    static IEnumerable<string> Suffixes(string name)
    {
        name = name.ToLowerInvariant();
        for (int at = name.IndexOf('_'); at >= 0; at = name.IndexOf('_', at + 1)) yield return name[(at + 1)..];
    }
}
