namespace Mobbi.SpringToLife.Tests;

/// <summary>
/// Automated playthrough of the spring garden: taps all four flowers until they are open, and then repeats the order in which the bee
/// visits them.
/// </summary>
sealed class GardenPlaythrough() : Playthrough("SpringChicks/Garden")
{
    const int LastLevel = 16;

    protected override Dictionary<string, string> UnresponsiveOnPurpose => new()
    {
        ["Flower 2"] = "is under the snow until its turn",
        ["Flower 3"] = "is under the snow until its turn",
        ["Flower 4"] = "is under the snow until its turn",
    };

    protected override void Play()
    {
        var garden = Require<SceneController_SPUP>();
        WaitUntil("something comes out of the snow", () => garden.plants.Any(static plant => plant.IsPlantActive));
        Wait(.5f);
        TakeScreenshot("Who looks out of the snow?");
        RepeatUntil("all flowers are open", () => garden.IsFullyGrown, () => GrowFlower(garden));
        Wait(1.5f);
        TakeScreenshot("Spring is here");
        for (int i = 0; i < 2; i++) PlayMemoryGame(garden.memoryGameController);
    }

    void GrowFlower(SceneController_SPUP garden)
    {
        if (Array.Find(garden.plants, static plant => plant is { IsPlantActive: true, CanGrow: true }) is not { } plant) return;
        Tap(plant);
        Wait(.3f);
        TakeScreenshot("Up it grows");
    }

    // Plays one level of the memory game.
    void PlayMemoryGame(MemoryGameController_SPUP game)
    {
        int level = game.CurrentLevel;
        var haveCheered = ListenFor("kids_cheer");
        RepeatUntil("the bee's way is repeated", IsLevelComplete, () =>
        {
            if (!game.CanTap) Wait(.5f);
            else if (CanTouch(game.NextPlant)) Tap(game.NextPlant);
            TakeScreenshot(game.CanTap ? "Now you" : "The bee shows the way");
        });
        WaitForReward("they cheer", haveCheered);
        Wait(.8f);
        TakeScreenshot("Right!");

        // Whether the player has completed the level. The last level repeats, so it counts as complete when the cheers are heard.
        bool IsLevelComplete()
        {
            if (game.CurrentLevel > level) return true;
            bool hasAnsweredLastLevel = game is { CurrentLevel: LastLevel, IsPlaying: true, CanTap: false };
            return hasAnsweredLastLevel && haveCheered();
        }
    }
}
