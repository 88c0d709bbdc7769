namespace Toybox.Toys.Sounds;

/// <summary>Maps sound events to the sound groups that they start or stop.</summary>
static class EventSoundGroups
{
    /// <summary>
    /// Sound groups of the events that do not follow the naming rules, by event name. Activity code checks whether these groups are
    /// playing.
    /// </summary>
    static readonly Dictionary<string, string> exceptions = new()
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

    /// <summary>Names of the known sound groups by suffix. For example, "brick_click" finds "sfx_fr_brick_click".</summary>
    static readonly ILookup<string, string> groupsBySuffix = SoundNameList.All
        .Where(entry => IsGroup(entry.Name))
        .SelectMany(entry => SoundEventName.GetSuffixes(entry.Name).Select(suffix => (Suffix: suffix, entry.Name)))
        .ToLookup(pair => pair.Suffix, pair => pair.Name);

    /// <summary>Names of all sounds in the app.</summary>
    public static readonly HashSet<string> AllNames = new(SoundNameList.All.Select(entry => entry.Name), StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Returns the name of the sound group that a sound event starts. Apart from a few exceptions, this is a known group whose name ends
    /// with the event's name and that has the same recipe. If there is none, returns the event's name.
    /// </summary>
    public static string Find(string eventName)
    {
        string baseName = SoundEventName.RemoveStartSuffix(eventName);
        // "truck_engine_loop_start" starts a loop that can be stopped, but "truck_engine_start" is the sound of an engine that is started.
        bool isStoppable = AllNames.Contains(baseName + "_stop");
        string sound = isStoppable ? baseName : eventName;
        return exceptions.GetValueOrDefault(sound) ?? FindGroupOfSameSound(sound) ?? sound;
    }

    // Sound groups are effects, voices and music. Names without these prefixes are single sounds.
    static bool IsGroup(string name) => name.Split('_')[0] is "sfx" or "vo" or "mus";

    // Returns the shortest name of a known group that ends with the sound's name and has the same recipe, or null.
    static string? FindGroupOfSameSound(string sound)
    {
        var recipe = RecipeBook.Find(new(sound));
        var candidates = groupsBySuffix[sound.ToLowerInvariant()];
        return candidates.Where(candidate => RecipeBook.Find(new(candidate)) == recipe).MinBy(candidate => candidate.Length);
    }
}
