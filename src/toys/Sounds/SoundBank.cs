using Mobbi;
using static Mobbi.AudioSourceAsset;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Sound bank of a scene, which maps ids to sounds. Can be used wherever an <see cref="AudioSourceAsset"/> is expected. The sounds are
/// silent while the scene is inactive. If an id is mapped again, the new sound replaces the old one.
/// </summary>
/// <example section="Any scene" seen="Farm/Bath">
/// `AddSounds().WithIds&lt;AudioId&gt;()`. See [Sound](sound.md#give-a-sub-scene-its-sounds)
/// </example>
public sealed class SoundBank
{
    readonly AudioSourceAsset asset;
    readonly SoundBook? book;

    // Enumeration whose members are the only ids, or null if any id can be declared.
    Type? idType;

    /// <summary>Creates the sound bank of a scene.</summary>
    /// <param name="book">Sound book of the activity, or null to use only the sounds that all activities share.</param>
    public SoundBank(Scene place, SoundBook? book = null, string name = "Sounds")
    {
        this.book = book?.Install();
        asset = place.Add<AudioSourceAsset>(name: name);
        asset.transitionData = place.FindAll<TransitionData>().FirstOrDefault();
    }

    public static implicit operator AudioSourceAsset(SoundBank bank) => bank.asset;

    /// <summary>Maps each id to the sound of the same name. Sounds with "loop" in their name are looped.</summary>
    public SoundBank WithIds(params IEnumerable<string> ids)
    {
        foreach (string id in ids) AddMapping(id, id);
        return this;
    }

    /// <summary>
    /// Maps each member of an enumeration to the sound of the same name. Afterwards, only existing ids can be mapped to other sounds.
    /// Therefore, map all other ids first.
    /// </summary>
    public SoundBank WithIds<TId>() where TId : struct, Enum
    {
        idType = typeof(TId);
        return WithIds(Enum.GetNames<TId>());
    }

    /// <summary>Maps an id to a sound with a different name.</summary>
    public SoundBank Map(string id, string sound, float volume = 1)
    {
        ReportUnknownId(id);
        return AddMapping(id, sound, volume);
    }

    /// <summary>
    /// Maps an id to a sound that loops until it is stopped, even without "loop" in its name. By default, the sound has the name of the id.
    /// </summary>
    public SoundBank MapLoop(string id, string? sound = null, float volume = 1)
    {
        sound ??= id;
        return Map(id, Sound.Library.GetTraits(GetSoundName(sound)).Loops ? sound : sound + "_loop", volume);
    }

    /// <summary>
    /// Maps an id to several sounds, which are played in turn. <see cref="AudioSourceAsset.ResetAudio"/> restarts the sequence.
    /// </summary>
    public SoundBank MapSequence(string id, IEnumerable<string> sounds, float volume = 1) =>
        MapSeveral(id, AudioAssetType.SeqentialOneShot, sounds, volume);

    /// <summary>Maps an id to several sounds. Each time, a random one is played.</summary>
    public SoundBank MapRandom(string id, IEnumerable<string> sounds, float volume = 1) =>
        MapSeveral(id, AudioAssetType.RandomOneShot, sounds, volume);

    SoundBank MapSeveral(string id, AudioAssetType type, IEnumerable<string> sounds, float volume)
    {
        ReportUnknownId(id);
        return Declare(id, type, sounds.Select(GetClip), volume);
    }

    SoundBank AddMapping(string id, string sound, float volume = 1)
    {
        string name = GetSoundName(sound);
        var traits = Sound.Library.GetTraits(name);
        var takes = Enumerable.Range(0, Math.Max(traits.VariantCount, 1)).Select(take => Sound.Library.Find(name, take));
        return Declare(id, traits.Loops ? AudioAssetType.Loop : AudioAssetType.SeqentialOneShot, takes, volume);
    }

    // Logs an error if an id is not a member of the enumeration of ids. A misspelt id would be silent or play the wrong
    // sound. The logged error makes the tests of the activity fail.
    void ReportUnknownId(string id)
    {
        if (idType is not null && !asset.Assets.Exists(entry => entry.AudioID.Equals(id, StringComparison.OrdinalIgnoreCase)))
            Log.Error($"\"{asset.Name}\" is told how \"{id}\" sounds, but {idType.DeclaringType?.Name}.{idType.Name} has no such member.");
    }

    string GetSoundName(string sound) => book is null || sound.Contains('/') ? sound : book[sound];

    SoundClip GetClip(string sound) => Sound.GetClip(GetSoundName(sound));

    SoundBank Declare(string id, AudioAssetType type, IEnumerable<SoundClip> clips, float volume)
    {
        asset.Assets.RemoveAll(entry => entry.AudioID.Equals(id, StringComparison.OrdinalIgnoreCase));
        asset.Assets.Add(new() { AudioID = id, AudioType = type, AudioClips = [.. clips], Volume = volume });
        return this;
    }
}
