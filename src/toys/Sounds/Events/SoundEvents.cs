using System.Runtime.CompilerServices;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Handles sound events by name. Most events start or stop the sound group with a matching name. For example, "campfire_burning_loop_start"
/// starts "sfx_fr_campfire_burning_loop". For exceptions, see <see cref="SpecialSoundEvents"/> and <see cref="EventSoundGroups"/>.
/// </summary>
static class SoundEvents
{
    /// <summary>Prefix of events that mute or unmute a sound group.</summary>
    const string TogglePrefix = "toggle_";

    /// <summary>Suffixes of notification events, which report that another event has started or ended.</summary>
    static readonly string[] notificationSuffixes = ["_started", "_ended"];

    // Cache of the actions by event name. Initially contains the exceptions. The actions for all other events are added when they are first
    // raised.
    static readonly Dictionary<string, Action<Transform?>> actions = new(SpecialSoundEvents.Actions);

    /// <summary>Loads the tables of sound events in the background, so that the first event is not delayed.</summary>
    public static void InitialiseInBackground() => Task.Run(static () =>
    {
        RuntimeHelpers.RunClassConstructor(typeof(EventSoundGroups).TypeHandle);
        RuntimeHelpers.RunClassConstructor(typeof(SoundEvents).TypeHandle);
    });

    public static bool IsKnown(string name)
    {
        foreach (string suffix in notificationSuffixes)
            if (name.EndsWith(suffix, StringComparison.Ordinal)) return IsKnown(name[..^suffix.Length]);
        bool hasAction = actions.ContainsKey(name) || InstalledBooks.FindAction(name) is not null;
        return hasAction || EventSoundGroups.AllNames.Contains(name) || name.StartsWith(TogglePrefix, StringComparison.Ordinal);
    }

    public static void HandleEvent(string name, Transform? from)
    {
        var action = InstalledBooks.FindAction(name) ?? GetOrCreateAction(name);
        action(from);
    }

    static Action<Transform?> GetOrCreateAction(string name)
    {
        if (actions.TryGetValue(name, out var known)) return known;
        var action = CreateAction(name);
        actions[name] = action;
        return action;
    }

    static Action<Transform?> CreateAction(string name)
    {
        if (SoundEventName.RemoveAffixes(name, start: TogglePrefix) is { } mutedGroup) return _ => ToggleMute(mutedGroup);
        if (SoundEventName.GetStoppedSound(name) is { } stopped)
        {
            string stoppedGroup = EventSoundGroups.Find(stopped);
            return _ => Stop(stopped, stoppedGroup);
        }
        if (TuneCatalogue.IsTune(new(name))) return _ => PlayTune(name);
        string group = EventSoundGroups.Find(name);
        return from => Play(group, from);
    }

    static void ToggleMute(string groupName)
    {
        var group = Sound.GetGroup(groupName);
        group.IsMuted = !group.IsMuted;
    }

    // Plays the sound group of an event. Has no effect if it is a loop that is already playing for the same object.
    static void Play(string group, Transform? from)
    {
        bool isLoop = Sound.Library.GetTraits(group).Loops;
        if (!isLoop || !IsPlaying(group, from)) Sound.Play(group, from);
    }

    static bool IsPlaying(string group, Transform? from)
    {
        foreach (var sound in Sound.GetGroup(group).Sounds)
            if (sound.IsPlaying && sound.FollowTarget == from) return true;
        return false;
    }

    static void Stop(string name, string group)
    {
        if (ScenePlaylist.IsPlaying(name)) ScenePlaylist.End(name);
        else Sound.Stop(group);
    }

    // Plays the tune of a sound event. Background music replaces the playlist. Other tunes interrupt the playlist, which continues
    // afterwards.
    static void PlayTune(string name)
    {
        if (name.Contains("_bg_", StringComparison.Ordinal)) ScenePlaylist.Replace(name);
        else if (name.StartsWith("play_", StringComparison.Ordinal)) ScenePlaylist.Play(name);
        else Play(name, from: null);
    }
}
