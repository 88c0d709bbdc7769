using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class DoorTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];

    string TakeEvents() => events.JoinAndClear();

    TappableWindowOrDoor AddShutter(float degrees, bool shutsItself = true)
    {
        var frame = AddBox("Shutter");
        var shutter = frame.Add<TappableWindowOrDoor>(shutter =>
        {
            shutter.swingingTransform = frame.AddChild("Leaf").Transform;
            shutter.openRotation = new(0, degrees, 0);
            shutter.doAudioClose = shutsItself;
            shutter.autoCloseTime = 2;
        });
        shutter.OnOpen += () => events.Add("opens");
        shutter.OnFullyOpen += () => events.Add("open");
        shutter.OnClose += () => events.Add("shuts");
        shutter.OnFullyClose += () => events.Add("shut");
        return shutter;
    }

    static BasicWindowDoor Window(float degrees, float openFor)
    {
        var frame = new SceneObject("Window");
        var clip = new SoundClip("creak", Audio.Silence(.2));
        var source = frame.Add<SoundSource>();
        return frame.Add<BasicWindowDoor>(window => (window.hingeTransform, window.openRotation, window.autoCloseDelay, window.aSource,
            window.openClip, window.closeClip) = (frame.Transform, new(0, degrees, 0), openFor, source, clip, clip));
    }

    static float Angle(TappableWindowOrDoor shutter) => Toybox.Angle.Between(shutter.swingingTransform!.LocalRotation, Quaternion.Identity);

    [Theory]
    [InlineData(90, .9f)]
    [InlineData(20, .35f)]
    [InlineData(180, 1.8f)]
    public void A_shutter_takes_a_second_for_a_hundred_degrees_and_shuts_itself(float degrees, float seconds)
    {
        var shutter = AddShutter(degrees);
        shutter.Open();
        play.Wait(seconds - .05f);
        Assert.Equal("opens", TakeEvents());
        play.Wait(.1f);
        Assert.Equal("open", TakeEvents());
        Assert.Equal(degrees, Angle(shutter), .01f);
        play.Wait(1.9f);
        Assert.Equal("", TakeEvents());
        play.Wait(.1f + seconds);
        Assert.Equal("shuts, shut", TakeEvents());
        Assert.Equal(0, Angle(shutter), .01f);
    }

    [Fact]
    public void A_tap_turns_it_back_on_its_way_and_nobody_hears_that_it_arrived()
    {
        var shutter = AddShutter(90);
        play.Tap("Shutter").Wait(.2f).Tap("Shutter").Wait(5);
        Assert.Equal("opens, shuts, shut", TakeEvents());
        Assert.False(shutter.isOpen);
        // One that waits open does not shut a later opening.
        play.Tap("Shutter").Wait(2.5f).Tap("Shutter").Wait(.2f).Tap("Shutter").Wait(2.5f);
        Assert.True(shutter.isOpen);
    }

    [Fact]
    public void It_may_stay_open_until_somebody_shuts_it()
    {
        var shutter = AddShutter(90, shutsItself: false);
        shutter.Open();
        shutter.Open();
        play.Wait(10);
        Assert.Equal("opens, open", TakeEvents());
        shutter.Close();
        shutter.Close();
        Assert.Equal("shuts", TakeEvents());
        // Somebody changes his mind in the middle.
        play.Wait(.2f);
        shutter.Open();
        play.Wait(5);
        Assert.Equal("opens, open", TakeEvents());
        Assert.Equal(90, Angle(shutter), .01f);
    }

    [Theory]
    [InlineData(44, 90)]
    [InlineData(45, 0)]
    public void A_window_is_opened_or_shut_by_where_it_hangs(float from, float to)
    {
        var window = Window(90, 60);
        play.Wait(Time.FrameSeconds);
        window.Transform.LocalEulerAngles = new(0, from, 0);
        window.WindowTapped();
        play.Wait(1);
        Assert.Equal(to, window.Transform.LocalEulerAngles.Y, .01f);
    }

    [Fact]
    public void A_window_shuts_itself_once_however_often_it_was_tapped()
    {
        var window = Window(90, 2);
        for (int i = 0; i < 3; i++)
        {
            window.WindowTapped();
            play.Wait(Time.FrameSeconds);
        }
        play.Wait(2.6f);
        Assert.Equal(90, window.Transform.LocalEulerAngles.Y, .01f);
        play.Wait(1.3f);
        Assert.Equal(0, window.Transform.LocalEulerAngles.Y, .01f);
        for (int i = 0; i < 300; i++)
        {
            Assert.False(window.aSource!.IsPlaying);
            play.Wait(Time.FrameSeconds);
        }
    }

    sealed class Effects : CameraEffects
    {
        public int resets;

        public override void ResetCamera() => resets++;
    }

    [Fact]
    public void A_tapped_window_brings_the_camera_back()
    {
        var effects = new SceneObject("Camera rig").Add<Effects>();
        Window(90, 2).WindowTapped();
        Assert.Equal(1, effects.resets);
    }
}
