using static Mobbi.TrainSetGo.Tests.WashPlaythrough;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the dog that shakes mud onto a clean engine at the train wash.</summary>
public class MuddyDogTests
{
    [Fact]
    public void The_dog_muddies_a_clean_engine_even_if_the_train_left_before_it_could_shake_itself_once()
    {
        var playthrough = new WashPlaythrough(mud: [0, 0]);
        var play = playthrough.Play;
        var dog = playthrough.Wash.dogSpawnTimer.dogTottle.Object;
        playthrough.CallDog();
        play.LeaveStation();
        Assert.False(dog.IsActive);
        Assert.Equal(0, GetMud(0));

        play.ReturnToStation().WaitUntil(() => dog.IsActive, timeout: 900).WaitUntil(() => !dog.IsActive);
        Assert.Equal(.5f, GetMud(0));
        Assert.Equal(0, GetMud(1));
        AssertDogStaysAway(playthrough);
    }

    [Fact]
    public void The_mud_of_the_dog_can_be_washed_off()
    {
        var playthrough = new WashPlaythrough(mud: [0, 0]);
        var dog = playthrough.Wash.dogSpawnTimer.dogTottle.Object;
        playthrough.CallDog();
        playthrough.Play.WaitUntil(() => !dog.IsActive);

        playthrough.Scrub(0);
        playthrough.Rinse(0);
        playthrough.Play.WaitUntil(() => playthrough.IsConfettiFlying, timeout: 3);
    }

    // Asserts that the dog does not come to a muddy train.
    static void AssertDogStaysAway(WashPlaythrough playthrough)
    {
        playthrough.CallDog();
        Assert.False(playthrough.Wash.dogSpawnTimer.dogTottle.Object.IsActive);
    }
}
