using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

public sealed class IncidentalTests
{
    /// <summary>Height that a bird reaches when it flies up from its perch, in units.</summary>
    const float FlightHeight = 15;

    // Undefined enum value, for which there is no animation.
    const TottleAnimations UnknownAnimation = (TottleAnimations)9;

    readonly PlaySession play = OpenTrainSet(place: "Way").Wait(.1f);

    static List<BuildComponentProp_MKTR> BuiltBricks => [.. Train.GetAllInChildren<BuildComponentProp_MKTR>()];

    public static TheoryData<string, int, int> BirdPlaces => new(
        ("Chicken yard", WaysidePlaces.ChickenYardSection, 1),
        ("Glade", WaysidePlaces.ForestSection, -1),
        ("Gull beach", WaysidePlaces.GullBeachSection, 1));

    [Theory]
    [MemberData(nameof(BirdPlaces))]
    public void All_birds_at_a_place_are_seen_flying_up_when_the_train_passes(string place, int section, int direction)
    {
        var perches = FindPerches(place);
        HashSet<IncidentalBird_TSG> seenRising = [];
        play.StandAt(section, -direction * 36).Wait(1);

        for (int x = -30; x <= 30; x += 2)
        {
            play.DriveTo(section, direction * x);
            seenRising.UnionWith(perches.Keys.Where(bird => bird.IsVisible && bird.Transform.Position.Y > perches[bird].Y + 1));
        }

        Assert.Equal(perches.Keys.ToHashSet(), seenRising);
    }

    [Theory]
    [MemberData(nameof(BirdPlaces))]
    public void Birds_in_the_air_ignore_a_second_train_and_return_to_their_perches(string place, int section, int direction)
    {
        var perches = FindPerches(place);
        play.StandAt(section, -direction * 36).Wait(1).DriveTo(section, direction * 30);

        play.Wait(2).DriveTo(section, -direction * 30).Wait(2);
        Assert.All(perches, static perch => Assert.Equal(perch.Value.Y + FlightHeight, perch.Key.Transform.Position.Y, .01f));

        play.Wait(7);
        Assert.All(perches, static perch =>
        {
            Assert.True(perch.Key is { IsFlying: false, IsIdle: true, Transform.Up.Y: > .999f });
            Assert.Equal(0, Vector3.Distance(perch.Value, perch.Key.Transform.Position), .01f);
        });
    }

    // Returns the perch position of each bird at a place. All birds must be sitting on their perches.
    Dictionary<IncidentalBird_TSG, Vector3> FindPerches(string place) =>
        play.Find(place).GetAllInChildren<IncidentalBird_TSG>().ToDictionary(static bird => bird, static bird => bird.Transform.Position);

    [Fact]
    public void A_tapped_bird_flies_alone()
    {
        var birds = play.Find("Glade").GetAllInChildren<IncidentalBird_TSG>();
        play.StandAt(WaysidePlaces.ForestSection, 0).Wait(13).Tap("owl");
        Assert.Equal("owl", Assert.Single(birds, bird => bird.IsFlying).Name);
    }

    [Fact]
    public void Chickens_wander_within_their_yard_and_stop_when_tapped()
    {
        var chickens = play.Find("Chicken yard").GetAllInChildren<ChickenTottle_TSG>();
        var yard = chickens[0].SteeredAiAgent!.Bounds!;
        play.StandAt(WaysidePlaces.ChickenYardSection, 4).Wait(12);
        Assert.All(chickens, chicken => Assert.IsType<WanderState>(chicken.CurrentState));
        Assert.All(chickens, chicken => Assert.Equal(yard.Transform.Position.Z, chicken.Transform.Position.Z, yard.depth / 2 + .01f));

        play.Tap("rooster");

        Assert.Contains(chickens, chicken => chicken.CurrentState is WavingState);
    }

    public static TheoryData<TottleAnimations, Type> Reactions => new(
        (TottleAnimations.Wave_Default, typeof(SittingWavingState)),
        (UnknownAnimation, typeof(SittingWavingState)),
        (TottleAnimations.Celebrate_Default, typeof(CelebratingState)),
        (TottleAnimations.Fret_Default, typeof(FrettingState)),
        (TottleAnimations.Laugh_Train, typeof(LaughCelebratingOnTrainState_TSG)),
        (TottleAnimations.Celebrate_Train, typeof(CelebratingOnTrainState_TSG)),
        (TottleAnimations.Fret_Train, typeof(FrettingOnTrainState_TSG)));

    [Theory]
    [MemberData(nameof(Reactions))]
    public void Riders_react_to_a_trigger_with_its_animation(TottleAnimations reaction, Type expectedState)
    {
        play.WaitUntil(() => Rider.IsIdle);

        TriggerReaction(reaction);

        Assert.IsType(expectedState, Rider.CurrentState);
        play.WaitUntil(() => Rider.IsIdle);
    }

