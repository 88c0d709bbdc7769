using Mobbi.SeasonalHunt;

namespace Mobbi.NumberTrain.Tests;

/// <summary>
/// Base class for automated playthroughs of the seasonal hidden-object games: visits the stations of the number train, finds all hidden
/// objects, and opens the reward boxes.
/// </summary>
abstract class HuntPlaythrough(string season) : TrainPlaythrough(season)
{
    SeasonalHuntController hunt = null!;

    protected override SceneNavigator CreateNavigator() => new NumberTrainNavigator(SceneName, typeof(NumbersStation));

    // Skips the trials "leaving" and "idle", which the playthroughs of the stations already cover.
    protected override bool RunsTrial(string trial) => trial is not ("leaving" or "idle");

    protected override void Play()
    {
        hunt = Require<SeasonalHuntController>();
        var isCelebrating = Watch(() => hunt.IsCelebrating);
        RepeatUntil("all is found", isCelebrating, FindNextItem);
        WaitUntil("the boxes have rolled in", () => hunt.rewardContainers.All(box => CanTouch(box)));
        Wait(1.5f);
        TakeScreenshot("What is in there?");
        foreach (var box in hunt.rewardContainers)
        {
            Tap(box);
            Wait(.6f);
        }
        TakeScreenshot("Off they go");
        WaitForReward("all boxes were opened", () => !hunt.IsCelebrating);
    }

    // Taps a visible hidden object. If there is none, drives to the next station.
    void FindNextItem()
    {
        if (hunt.starContainer.InStarSequence || !Train.Interactable) return;
        var item = Array.Find(hunt.items, item => item.IsActiveAndEnabled && CanTouch(item));
        if (item is not null)
        {
            Tap(item);
            Wait(1.2f);
            TakeScreenshot("Found one!");
        }
        else if (Train.CurrentStation is not null)
        {
            DriveOn();
            Wait(1.5f);
        }
    }
}

/// <summary>Automated playthrough of the Easter hidden-object game.</summary>
sealed class EasterPlaythrough() : HuntPlaythrough("Easter");

/// <summary>Automated playthrough of the Halloween hidden-object game.</summary>
sealed class HalloweenPlaythrough() : HuntPlaythrough("Halloween");
