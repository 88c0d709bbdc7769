namespace Mobbi.AirplaneAdventures;

/// <summary>An animal's calls and its munching, never the same twice in a row. Marks in its clips ask for them.</summary>
public sealed class Audio_AnimalAudio : Component, IClipEventListener
{
    public SoundSource animalSource = null!;
    public SoundClip[] adultAnimal = [], babyAnimal = [], munch = [];
    public bool isBaby;

    SoundClip? lastAdultClip, lastBabyClip, lastMunchClip;

    public void PlayAdultAnimalSfx() => PlayAnother(adultAnimal, ref lastAdultClip);

    public void PlayBabyAnimalSfx() => PlayAnother(babyAnimal, ref lastBabyClip);

    public void PlayMunchSfx() => PlayAnother(munch, ref lastMunchClip);

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == "Chew") PlayMunchSfx();
        else if (name == "Call" && isBaby) PlayBabyAnimalSfx();
        else if (name == "Call") PlayAdultAnimalSfx();
    }

    void PlayAnother(SoundClip[] clips, ref SoundClip? last)
    {
        if (!animalSource.IsEnabled) return;
        var before = last;
        last = clips.Length < 2 ? clips[0] : Chance.Pick(Array.FindAll(clips, clip => clip != before));
        animalSource.PlayOneShot(last);
    }
}
