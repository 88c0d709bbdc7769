namespace Mobbi.FestiveFun;

/// <summary>Raises a C# event when a given sound event is fired.</summary>
public sealed class SonvaleCustomEventHandler : Component, ISoundEventListener
{
    /// <summary>Name of the sound event to listen for.</summary>
    public string sonvaleCustomEvent = "";

    public event Action? OnSonvaleCustomEvent;

    protected override void OnEnabled() => Sound.AddListener(this);

    public bool ListensTo(string name) => name != "" && name == sonvaleCustomEvent;

    public void OnSoundEvent(string name, Transform? from)
    {
        if (name == sonvaleCustomEvent) OnSonvaleCustomEvent?.Invoke();
    }

    protected override void OnDisabled() => Sound.RemoveListener(this);
}