    [Fact]
    public void Busy_riders_ignore_a_trigger()
    {
        play.WaitUntil(() => Rider.IsIdle);
        TriggerReaction(TottleAnimations.Celebrate_Train);

        TriggerReaction(TottleAnimations.Fret_Train);

        Assert.IsType<CelebratingOnTrainState_TSG>(Rider.CurrentState);
    }

    static TSG_Tottle Rider => Train.GetTottlesOnTrain()[0];

    void TriggerReaction(TottleAnimations animation)
    {
        var incidental = play.Find("Tunnel").GetInChildren<TottleReactionsIncidental_TSG>()!;
        incidental.tottleAnimation = animation;
        incidental.TrainEnteredTrigger();
    }

    [Fact]
    public void Mud_on_the_camera_is_not_renewed_before_it_has_disappeared()
    {
        var track = play.Find<MuddyTrack_TSG>("Wallow");
        play.StandAt(WaysidePlaces.MudSection, -20).DriveTo(WaysidePlaces.MudSection, -3.5f).Wait(.7f);
        var lens = Camera.Main!.Overlay!.Properties;
        Assert.All(track.mudSplashParticles, splash => Assert.True(splash.Count > 0));
        Assert.Equal(3, Enumerable.Range(1, 3).Select(slot => lens.GetTexture($"_Splat{slot}")).OfType<Texture>().Distinct().Count());

        track.OnTrainEnter();
        Assert.Equal(.75f, lens.GetFloat("_Alpha"), .06f);

        play.Wait(.85f);
        Assert.Null(Camera.Main.Overlay);
    }

    [Fact]
    public void The_train_gets_muddy_on_about_every_second_pass()
    {
        const int PassCount = 100;
        var track = play.Find<MuddyTrack_TSG>("Wallow");

        int muddyPasses = 0;
        for (int pass = 0; pass < PassCount; pass++)
        {
            foreach (var cart in Train.MudControllers) cart.SetDirtAmount(0);
            track.OnTrainEnter();
            if (Train.MudControllers.All(cart => cart.CurrentDirtAmount == 1)) muddyPasses++;
        }

        Assert.InRange(muddyPasses, PassCount / 4, 3 * PassCount / 4);
    }

    [Theory]
    [InlineData(WaysidePlaces.FootbridgeSection, 1)]
    [InlineData(WaysidePlaces.TunnelSection, -1)]
    public void An_overhang_knocks_off_the_top_of_a_tower_and_leaves_the_train_intact(int section, int direction)
    {
        var otherBricks = BuiltBricks;
        var roof = otherBricks.First(static brick => brick.Name == "Roof");
        otherBricks.Remove(roof);
        BrickBuildingController_MKTR.Instance!.TossBrick(roof);
        var tower = BuildTowerOn(otherBricks.First(static brick => brick.Name == "Cab"));
        play.Wait(.1f);
        BrickBuildingController_MKTR.Instance.SetBuildMode(false);
        Assert.Contains(tower[^1], BuiltBricks);

        play.StandAt(section, -direction * 30).DriveTo(section, direction * 30);

        Assert.Empty(otherBricks.Except(BuiltBricks));
        Assert.Contains(tower[0], BuiltBricks);
        Assert.All(BuiltBricks, brick => Assert.True(brick.dirtMeshRenderer!.Bounds.Max.Y < WaysideGround.Headroom + .3f));
    }

    // Builds a tower of five bricks on another brick, and returns them from bottom to top.
    static List<BuildComponentProp_MKTR> BuildTowerOn(BuildComponentProp_MKTR support)
    {
        const int BrickCount = 5;
        var tower = new List<BuildComponentProp_MKTR>();
        for (int i = 0; i < BrickCount; i++)
        {
            support = AddBrickOn(support);
            tower.Add(support);
        }
        return tower;
    }

    static BuildComponentProp_MKTR AddBrickOn(BuildComponentProp_MKTR support)
    {
        var brick = Train.Object.Scene.Add(TrainBrick.CreatePlain(2, Palette.Sky)).Get<BuildComponentProp_MKTR>()!;
        brick.SetData(BrickBuildingController_MKTR.Instance);
        brick.Object.IsActive = true;
        var places = support.attachPointVariations.First(places => places.BaseTypeID == brick.baseTypeID).BuildAttachPoints;
        var middlePlace = places.MinBy(static place => MathF.Abs(place.Transform.LocalPosition.X))!;
        brick.Get<BrickBuildingProp_MKTR>()!.AttachToPoint(middlePlace);
        return brick;
    }

    [Fact]
    public void A_train_in_the_tunnel_can_be_touched_through_its_windows()
    {
        bool isTapped = false;
        Train.OnTrainTapped += () => isTapped = true;
        play.StandAt(WaysidePlaces.TunnelSection, 0).Wait(2).Tap(Train.Transform.Position + new Vector3(0, .5f, -1));

        Assert.True(isTapped);
    }
}
