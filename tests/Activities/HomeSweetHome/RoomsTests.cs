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
}
