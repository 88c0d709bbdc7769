namespace Mobbi.HomeSweetHome.Tests;

public sealed class DayTests
{
    [Fact]
    public void At_noon_one_pet_comes_after_the_other_and_both_go_back_to_sleep()
    {
        HomeSweetHomeSet.Register();
        var play = Play.Open(PlaySet.WayTo("HomeSweetHome/Day")).Run(2);
        var home = SceneController_ADAY.Instance;
        for (int i = 0; i < 2; i++) play.Tap("Alarm clock").RunUntil(() => home.alarm.IsTouchable);
        int finger = play.Press("Dog");
        play.Move(finger, new Vector2(.62f, .6f) * Screen.Size).Run(4);
        Assert.False(home.cat.IsAsleep);
        Assert.InRange(MathF.Abs(home.cat.Transform.Position.X - home.dog.Transform.Position.X), 0, 1.1f);
        play.Release(finger).RunUntil(() => home.dog.IsAsleep && home.cat.IsAsleep, 12);
        Assert.All([home.dog, home.cat], static pet => Assert.InRange(Vector3.Distance(pet.Transform.Position, pet.initialPosition.Position), 0, .3f));
    }
}
