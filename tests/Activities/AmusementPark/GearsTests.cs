namespace Mobbi.AmusementPark.Tests;

public sealed class GearsTests
{
    readonly PlaySession play;

    public GearsTests()
    {
        AmusementParkSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("AmusementPark/Gears")).Run(6);
    }

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    [Fact]
    public void Each_level_is_one_chain_without_a_ring_and_its_decoys_reach_nothing()
    {
        for (int i = 0; i < 300; i++)
        {
            Game.CreateLevel();
            // The first one was there already.
            var level = Game.levelSettings[Math.Min(i + 1, 5)];
            if (i < 4) Assert.Equal(level.RedGears + level.YellowGears + level.DistractorPegs, Game.ActivePegs.Count);

            List<GearPeg> chain = [Game.MainPeg!];
            int meshes = 0;
            for (int at = 0; at < chain.Count; at++)
                foreach (var other in Game.ActivePegs.Where(other => other != chain[at] && other.IsInReach(chain[at].Transform.Position)))
                {
                    meshes++;
                    if (!chain.Contains(other)) chain.Add(other);
                }

            Assert.Equal(Game.gearUIOptions.Count(static option => option.Object.IsActive) + 1, chain.Count);
            Assert.Equal(2 * (chain.Count - 1), meshes);
            Assert.All(Game.ActivePegs, static peg => Assert.True(Game.IsOnBoard(peg.Transform.Position)));
        }
    }

    [Fact]
    public void Gears_that_mesh_turn_against_each_other_and_the_small_ones_faster()
    {
        Game.CreateLevel();
        var small = Game.ActiveGears.OfType<SmallGear>().First(static gear => gear.IsTouchingMainGear());
        float large = Game.MainLargeGear!.Transform.LocalAngles.Z;
        float before = small.Transform.LocalAngles.Z;
        Game.MainLargeGear.SetGearRotationSpeed(10, 1, null);

        float angle = Angle.Difference(large, Game.MainLargeGear.Transform.LocalAngles.Z);
        Assert.True(angle > 0);
        Assert.Equal(-1.5f * angle, Angle.Difference(before, small.Transform.LocalAngles.Z), .01f);
    }

    [Fact]
    public void A_finger_that_circles_takes_the_gear_along_and_pushes_the_train()
    {
        var gear = Game.MainLargeGear!;
        var train = Game.train;
        var centre = PixelOf(gear.Transform.Position);
        float start = train.Transform.LocalPosition.X;
        float reach = .07f * Screen.Height;
        int pointerId = play.Press(centre + new Vector2(0, reach));
        for (int degrees = 0; degrees < 360; degrees += 6)
        {
            var offset = new Vector2(MathF.Sin(degrees * MathF.PI / 180), MathF.Cos(degrees * MathF.PI / 180));
            play.Move(pointerId, centre + reach * offset).Run(.02f);
        }
        play.Release(pointerId).Run(.2f);

        Assert.True(train.Transform.LocalPosition.X > start + .3f);
    }

    [Fact]
    public void A_peg_that_a_finger_fills_while_it_waits_for_a_tapped_gear_waits_no_more()
    {
        for (int level = 0; level < 2; level++) Game.CreateLevel();
        var peg = Game.ActivePegs.First(static peg => peg != Game.MainPeg);
        Game.SetActiveTapSnapPeg(peg);
        Game.SpawnSmallGear(Game.smallGearPrefab).InitilaizeSpawnedGear(peg);

        Assert.Null(Game.ActiveTapSnapPeg);
    }

    [Fact]
    public void The_big_gear_wiggles_for_a_child_who_does_nothing()
    {
        play.RunUntil(static () => Game.train.IsDriving).Run(1);
        var rest = Game.MainLargeGear!.Transform.Rotation;
        play.RunUntil(() => Angle.Between(rest, Game.MainLargeGear!.Transform.Rotation) > 8, 20);
    }

    [Fact]
    public void A_slow_press_on_the_big_gear_pushes_the_train_like_a_short_one()
    {
        float start = Game.train.Transform.LocalPosition.X;
        play.Hold("Big gear", .5f).Run(1.2f);
        Assert.True(Game.train.Transform.LocalPosition.X > start + .8f);
    }

    [Fact]
    public void The_last_gear_of_the_tray_wiggles_if_it_is_where_it_turns_nothing()
    {
        for (int level = 0; level < 3; level++) Game.CreateLevel();
        var gear = Game.SpawnSmallGear(Game.smallGearPrefab);
        gear.InitilaizeSpawnedGear(Game.ActivePegs[^1]);
        foreach (var option in Game.gearUIOptions) option.SetActive(false);
        Game.CheckLevelComplete();
        play.RunUntil(() => Angle.Between(gear.gearCanvas.LocalRotation, Quaternion.Identity) > 8, 1);
    }

    [Fact]
    public void Nothing_pushes_a_train_that_is_out_of_sight()
    {
        Game.HandleTransitionAway();
        Game.HandleTransitionIn();
        float start = Game.train.Transform.LocalPosition.X;
        Game.MainLargeGear!.SetGearRotationSpeed(-10, 1, null);

        Assert.Equal(start, Game.train.Transform.LocalPosition.X);
    }

    static Vector2 PixelOf(Vector3 point) => Camera.Main!.ToScreen(point) is var position ? new(position.X, position.Y) : default;
}
