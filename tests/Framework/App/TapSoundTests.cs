using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TapSoundTests : AppSoundTestBase
{
    [Fact]
    public void Tap_sounds_play_only_in_the_current_sub_scene()
    {
        var activity = new TestActivity(2);
        activity.Open();
        foreach (string name in activity.Names)
        {
            var sceneObject = new SceneObject(name, Scenes.Find($"Row/{name}")!.Roots.First().Transform);
            var sounds = sceneObject.Add<MobbiTapEventSound>();
            sounds.PlayOnEvent(MobbiTapEventSound.TapEventId, $"tap {name}");
            sounds.OnPointerClick(new() { IsDragging = true });
            Assert.False(Sound.IsPlaying($"tap {name}"));
            sounds.OnPointerClick(new());
            Assert.Equal(name == "A", Sound.IsPlaying($"tap {name}"));
        }
    }
}
