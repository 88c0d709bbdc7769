namespace Mobbi.FestiveFun;

/// <summary>Component that raises a C# event when a given sound event is fired.</summary>
public sealed class SonvaleCustomEventHandler : Component, ISoundEventListener
{
    /// <summary>Name of the sound event for which the component listens.</summary>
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
