namespace Mobbi.UnderTheSea.Tests;

public sealed class TreasureTests : TreasureHunt
{
    [Fact]
    public void Two_coins_that_are_found_at_once_both_light_up_in_the_panel()
    {
        Hunt.CollectCoin(Hunt.caveGenerator.Coins[0]);
        Hunt.CollectCoin(Hunt.caveGenerator.Coins[1]);
        play.Wait(5);

        Assert.Equal([1, 1, .3f], Hunt.coinPanel.CoinIcons.Take(3).Select(static icon => icon.Alpha));
    }

    [Fact]
    public void After_the_last_coin_a_figure_waves_from_the_pier()
    {
        DiveToCave();
        play.Wait(4);

        CollectCoins(Hunt.caveGenerator.Coins);
        play.Wait(3);

        for (int wave = 0; wave < 2; wave++)
            play.WaitUntil(static () => !IsFigureWaving(), timeout: 4).WaitUntil(IsFigureWaving, timeout: 4);

        static bool IsFigureWaving() =>
            Hunt.pierPegs.Any(static peg => peg.AttachedItem is SubmarineHuman human && human.animator.IsInState("Wave"));
    }

    [Fact]
    public void After_the_last_coin_a_fanfare_sounds()
    {
        DiveToCave();
        play.Wait(4);

        CollectCoins(Hunt.caveGenerator.Coins);
        play.WaitUntil(static () => Hunt.coinPanel.CoinIcons.All(static icon => icon.Alpha == 1)).Wait(.8f);

        Assert.True(Hunt.coinCollectUISequence.aSource.IsPlaying);
    }

    [Fact]
    public void Gems_in_the_lowest_cave_sparkle_at_a_tap()
    {
        DiveToCave();
        var gems = Scenes.FindAll<SubmarineDragAndTapNav>().Where(static nav => nav.Name == "Gem").ToList();
        Assert.Equal(6, gems.Count);
        Submarine.rgdbody2D.IsDynamic = false;
        Submarine.Transform.Position = gems[2].Transform.Position.With(z: 0).Add(y: 4);

        play.Wait(4).Tap(gems[2].Transform.Position.Add(y: .7f));

        Assert.True(Sound.IsPlaying("sparkle_short", gems[2].Transform));
    }

    [Fact]
    public void A_goldfish_that_leaps_as_the_player_leaves_is_gone_on_the_next_visit()
    {
        Scenes.FindAll<TreasureChest>()[0].Open();
        play.WaitUntil(static () => Submarine.GoldFishSchool.Fishes.Count > 0);
        Submarine.GoldFishSchool.ReleaseGoldFish();

        play.Tap("Right arrow").WaitUntil(static () => !Hunt.Object.Scene.IsOnScreen).Wait(.1f);

        Assert.Empty(Scenes.FindAll<GoldFish>());
    }
}
