namespace Toybox.Toys.Sounds;

/// <summary>Tune in the <see cref="SoundLibrary"/>, identified by the name of a sound. See also <see cref="TuneCatalogue"/>.</summary>
sealed class NamedTune(SoundName name) : INamedSound
{
    public bool IsKnown => TuneCatalogue.IsKnown(name);

    public SoundTraits Traits => new(SoundKind.Music, Loops: !TuneCatalogue.IsOneShot(name), Bus: AudioBuses.Find(name));

    public SoundClip CreateClip(int take) => new(name.Text, () => TuneCatalogue.Open(name), TuneCatalogue.GetSyncGroup(name));
}
