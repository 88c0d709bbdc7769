using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class WindowTests
{
    const float OpenAngle = 90;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Theory]
    [InlineData(44, OpenAngle)]
    [InlineData(45, 0)]
    public void Tap_opens_or_closes_a_window_depending_on_its_current_angle(float startAngle, float expectedAngle)
    {
        var window = AddWindow(openSeconds: 60);
        play.Wait(Time.FrameSeconds);
        window.Transform.LocalEulerAngles = new(0, startAngle, 0);
        window.WindowTapped();
        play.Wait(1);
        Assert.Equal(expectedAngle, window.Transform.LocalEulerAngles.Y, .01f);
    }

    [Fact]
    public void Window_closes_itself_once_however_often_it_was_tapped()
    {
        var window = AddWindow(openSeconds: 2);
        for (int i = 0; i < 3; i++)
        {
            window.WindowTapped();
            play.Wait(Time.FrameSeconds);
        }
        play.Wait(2.6f);
        Assert.Equal(OpenAngle, window.Transform.LocalEulerAngles.Y, .01f);

        play.Wait(1.3f);
        Assert.Equal(0, window.Transform.LocalEulerAngles.Y, .01f);

        for (int i = 0; i < 300; i++)
        {
            Assert.False(window.aSource!.IsPlaying);
            play.Wait(Time.FrameSeconds);
        }
    }

    [Fact]
    public void Tapped_window_resets_the_camera()
    {
        var effects = new SceneObject(name: "Camera rig").Add<CountingCameraEffects>();
        AddWindow(openSeconds: 2).WindowTapped();
        Assert.Equal(1, effects.resets);
    }

    static BasicWindowDoor AddWindow(float openSeconds)
    {
        var frame = new SceneObject(name: "Window");
        var clip = new SoundClip("creak", Audio.Silence(.2));
        var source = frame.Add<SoundSource>();
        return frame.Add<BasicWindowDoor>(window =>
        {
            window.hingeTransform = frame.Transform;
            window.openRotation = new(0, OpenAngle, 0);
            window.autoCloseDelay = openSeconds;
            window.aSource = source;
            window.openClip = clip;
            window.closeClip = clip;
        });
    }

    sealed class CountingCameraEffects : CameraEffects
    {
        public int resets;

        public override void ResetCamera() => resets++;
    }
}
