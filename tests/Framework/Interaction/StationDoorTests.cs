using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class StationDoorTests : StationTestBase
{
    static bool IsSoundPlaying(StationWithDoor cabin, string id) => cabin.audioSourceAsset!.GetAudioSource(id) is { IsPlaying: true };

    static float GetDoorAngle(StationWithDoor cabin) => Angle.Between(cabin.doorTransform.LocalRotation, Quaternion.Identity);

    [Fact]
    public void Door_opens_at_a_constant_speed_and_makes_a_sound()
    {
        var cabin = CreateCabin();
        cabin.Open();
        Assert.True(cabin.IsOpen);
        Assert.True(IsSoundPlaying(cabin, "Door_Open"));

        play.Wait(.7f);
        Assert.Equal("", TakeEvents());
        Assert.True(GetDoorAngle(cabin) > 110);

        play.Wait(.1f);
        Assert.Equal("open", TakeEvents());
        Assert.Equal(110, GetDoorAngle(cabin), .01f);

        // An open door neither moves nor makes a sound.
        cabin.Open();
        Assert.Equal("open", TakeEvents());
        Assert.False(IsSoundPlaying(cabin, "Door_Open"));

        cabin.OnDoorTap();
        play.Wait(1);
        Assert.Equal("shut", TakeEvents());

        cabin.fullyOpenAngles = new(0, 19, 0);
        cabin.Open();
        Assert.False(IsSoundPlaying(cabin, "Door_Open"));
    }

    [Fact]
    public void Latest_command_for_a_door_replaces_the_previous_one()
    {
        var cabin = CreateCabin();
        cabin.Open();
        play.Wait(.3f);
        cabin.Close();
        play.Wait(2);
        Assert.Equal("shut", TakeEvents());

        cabin.DelayedClose(delay: .5f, overrideOpenCloseRoutine: false);
        cabin.Open();
        play.Wait(2);
        Assert.Equal("open", TakeEvents());

        cabin.Close();
        play.Wait(1);
        Assert.Equal("shut", TakeEvents());

        cabin.Open();
        play.Wait(.2f);
        cabin.DelayedClose(delay: .5f, overrideOpenCloseRoutine: true);
        float angle = GetDoorAngle(cabin);
        play.Wait(.4f);
        Assert.Equal(angle, GetDoorAngle(cabin));

        play.Wait(1);
        Assert.Equal("shut", TakeEvents());
    }
}
