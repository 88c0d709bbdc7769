using Mobbi;
using static Mobbi.AudioSourceAsset;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Declares the sounds that a place plays by id. It stands for the <see cref="AudioSourceAsset"/> that it fills, which is silent while
/// the place is away. An id that is declared again replaces the earlier line.
/// </summary>
/// <example when="For every scene" seen="Farm/Bath">`Sounds().With&lt;AudioId&gt;()`, `SoundBook` ([sound](sound.md))</example>
public sealed class SoundBank
{
    readonly AudioSourceAsset asset;
    readonly SoundBook? book;
    Type? ids;

    /// <param name="book">The play set's own recipes and tunes, if it has any.</param>
    public SoundBank(Scene place, SoundBook? book = null, string name = "Sounds")
    {
        this.book = book?.Install();
        asset = place.Add<AudioSourceAsset>(name: name);
        asset.transitionData = place.FindAll<TransitionData>().FirstOrDefault();
    }

    public static implicit operator AudioSourceAsset(SoundBank bank) => bank.asset;

    /// <summary>Ids that sound as their words say; those with "loop" in them go round.</summary>
    public SoundBank With(params IEnumerable<string> ids)
    {
        foreach (string id in ids) Play(id, id);
        return this;
    }

    /// <summary>
    /// The same for all members of an enumeration. What follows may only say how one of them sounds, so any further ids come first.
    /// </summary>
    public SoundBank With<TId>() where TId : struct, Enum
    {
        ids = typeof(TId);
        return With(Enum.GetNames<TId>());
    }

    /// <summary>An id that sounds like another name.</summary>
    public SoundBank Map(string id, string sound, float volume = 1) => Play(CheckId(id), sound, volume);

    /// <summary>Goes round until it is stopped, whatever its name.</summary>
    public SoundBank Loop(string id, string? sound = null, float volume = 1)
    {
        sound ??= id;
        return Map(id, Sound.Library.TraitsOf(NameOf(sound)).Loops ? sound : sound + "_loop", volume);
    }

    /// <summary>One after the other, until <see cref="AudioSourceAsset.ResetAudio"/> begins anew.</summary>
    public SoundBank Sequence(string id, IEnumerable<string> sounds, float volume = 1) =>
        Declare(CheckId(id), AudioAssetType.SeqentialOneShot, sounds.Select(ClipOf), volume);

    /// <summary>Any of them, by chance.</summary>
    public SoundBank RandomOf(string id, IEnumerable<string> sounds, float volume = 1) =>
        Declare(CheckId(id), AudioAssetType.RandomOneShot, sounds.Select(ClipOf), volume);

    SoundBank Play(string id, string sound, float volume = 1)
    {
        string name = NameOf(sound);
        var traits = Sound.Library.TraitsOf(name);
        var takes = Enumerable.Range(0, Math.Max(traits.TakeCount, 1)).Select(take => Sound.Library.Find(name, take));
        return Declare(id, traits.Loops ? AudioAssetType.Loop : AudioAssetType.SeqentialOneShot, takes, volume);
    }

    // A slip of the pen would be silent, or sound like its name. An error in the log ends every trial of the play set.
    string CheckId(string id)
    {
        if (ids is not null && !asset.Assets.Exists(entry => entry.AudioID.Equals(id, StringComparison.OrdinalIgnoreCase)))
            Log.Error($"\"{asset.Name}\" is told how \"{id}\" sounds, but {ids.DeclaringType?.Name}.{ids.Name} has no such member.");
        return id;
    }

    string NameOf(string sound) => book is null || sound.Contains('/') ? sound : book[sound];

    SoundClip ClipOf(string sound) => Sound.Clip(NameOf(sound));

    SoundBank Declare(string id, AudioAssetType type, IEnumerable<SoundClip> clips, float volume)
    {
        asset.Assets.RemoveAll(entry => entry.AudioID.Equals(id, StringComparison.OrdinalIgnoreCase));
        asset.Assets.Add(new() { AudioID = id, AudioType = type, AudioClips = [.. clips], Volume = volume });
        return this;
    }
}
