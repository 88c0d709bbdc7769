using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure.Tests;

public sealed class CongaTests
{
    readonly PlaySession play;

    public CongaTests()
    {
        SummerAdventureSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("SummerAdventure/Conga")).Run(5);
    }

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    static List<VineAttachPoint> Points => Game.vineController.attachPoints;

    [Fact]
    public void Two_dancers_climb_the_vine_by_themselves_and_then_the_panel_appears()
    {
        var heads = Game.congaVineUIPanelController.Heads;
        Assert.Equal([null, heads[0].Name, heads[1].Name, null, null],
            Points.Select(static point => (point.Attached as CongaAnimal)?.Name));
        play.RunUntil(static () => Game.congaVineUIPanelController.panelGroup.AnchoredPosition.Y == 0);
        play.Run(7);
        Assert.Equal(200, Game.congaVineUIPanelController.panelGroup.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void A_swipe_on_the_panel_hides_it_and_a_swipe_on_its_tab_shows_it_again()
    {
        var panel = Game.congaVineUIPanelController.panelGroup;
        play.RunUntil(() => panel.AnchoredPosition.Y == 0);
        Flick("Plate", up: true);
        Assert.Equal(200, panel.AnchoredPosition.Y, 1f);
        Flick("Tab", up: false);
        Assert.Equal(0, panel.AnchoredPosition.Y, 1f);

        void Flick(string from, bool up)
        {
            var position = play.TouchPointOf(from);
            int pointerId = play.Press(position);
            play.Move(pointerId, position + new Vector2(0, up ? 60 : -60), .1f).Release(pointerId).Run(.5f);
        }
    }

    // Transparent objects are not visible through the water.
    [Fact]
    public void Fish_swim_just_above_the_surface_of_the_water() =>
        Assert.All(Game.fishShoals, static shoal => Assert.InRange(shoal.Transform.Position.Y, .001f, .1f));

    [Fact]
    public void A_dancer_who_does_not_belong_on_the_vine_jumps_off_and_returns_to_the_line()
    {
        var wrong = Game.congaLine.CongaLineAnimals.First(static animal =>
            !Game.congaVineUIPanelController.Pattern.Ids.Contains(animal.animalID));
        wrong.JumpOntoVine(Points[4]);
        play.Run(3);
        Assert.True(Points[4].IsOccupiedBy(wrong));

        play.Run(7);
        Assert.Equal(Whereabouts.Loose, wrong.Place);
        play.RunUntil(() => wrong.Place == Whereabouts.Waiting);
        Assert.True(Points[4].IsAvailable);
        // The next dancer is chosen at random.
        play.RunUntil(() => wrong.Place == Whereabouts.Line, atMost: 90);
    }

    [Fact]
    public void A_late_dancer_leaves_a_complete_vine_at_once_and_the_next_pattern_starts_with_an_empty_vine()
    {
        var pattern = Game.congaVineUIPanelController.Pattern;
        Game.congaLine.GetReleventAnimal(Points[3], Game.congaVineUIPanelController.Heads[2], leftSide: true);
        var late = Game.congaLine.CongaLineAnimals.First();
        play.Run(.5f);
        late.JumpOntoVine(Points[4]);
        play.RunUntil(static () => Game.IsCelebrating).Run(2);
        Assert.NotEqual(Whereabouts.Vine, late.Place);

        // This also works while the player is away.
        Game.HandleTransitionAway();
        play.RunUntil(static () => !Game.IsCelebrating);
        Assert.NotSame(pattern, Game.congaVineUIPanelController.Pattern);
        Assert.All(Points, static point => Assert.Null(point.Attached));
    }

    [Fact]
    public void A_dancer_picked_up_before_its_first_hop_finds_the_way_home()
    {
        // The next place in the line is still occupied, so the dancer has not hopped yet.
        var fresh = Game.congaLine.animals.FindAll(static animal => animal.CurrentState is null);
        play.RunUntil(() => fresh.Exists(static animal => animal.Place == Whereabouts.Line)).Run(.1f);
        var dancer = fresh.Find(static animal => animal.Place == Whereabouts.Line)!;
        PointerEvent pointer = new();
        dancer.Require<MobbiTouchInput>().OnPointerDown(pointer);
        dancer.Require<MobbiTouchInput>().OnBeginDrag(pointer);
        Assert.Equal((Whereabouts.Loose, true), (dancer.Place, dancer.IsDragging));
        play.Run(.1f);
        dancer.CancelDrag();
        play.RunUntil(() => dancer.Place == Whereabouts.Waiting);
    }

    [Theory, InlineData(0), InlineData(.15f), InlineData(.3f)]
    public void A_slightly_late_tap_still_reaches_the_dancer_who_has_just_hopped_on(float delay)
    {
        play.RunUntil(static () => FindDancer() is not null);
        var dancer = FindDancer()!;
        var previousPosition = Camera.Main!.ToScreen(dancer.previousTouchArea.Transform.Position + Vector3.UnitY).AsVector2();
        play.Run(delay).Tap(previousPosition).Run(.1f);
        Assert.Equal(Whereabouts.Vine, dancer.Place);

        static CongaAnimal? FindDancer() => Game.congaLine.CongaLineAnimals.FirstOrDefault(static animal =>
            animal.previousTouchArea.IsActive && MathF.Abs(animal.Transform.Position.X) < 2);
    }

    // The places in the line behind the stump are nearer to the finger, but occupied.
    [Fact]
    public void A_dancer_dropped_just_above_the_stump_lands_on_it()
    {
        var dancer = Game.congaLine.CongaLineAnimals.First(static animal => MathF.Abs(animal.Transform.Position.X) < 3);
        dancer.Object.Name = "Guest";
        play.Drag("Guest", Game.sharedSceneAttachPoints[0].Transform.Position + new Vector3(0, .6f, 0)).Run(1);
        Assert.Equal(Whereabouts.Perch, dancer.Place);
    }

    [Fact]
    public void A_dancer_on_the_slide_slides_down_after_a_tap_and_goes_home()
    {
        var dancer = Game.congaLine.CongaLineAnimals.First(static animal => MathF.Abs(animal.Transform.Position.X) < 3);
        dancer.Object.Name = "Slider";
        play.Drag("Slider", onto: "Top of the leaf").Run(1);
        Assert.Equal(Whereabouts.Perch, dancer.Place);

        play.Tap("Slider").RunUntil(() => dancer.CurrentState is CongaMoves.ButtBounce).RunUntil(() => dancer.IsIdle);
        Assert.Equal(270, dancer.Transform.Angles.Y, 1f);
        Assert.True(dancer.Transform.Position.X < .5f);
        play.RunUntil(() => dancer.Place == Whereabouts.Waiting);
    }
}
