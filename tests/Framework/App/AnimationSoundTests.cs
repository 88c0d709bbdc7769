using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class AnimationSoundTests : AppSoundTestBase
{
    [Fact]
    public void Animation_events_play_sounds_and_footsteps()
    {
        var figure = new SceneObject(name: "Toy");
        var handler = figure.Add<AnimationEventHandler>();
        var soundNames = new List<string>();
        handler.OnSFX.Subscribe(soundNames.Add);
        handler.OnVO.Subscribe(soundNames.Add);
        var steps = figure.Add<FootstepAudioHandler>();
        foreach (string clipEvent in new[] { "sfx_chew", "Step", "vo_laugh" })
            foreach (var listener in figure.GetAll<IClipEventListener>()) listener.OnClipEvent(clipEvent);
        Assert.Equal(["sfx_chew", "vo_laugh"], soundNames);

        steps.aSource = figure.Add<SoundSource>();
        steps.footStepClip = SilentClip.Create("step");
        ((IClipEventListener)steps).OnClipEvent("Step");
        Assert.True(steps.aSource.IsPlaying);
    }
}
