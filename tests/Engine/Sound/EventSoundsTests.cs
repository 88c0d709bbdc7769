namespace Toybox.Engine.Tests;

public sealed class EventSoundsTests
{
    public EventSoundsTests() => TestSoundLibrary.Install();

    sealed class OptionalEventSounds : EventSounds
    {
        public bool isAllowed;

        protected override bool CanPlay => isAllowed;
    }

    [Fact]
    public void Event_sounds_play_only_if_allowed()
    {
        var eventSounds = new SceneObject(name: "Toy").Add<OptionalEventSounds>();
        eventSounds.PlayOnEvent("Tap", "tone_1", "tone_2");
        eventSounds.HandleEvent("Tap");
        Assert.False(Sound.IsPlaying("tone_1"));

        eventSounds.isAllowed = true;
        Sound.RaiseEvent("Tap");
        Assert.True(Sound.IsPlaying("tone_1"));
        Assert.True(Sound.IsPlaying("tone_2"));
    }
}
