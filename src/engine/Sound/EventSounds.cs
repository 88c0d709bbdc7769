namespace Toybox;

/// <summary>Plays sounds at its object when it hears of events: fired by anybody, or told to it alone.</summary>
public class EventSounds : Component, ISoundEventListener
{
    /// <summary>What it plays for which event.</summary>
    public Dictionary<string, string[]> sounds = [];

    internal override bool ReceivesUpdates => false;

    /// <summary>Asked before each sound.</summary>
    protected virtual bool CanPlay => true;

    public EventSounds When(string name, params string[] play)
    {
        sounds[name] = play;
        return this;
    }

    public bool ListensTo(string name) => sounds.ContainsKey(name);

    public void OnSoundEvent(string name, Transform? from) => Receive(name);

    /// <summary>An event for this object alone.</summary>
    public void Receive(string name)
    {
        if (!IsActiveAndEnabled || !sounds.TryGetValue(name, out var play) || !CanPlay) return;
        foreach (string sound in play) Sound.Play(sound, Transform);
    }

    protected override void OnEnabled() => Sound.AddListener(this);

    protected override void OnDisabled() => Sound.RemoveListener(this);
}
