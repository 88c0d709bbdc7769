using static Mobbi.HomeSweetHome.Audio_HomeSweetHome;

namespace Mobbi.HomeSweetHome.Tests;

public sealed class RoomsTests
{
    [Fact]
    public void Downstairs_nobody_hears_the_cat_scare_the_bird()
    {
        HomeSweetHomeSet.Register();
        var play = Play.Open(PlaySet.WayTo("HomeSweetHome/Rooms")).Run(2).Tap("To the roof").Run(2.5f).Tap("To the kitchen");
        var bird = play.Find<Bird_ROOM>("toucan");
        play.RunUntil(() =>
        {
            Assert.False(Sound.IsPlaying(SFX.hh_cat_correct));
            return bird is { CurrentPosition: Bird_ROOM.HousePosition.Garden, IsFlying: false };
        });
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.6f)]
    public void Whoever_leaves_the_bathroom_calls_back_the_boy_on_his_way_to_the_toilet(float secondsAfterTap)
    {
        HomeSweetHomeSet.Register();
        var play = Play.Open(PlaySet.WayTo("HomeSweetHome/Rooms")).Run(2).Tap("To the bathroom").Run(2.5f);
        var toilet = Scenes.FindAll<Toilet_ROOM>()[0];
        play.Tap(toilet.Name).Run(secondsAfterTap).Tap("To the kitchen").Run(4);
        Assert.False(toilet.IsStoryOn || toilet.toiletAttachpoint.IsOccupiedBy(toilet.kid));
        play.Tap("To the bathroom").Run(1).Tap(toilet.Name).RunUntil(() => toilet.IsStoryOn);
    }
}
