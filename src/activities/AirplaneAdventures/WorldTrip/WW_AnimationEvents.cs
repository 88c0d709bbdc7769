using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Raises C# events for the animation events of the animator on the same object.</summary>
public sealed class WW_AnimationEvents : Component
{
    /// <summary>Names of animation events. The event text of `PlayAudio` and `StopAudio` is the id of a sound.⧉5</summary>
    public const string PlayAudio = "PlayAudio";
    public const string StopAudio = "StopAudio";
    public const string AirplaneRainbowOn = "AirplaneRainbowOn";
    public const string AirplaneRainbowOff = "AirplaneRainbowOff";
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
