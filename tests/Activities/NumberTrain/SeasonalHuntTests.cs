using Mobbi.SeasonalHunt;

namespace Mobbi.NumberTrain.Tests;

public sealed class SeasonalHuntTests : TrainFixture
{
    [Fact]
    public void Tapping_the_cloud_in_front_of_a_pumpkin_finds_the_pumpkin()
    {
        var play = OpenStation("Halloween");
        var hunt = Scenes.FindAll<SeasonalHuntController>()[0];
        hunt.itemHider[0].AssignWorldTapElement(hunt.items[0]);

        play.Tap(hunt.items[0].Transform.Position - new Vector3(.1f, .2f, 0));

        Assert.True(hunt.starContainer.InStarSequence);
    }
}
