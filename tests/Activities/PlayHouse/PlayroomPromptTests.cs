namespace Mobbi.PlayHouse.Tests;

public sealed class PlayroomPromptTests : PlayroomFixture
{
    // Index of a player prompt that is skipped, because no kid is in place for its activity.
    const int PromptWithoutKid = 1;

    [Fact]
    public void Invitations_skip_activities_without_a_kid()
    {
        var sitter = KidOnCouch;
        var slider = KidOnSlide;

        room.PickTimeout(PromptWithoutKid);
        play.Wait(.3f);

        Assert.True(slider.animator!.IsInState("Wave"));
        Assert.Equal(sitter.Marker!.Transform.Position.Y, sitter.Transform.Position.Y);
    }

    [Fact]
    public void A_toy_invites_the_player_if_no_kid_can()
    {
        var slider = KidOnSlide;
        Transform[] toys = [room.radio.Transform, room.playroomGuitar.Transform, room.balloonDrawer.Transform];
        play.Carry(slider, new(-3, 0, slider.dragZ)).Wait(1);

        room.PickTimeout(PromptWithoutKid);
        play.Wait(.1f);

        Assert.All(room.KidsInScene, kid => Assert.Contains(kid.ObjectOfInterest, toys));
    }
}
