using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Component that raises C# events for the animation events of the animator on the same object.</summary>
public sealed class WW_AnimationEvents : Component
{
    /// <summary>Name of the animation event that plays a sound. The text of the event is the id of the sound.</summary>
    public const string PlayAudio = "PlayAudio";

    /// <summary>Name of the animation event that stops a sound. The text of the event is the id of the sound.</summary>
    public const string StopAudio = "StopAudio";

    /// <summary>Name of the animation event that turns on the rainbow behind the plane.</summary>
    public const string AirplaneRainbowOn = "AirplaneRainbowOn";

    /// <summary>Name of the animation event that turns off the rainbow behind the plane.</summary>
    public const string AirplaneRainbowOff = "AirplaneRainbowOff";

    /// <summary>Name of the animation event at which the characters greet the plane.</summary>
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
