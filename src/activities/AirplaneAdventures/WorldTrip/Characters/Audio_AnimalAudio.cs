namespace Mobbi.AirplaneAdventures;

/// <summary>Plays an animal's calls and eating sounds in response to animation events. Never plays the same clip twice in a row.</summary>
public sealed class Audio_AnimalAudio : Component, IClipEventListener
{
    public SoundSource animalSource = null!;
    public SoundClip[] adultAnimal = [];
    public SoundClip[] babyAnimal = [];
    public SoundClip[] munch = [];
    public bool isBaby;

    SoundClip? lastAdultClip;
    SoundClip? lastBabyClip;
    SoundClip? lastMunchClip;

    public void PlayAdultAnimalSfx() => PlayDifferentClip(adultAnimal, ref lastAdultClip);

    public void PlayBabyAnimalSfx() => PlayDifferentClip(babyAnimal, ref lastBabyClip);

    public void PlayMunchSfx() => PlayDifferentClip(munch, ref lastMunchClip);

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == "Chew") PlayMunchSfx();
        else if (name == "Call" && isBaby) PlayBabyAnimalSfx();
        else if (name == "Call") PlayAdultAnimalSfx();
    }

    void PlayDifferentClip(SoundClip[] clips, ref SoundClip? lastClip)
    {
        if (!animalSource.IsEnabled) return;
        var previousClip = lastClip;
        lastClip = clips.Length < 2 ? clips[0] : GameRandom.Pick(Array.FindAll(clips, clip => clip != previousClip));
        animalSource.PlayOneShot(lastClip);
    }
}
