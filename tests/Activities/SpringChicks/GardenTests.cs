using Mobbi.SpringChicks;

namespace Mobbi.SpringToLife.Tests;

public sealed class GardenTests
{
    readonly PlaySession play;
    readonly SceneController_SPUP garden;

    public GardenTests()
    {
        SpringChicksSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SpringChicks/Garden")).Wait(1);
        garden = SceneController_SPUP.Instance;
    }

    MemoryGameController_SPUP Game => garden.memoryGameController;

    [Fact]
    public void The_sun_has_fully_risen_when_the_last_flower_opens()
    {
        GrowAllFlowers();
        play.Wait(1);

        Assert.Equal(0, garden.sun.sunTransform.LocalPosition.Y, .01f);
    }

    [Fact]
    public void The_pond_has_melted_when_the_last_flower_opens()
    {
        GrowAllFlowers();
        play.Wait(1);

        Assert.True(garden.splashController.IsMelted);
        Assert.DoesNotContain(garden.ice, static renderer => renderer.Object.IsActive);
    }

    [Fact]
    public void A_flower_that_starts_with_more_parts_than_it_has_is_fully_grown()
    {
        garden.plants[0].startingParts = 9;

        var plant = garden.plants[0].Object.Copy().Require<Plant_SPUP>();

        Assert.True(plant is { IsFullyGrown: true, NumActiveParts: 4, CanGrow: false });
    }

    [Theory]
    [InlineData(1, 1, 1, 1)]
    [InlineData(7, 3, 7, 4)]
    [InlineData(9, 2, 9, 4)]
    [InlineData(9, 3, 4, 3)]
    public void Several_mistakes_make_a_hard_game_easier(int level, int mistakes, int expectedLevel, int expectedLength)
    {
        GrowAllFlowers();
        Game.CurrentLevel = level;

        for (int i = 0; i < mistakes; i++)
        {
            WaitUntilPlayerCanTap();
            Game.PlantSelected(garden.plants.First(plant => plant != Game.NextPlant));
        }

        Assert.Equal(expectedLevel, Game.CurrentLevel);
        WaitUntilPlayerCanTap();
        Assert.Equal(expectedLength, Game.CurrentSequence.Count);
    }

    [Fact]
    public void The_figure_frets_about_a_wrong_flower()
    {
        GrowAllFlowers();
        WaitUntilPlayerCanTap();

        play.Tap(garden.plants.First(plant => plant != Game.NextPlant).Name);

        play.WaitUntil(() => garden.tottle.CurrentState is Tottle.States.FrettingState, timeout: 5);
    }

    [Fact]
    public void The_last_level_repeats_and_no_flower_comes_twice_in_a_row()
    {
        GrowAllFlowers();
        Game.CurrentLevel = 15;

        for (int i = 0; i < 4; i++)
        {
            WaitUntilPlayerCanTap();
            Assert.DoesNotContain(Game.CurrentSequence.Zip(Game.CurrentSequence.Skip(1)), static pair => pair.First == pair.Second);
            while (Game.CanTap) Game.PlantSelected(Game.NextPlant);
            Assert.Equal(16, Game.CurrentLevel);
        }
    }

    void GrowAllFlowers()
    {
        while (!garden.IsFullyGrown)
        {
            foreach (var plant in garden.plants)
                if (plant is { IsPlantActive: true, CanGrow: true }) play.Tap(plant.Name);
            play.Wait(.2f);
        }
    }

    void WaitUntilPlayerCanTap() => play.WaitUntil(() => Game.CanTap, timeout: 60);
}
