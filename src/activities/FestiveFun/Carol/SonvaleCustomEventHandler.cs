namespace Mobbi.FestiveFun;

/// <summary>Hears one event of the music and passes it on.</summary>
public sealed class SonvaleCustomEventHandler : Component, ISoundEventListener
{
    public string sonvaleCustomEvent = "";

    public event Action? OnSonvaleCustomEvent;

    public bool ListensTo(string name) => name != "" && name == sonvaleCustomEvent;

    public void OnSoundEvent(string name, Transform? from)
    {
        if (name == sonvaleCustomEvent) OnSonvaleCustomEvent?.Invoke();
    }

    protected override void OnEnabled() => Sound.AddListener(this);

    protected override void OnDisabled() => Sound.RemoveListener(this);
}
