namespace Toybox;

/// <summary>Plays sounds at the position of its object when a named event is fired, or when <see cref="HandleEvent"/> is called.</summary>
public class EventSounds : Component, ISoundEventListener
{
    /// <summary>Names of the sounds to play, by event name.</summary>
    public Dictionary<string, string[]> sounds = [];

    internal override bool ReceivesUpdates => false;

    /// <summary>Whether this component may currently play sounds. Checked for each event.</summary>
    protected virtual bool CanPlay => true;

    /// <summary>Sets which sounds to play for an event. Returns this component, so that calls can be chained.</summary>
    public EventSounds PlayOnEvent(string name, params string[] soundNames)
    {
        sounds[name] = soundNames;
        return this;
    }

    public bool ListensTo(string name) => sounds.ContainsKey(name);

    public void OnSoundEvent(string name, Transform? from) => HandleEvent(name);

    /// <summary>Plays the sounds of an event, without firing the event for other listeners.</summary>
    public void HandleEvent(string name)
    {
        if (!IsActiveAndEnabled || !sounds.TryGetValue(name, out string[]? soundNames) || !CanPlay) return;
        foreach (string sound in soundNames) Sound.Play(sound, Transform);
    }

    protected override void OnEnabled() => Sound.AddListener(this);

    protected override void OnDisabled() => Sound.RemoveListener(this);
}
