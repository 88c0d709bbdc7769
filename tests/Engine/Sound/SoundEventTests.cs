namespace Toybox.Engine.Tests;

public sealed class SoundEventTests
{
    readonly TestSoundLibrary library = TestSoundLibrary.Install();

    sealed class SoundEventLog : Component, ISoundEventListener
    {
        public List<string> events = [];

        public bool ListensTo(string name) => true;

        public void OnSoundEvent(string name, Transform? from) => events.Add($"{name} from {from?.Name}");

        protected override void OnEnabled() => Sound.AddListener(this);

        protected override void OnDisabled() => Sound.RemoveListener(this);
    }

    [Fact]
    public void Sound_events_are_sent_to_the_library_and_all_active_listeners()
    {
        var source = new SceneObject(name: "Toy");
        var listener = source.Add<SoundEventLog>();

        Sound.RaiseEvent("play_tone_0.2", source.Transform);
        Assert.Equal(["play_tone_0.2 from Toy"], listener.events);

        World.Simulate(.1f);
        Assert.Equal(["play_tone_0.2 from Toy", "tone_0.2_started from Toy"], listener.events);

        World.Simulate(.2f);
        Assert.Equal("tone_0.2_ended from Toy", listener.events[^1]);
        Assert.Equal(["play_tone_0.2"], library.HandledEvents);

        source.IsActive = false;
        Sound.RaiseEvent("play_tone_0.2");
        Assert.Equal(3, listener.events.Count);
    }
}
