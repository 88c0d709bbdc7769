using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Forwards the animation events of the animator on the same object as C# events.</summary>
public sealed class WW_AnimationEvents : Component
{
    /// <summary>Animation event that plays a sound. The event's text is the sound id.</summary>
    public const string PlayAudio = "PlayAudio";

    /// <summary>Animation event that stops a sound. The event's text is the sound id.</summary>
    public const string StopAudio = "StopAudio";

    /// <summary>Animation event that turns on the plane's rainbow trail.</summary>
    public const string AirplaneRainbowOn = "AirplaneRainbowOn";

    /// <summary>Animation event that turns off the plane's rainbow trail.</summary>
    public const string AirplaneRainbowOff = "AirplaneRainbowOff";

    /// <summary>Animation event that makes the characters greet the plane.</summary>
    public const string AirplaneGreet = "AirplaneGreet";

    public event Action<AudioId, float>? PlayAudioEvent, StopAudioEvent;

    public event Action<bool>? RainbowToggleEvent;

    public event Action? AirplaneGreetEvent;

    protected override void OnCreated() => this.Require<Animator>().ClipEventReached += HandleClipEvent;

    void HandleClipEvent(ClipEvent clipEvent)
    {
        switch (clipEvent.Name)
        {
            case PlayAudio: PlayAudioEvent?.Invoke(Enum.Parse<AudioId>(clipEvent.Text), 0); break;
            case StopAudio: StopAudioEvent?.Invoke(Enum.Parse<AudioId>(clipEvent.Text), 0); break;
            case AirplaneRainbowOn or AirplaneRainbowOff: RainbowToggleEvent?.Invoke(clipEvent.Name == AirplaneRainbowOn); break;
            case AirplaneGreet: AirplaneGreetEvent?.Invoke(); break;
        }
    }
}
