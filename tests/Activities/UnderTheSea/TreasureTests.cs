namespace Mobbi.UnderTheSea.Tests;

public sealed class TreasureTests
{
    readonly PlaySession play = SeaTestScene.Open("Treasure");

    static SubmarineController Submarine => SubmarineController.Instance;

    static SubmarineActivityController Hunt => SubmarineActivityController.Instance;

    [Fact]
    public void Leaving_during_a_dive_brings_the_submarine_back_to_the_pier_over_a_single_cave()
    {
        Dive();
        play.WaitUntil(static () => Submarine.Transform.Position.Y < -6);

        play.Tap("Left arrow").Wait(3).Tap("Right arrow").Wait(3);

        var camera = Submarine.subCamController.subSceneCamera;
        Assert.False(Submarine.IsAway);
        Assert.Equal(Submarine.dockingRef.Position, Submarine.Transform.Position);
        Assert.InRange(Vector3.Distance(camera.DefaultPose.Position, camera.Pose.Position), 0, .01f);
        Assert.Single(Hunt.caveGenerator.Transform.Children, static child => child.Name == "Cave");
        Assert.Equal(10, Hunt.caveGenerator.Coins.Count);
    }

    [Fact]
    public void The_figures_on_the_pier_stay_the_same_when_the_player_arrives()
    {
        Dive();
        play.Tap("Left arrow").Wait(4);
        var figures = GetFiguresOnPier();

        play.Tap("Right arrow").Wait(1);

        Assert.Equal(figures, GetFiguresOnPier());
        Assert.All(figures, Assert.NotNull);

        static List<object?> GetFiguresOnPier() => [.. Hunt.pierPegs.Select(static peg => peg.AttachedItem)];
    }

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
    public void The_arrows_appear_after_a_pause_in_which_no_coin_is_visible()
    {
        DiveToCave();
        play.Wait(10);
        Assert.False(play.Find("Right arrow").IsActive);

        // The last coin lies far below, in the side cave.
        CollectCoins(Hunt.caveGenerator.Coins.SkipLast(1));
        play.Tap(Screen.Size * new Vector2(.6f, .5f)).Wait(5);
        Assert.False(play.Find("Right arrow").IsActive);

        play.Wait(6).Tap("Right arrow").Wait(3);
        Assert.False(Hunt.IsActiveScene);
    }

    [Fact]
    public void A_figure_that_is_taken_from_the_pier_during_a_dive_is_in_the_picture_after_it()
    {
        Dive();
        play.WaitUntil(static () => Submarine.IsAway).Wait(.5f);
        var figure = (Component)Hunt.pierPegs[^1].AttachedItem!;
        play.Touch(figure.Transform.Position.Add(y: .5f)).MoveTo(Screen.Size * new Vector2(.15f, .7f)).Wait(2.5f)
            .Lift();

        Submarine.Dock();
        play.WaitUntil(static () => !Submarine.IsAway).Wait(2);

        Assert.InRange(SeaTestScene.GetPixel(figure.Transform.Position).X, 0, Screen.Width);
    }

    [Fact]
    public void The_bow_stays_out_of_the_rock()
    {
        DiveToCave();

        play.Touch(Screen.Size * new Vector2(.5f, .02f));
        play.Wait(4);

        List<RayHit> hits = [];
        Toybox.Physics.RayCastAll(new(Submarine.Transform.Position, Submarine.pivotTransform.Forward), hits, maxDistance: 2.6f);
        Assert.DoesNotContain(hits, static hit => hit.Collider.Name == "Wall");
    }

    [Fact]
    public void The_next_coin_is_in_the_picture_and_a_tap_on_it_does_not_end_the_dive()
    {
        DiveToCave();
        play.Wait(8);
        var coinPixel = Hunt.caveGenerator.Coins.Select(static coin => SeaTestScene.GetPixel(coin.Transform.Position)).First(IsOnScreen);

        play.Tap(coinPixel).Wait(3);

        Assert.True(Hunt.IsActiveScene && Submarine.IsAway);

        static bool IsOnScreen(Vector2 pixel) =>
            pixel.X > 0 && pixel.Y > 0 && pixel.X < Screen.Width && pixel.Y < Screen.Height;
    }

    [Fact]
    public void A_finger_that_stays_down_at_a_found_coin_steers_on_when_it_moves()
    {
        DiveToCave();
        play.Wait(4);
        var target = Screen.Size * new Vector2(.85f, .45f);
        var finger = play.Touch(target);
        play.WaitUntil(static () => Hunt.CoinCount == 1).Wait(2);
        float coinX = Submarine.Transform.Position.X;

        finger.MoveTo(target.Add(x: 40)).Wait(1);

        Assert.True(Submarine.Transform.Position.X > coinX + 2);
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
    public void A_dog_that_is_put_back_on_the_pier_after_a_swim_shakes_itself()
    {
        while (!Hunt.pierPegs.Any(static peg => peg.AttachedItem is SubmarineDog)) Hunt.SetUpPassengers();
        Hunt.SetPassengersDraggable(true);
        var dog = Scenes.FindAll<SubmarineDog>().Single(static dog => dog.IsActiveAndEnabled);
        var pierPosition = dog.Transform.Position;
        Vector3 waterPosition = new(-2.5f, .3f, dog.dragZPos);

        play.Wait(.1f).Drag(dog.Name, waterPosition).Wait(1.5f).Drag(dog.Name, pierPosition).Wait(1);

        Assert.True(dog.animator.IsInState("Shake"));
    }

    [Fact]
    public void Rings_spread_around_a_figure_that_treads_water()
    {
        // The first figure is used to demonstrate boarding.
        var peg = Hunt.pierPegs.Last(static peg => peg.AttachedItem is not null);
        var swimmer = peg.AttachedItemAsAnimal!;
        var rings = swimmer.Require<PassengerBoarding>().waterWave;

        play.Wait(2).Drag(swimmer.Name, new Vector3(-4.5f, .3f, -2.21f)).Wait(2);
        Assert.NotEqual(0, rings.Count);

        play.Drag(swimmer.Name, peg.Transform.Position.Add(y: .3f)).Wait(2);
        Assert.Equal(0, rings.Count);
    }

    static void CollectCoins(IEnumerable<Coin> coins)
    {
        foreach (var coin in coins.ToList()) Hunt.CollectCoin(coin);
    }

    /// <summary>Starts a dive, and waits until the player can steer the submarine.</summary>
    void DiveToCave()
    {
        Dive();
        play.WaitUntil(static () => Submarine.Interactable);
    }

    /// <summary>Waits for a passenger, and closes the lid of the submarine, which then dives.</summary>
    void Dive()
    {
        play.WaitUntil(static () => Submarine.Crew.Any() && Submarine.lid.OpenAngle == SubmarineLid.fullyOpenLidAngle).Wait(1);
        Submarine.lid.CloseLid();
    }
}
