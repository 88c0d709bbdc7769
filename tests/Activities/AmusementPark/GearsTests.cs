namespace Mobbi.AmusementPark.Tests;

public sealed class GearsTests
{
    readonly PlaySession play;

    public GearsTests()
    {
        AmusementParkSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AmusementPark/Gears")).Wait(6);
    }

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    [Fact]
    public void Each_level_has_one_chain_of_gears_without_loops_and_its_decoy_pegs_are_out_of_reach()
    {
        const int FirstRandomLevel = 5;
        for (int i = 0; i < 300; i++)
        {
            Game.CreateLevel();

            // The scene has already created level 0, so the first level in the loop is level 1.
            int levelIndex = i + 1;
            if (levelIndex < FirstRandomLevel)
            {
                var level = Game.levelSettings[levelIndex];
                Assert.Equal(level.RedGears + level.YellowGears + level.DistractorPegs, Game.ActivePegs.Count);
            }
            var chain = FindChain();
            Assert.Equal(Game.gearUIOptions.Count(static option => option.Object.IsActive) + 1, chain.Count);
            // A chain without loops has one link fewer than pegs. Each link is counted twice, once from each end.
            int linkCount = chain.Count - 1;
            Assert.Equal(2 * linkCount, chain.Sum(static peg => GetNeighbours(peg).Count));
            Assert.All(Game.ActivePegs, static peg => Assert.True(Game.IsOnBoard(peg.Transform.Position)));
        }
    }

    /// <summary>
    /// Returns the pegs of the gear train: the large gear's peg, and every peg connected to it directly or through others.
    /// </summary>
    static List<GearPeg> FindChain()
    {
        List<GearPeg> chain = [Game.MainPeg];
        for (int i = 0; i < chain.Count; i++)
        {
            var newNeighbours = GetNeighbours(chain[i]).FindAll(peg => !chain.Contains(peg));
            chain.AddRange(newNeighbours);
        }
        return chain;
    }

    static List<GearPeg> GetNeighbours(GearPeg peg) =>
        Game.ActivePegs.FindAll(other => other != peg && other.IsInReach(peg.Transform.Position));

    [Fact]
    public void Meshing_gears_turn_in_opposite_directions_and_small_gears_turn_faster()
    {
        const float SpeedRatio = 1.5f;
        Game.CreateLevel();
        var largeGear = Game.MainLargeGear!;
        var smallGear = Game.ActiveGears.OfType<SmallGear>().First(static gear => gear.IsTouchingMainGear());
        float largeStart = largeGear.Transform.LocalEulerAngles.Z;
        float smallStart = smallGear.Transform.LocalEulerAngles.Z;

        largeGear.SetGearRotationSpeed(10, 1, previousGear: null);

        float largeAngle = Angle.Difference(largeStart, largeGear.Transform.LocalEulerAngles.Z);
        Assert.True(largeAngle > 0);
        Assert.Equal(-SpeedRatio * largeAngle, Angle.Difference(smallStart, smallGear.Transform.LocalEulerAngles.Z), .01f);
    }

    [Fact]
    public void Dragging_the_big_gear_in_a_circle_pushes_the_train()
    {
        const int DegreesPerStep = 6;
        var train = Game.train;
        var centre = ToPixel(Game.MainLargeGear!.Transform.Position);
        float radius = .07f * Screen.Height;
        float start = train.Transform.LocalPosition.X;

        var finger = play.Touch(centre + new Vector2(0, radius));
        for (int degrees = 0; degrees < 360; degrees += DegreesPerStep)
        {
            float angle = degrees * MathF.PI / 180;
            finger.MoveTo(centre + radius * new Vector2(MathF.Sin(angle), MathF.Cos(angle))).Wait(.02f);
        }
        finger.Lift().Wait(.2f);

        Assert.True(train.Transform.LocalPosition.X > start + .3f);
    }

    [Fact]
    public void A_peg_that_waits_for_a_tapped_gear_stops_waiting_when_a_gear_is_dropped_onto_it()
    {
        for (int level = 0; level < 2; level++) Game.CreateLevel();
        var peg = Game.ActivePegs.First(static peg => peg != Game.MainPeg);
        Game.SetActiveTapSnapPeg(peg);

        Game.SpawnSmallGear(Game.smallGearPrefab).InitilaizeSpawnedGear(peg);

        Assert.Null(Game.ActiveTapSnapPeg);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(1.2f)]
    public void A_gear_in_the_tray_is_also_selected_if_the_finger_slips_during_the_tap(float seconds)
    {
        Game.HandleTransitionAway();
        for (int level = 0; level < 2; level++) Game.CreateLevel();
        Game.HandleTransitionIn();
        Game.HandleTransitionInComplete();
        play.WaitUntil(static () => Game.train.IsDriving && Game.selectionPanelGroup.Object.IsActive).Wait(1);
        var option = Game.gearUIOptions.First(static option => option.Object.IsActive);

        var position = ToPixel(option.Transform.Position);
        play.Touch(position).MoveTo(position + new Vector2(.02f * Screen.Height, 0), seconds).Lift();

        Assert.Same(option, Game.ActiveTapGearUIOption);
    }

    [Fact]
    public void The_big_gear_wiggles_if_the_player_is_idle()
    {
        play.WaitUntil(static () => Game.train.IsDriving).Wait(1);
        var rest = Game.MainLargeGear!.Transform.Rotation;
        play.WaitUntil(() => Angle.Between(rest, Game.MainLargeGear!.Transform.Rotation) > 8, timeout: 20);
    }

    [Fact]
    public void A_long_press_on_the_big_gear_pushes_the_train_like_a_tap()
    {
        float start = Game.train.Transform.LocalPosition.X;

        play.Hold("Big gear", seconds: .5f).Wait(1.2f);

        Assert.True(Game.train.Transform.LocalPosition.X > start + .8f);
    }

    [Fact]
    public void The_last_gear_wiggles_if_it_was_placed_where_it_turns_nothing()
    {
        for (int level = 0; level < 3; level++) Game.CreateLevel();
        var gear = Game.SpawnSmallGear(Game.smallGearPrefab);
        gear.InitilaizeSpawnedGear(Game.ActivePegs[^1]);
        foreach (var option in Game.gearUIOptions) option.SetActive(false);

        Game.CheckLevelComplete();

        play.WaitUntil(() => Angle.Between(gear.gearCanvas.LocalRotation, Quaternion.Identity) > 8, timeout: 1);
    }

    [Fact]
    public void The_big_gear_does_not_push_a_train_that_is_off_the_screen()
    {
        Game.HandleTransitionAway();
        Game.HandleTransitionIn();
        float start = Game.train.Transform.LocalPosition.X;

        Game.MainLargeGear!.SetGearRotationSpeed(-10, 1, previousGear: null);

        Assert.Equal(start, Game.train.Transform.LocalPosition.X);
    }

    static Vector2 ToPixel(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
