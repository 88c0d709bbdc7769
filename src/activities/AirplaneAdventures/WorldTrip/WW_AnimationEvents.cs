using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Turns the marks in the clips of the animator beside it into events.</summary>
public sealed class WW_AnimationEvents : Component
{
    /// <summary>Names of marks. The first two carry the id of a sound as their text.</summary>
    public const string PlayAudio = "PlayAudio", StopAudio = "StopAudio", AirplaneRainbowOn = "AirplaneRainbowOn",
        AirplaneRainbowOff = "AirplaneRainbowOff", AirplaneGreet = "AirplaneGreet";

    public event Action<AudioId, float>? PlayAudioEvent, StopAudioEvent;

    public event Action<bool>? RainbowToggleEvent;

    public event Action? AirplaneGreetEvent;

    protected override void OnCreated() => this.Require<Animator>().ClipEventReached += HandleMark;

    void HandleMark(ClipEvent mark)
    {
        switch (mark.Name)
        {
            case PlayAudio: PlayAudioEvent?.Invoke(Enum.Parse<AudioId>(mark.Text), 0); break;
            case StopAudio: StopAudioEvent?.Invoke(Enum.Parse<AudioId>(mark.Text), 0); break;
            case AirplaneRainbowOn or AirplaneRainbowOff: RainbowToggleEvent?.Invoke(mark.Name == AirplaneRainbowOn); break;
            case AirplaneGreet: AirplaneGreetEvent?.Invoke(); break;
        }
    }
}
