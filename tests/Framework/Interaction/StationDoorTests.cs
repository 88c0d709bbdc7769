using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class StationDoorTests : StationTestBase
{
    const float OpenAngle = 110;

    [Fact]
    public void Opening_door_makes_a_sound()
    {
        var cabin = CreateCabin();

        cabin.Open();

        Assert.True(cabin.IsOpen);
        Assert.True(IsOpeningSoundPlaying(cabin));
    }

    [Fact]
    public void Door_opens_a_little_too_far_before_it_comes_to_rest()
    {
        var cabin = CreateCabin();
        cabin.Open();

        play.Wait(.7f);
        Assert.Equal("", TakeEvents());
        Assert.True(GetDoorAngle(cabin) > OpenAngle);

        play.Wait(.1f);
        Assert.Equal("open", TakeEvents());
        Assert.Equal(OpenAngle, GetDoorAngle(cabin), .01f);
    }

    [Fact]
    public void Open_door_neither_moves_nor_makes_a_sound_when_it_is_opened_again()
    {
        var cabin = CreateOpenCabin();

        cabin.Open();

        Assert.Equal("open", TakeEvents());
        Assert.False(IsOpeningSoundPlaying(cabin));
    }

    [Fact]
    public void Tap_closes_an_open_door()
    {
        var cabin = CreateOpenCabin();

        cabin.OnDoorTap();
        play.Wait(1);

        Assert.Equal("shut", TakeEvents());
    }

    [Fact]
    public void Door_that_opens_only_a_little_makes_no_sound()
    {
        var cabin = CreateCabin();
        cabin.fullyOpenAngles = new(0, 19, 0);

        cabin.Open();

        Assert.False(IsOpeningSoundPlaying(cabin));
    }

    [Fact]
    public void Closing_replaces_an_unfinished_opening()
    {
        var cabin = CreateCabin();
        cabin.Open();
        play.Wait(.3f);

        cabin.Close();
        play.Wait(2);

        Assert.Equal("shut", TakeEvents());
    }

    [Fact]
    public void Opening_cancels_a_delayed_closing()
    {
        var cabin = CreateCabin();

        cabin.DelayedClose(delay: .5f, overrideOpenCloseRoutine: false);
        cabin.Open();
        play.Wait(2);

        Assert.Equal("open", TakeEvents());
    }

    [Fact]
    public void Delayed_closing_can_stop_an_unfinished_opening()
    {
        var cabin = CreateCabin();
        cabin.Open();
        play.Wait(.2f);

        cabin.DelayedClose(delay: .5f, overrideOpenCloseRoutine: true);
        float angle = GetDoorAngle(cabin);
        play.Wait(.4f);
        Assert.Equal(angle, GetDoorAngle(cabin));

        play.Wait(1);
        Assert.Equal("shut", TakeEvents());
    }

    Cabin CreateOpenCabin()
    {
        var cabin = CreateCabin();
        cabin.Open();
        play.Wait(1);
        Assert.Equal("open", TakeEvents());
        return cabin;
    }

    static bool IsOpeningSoundPlaying(StationWithDoor cabin) =>
        cabin.audioSourceAsset!.GetAudioSource("Door_Open") is { IsPlaying: true };

    static float GetDoorAngle(StationWithDoor cabin) => Angle.Between(cabin.doorTransform.LocalRotation, Quaternion.Identity);
}
