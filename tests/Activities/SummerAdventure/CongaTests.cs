using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure.Tests;

public sealed class CongaTests
{
    // Y coordinates of the pattern panel, when hidden and when shown.
    const float HiddenY = 200;
    const float ShownY = 0;

    readonly PlaySession play;

    public CongaTests()
    {
        SummerAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SummerAdventure/Conga")).Wait(5);
    }

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    static List<VineAttachPoint> Points => Game.vineController.attachPoints;

    static VineAttachPoint LastPoint => Points[^1];

    [Fact]
    public void Two_dancers_climb_the_vine_by_themselves()
    {
        var heads = Game.congaVineUIPanelController.Heads;

        var dancerNames = Points.Select(static point => (point.Attached as CongaAnimal)?.Name);

        Assert.Equal([null, heads[0].Name, heads[1].Name, null, null], dancerNames);
    }

    [Fact]
    public void The_panel_with_the_pattern_appears_and_is_hidden_again_after_a_while()
    {
        var panel = Game.congaVineUIPanelController.panelGroup;
        play.WaitUntil(() => panel.AnchoredPosition.Y == ShownY);

        play.Wait(7);

        Assert.Equal(HiddenY, panel.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void A_swipe_on_the_panel_hides_it_and_a_swipe_on_its_tab_shows_it_again()
    {
        var panel = Game.congaVineUIPanelController.panelGroup;
        play.WaitUntil(() => panel.AnchoredPosition.Y == ShownY);

        Flick("Plate", up: true);
        Assert.Equal(HiddenY, panel.AnchoredPosition.Y, 1f);

        Flick("Tab", up: false);
        Assert.Equal(ShownY, panel.AnchoredPosition.Y, 1f);

        void Flick(string from, bool up)
        {
            var position = play.GetTouchPoint(from);
            play.Touch(position).MoveTo(position + new Vector2(0, up ? 60 : -60), seconds: .1f).Lift().Wait(.5f);
        }
    }

    [Fact]
    public void Dancers_and_the_tab_of_the_panel_also_react_if_the_finger_slips()
    {
        var panel = Game.congaVineUIPanelController.panelGroup;
        play.WaitUntil(() => panel.AnchoredPosition.Y == ShownY).Wait(7);

        TapAndSlip(play.GetTouchPoint("Tab"));
        Assert.Equal(ShownY, panel.AnchoredPosition.Y, 1f);

        var dancer = Game.congaLine.CongaLineAnimals.First(static animal => MathF.Abs(animal.Transform.Position.X) < 2);
        TapAndSlip(Camera.Main!.ToScreen(dancer.HeadTransform.Position).AsVector2());
        Assert.Equal(CongaPlace.Vine, dancer.CurrentPlace);

        void TapAndSlip(Vector2 position) =>
            play.Touch(position).MoveTo(position + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift().Wait(.5f);
    }

    // Transparent objects are invisible through the water, so the fish must be above the surface.
    [Fact]
    public void Fish_swim_just_above_the_surface_of_the_water() =>
        Assert.All(Game.fishShoals, static shoal => Assert.InRange(shoal.Transform.Position.Y, .001f, .1f));

    [Fact]
    public void A_dancer_who_does_not_belong_on_the_vine_jumps_off_and_returns_to_the_line()
    {
        var pattern = Game.congaVineUIPanelController.Pattern;
        var wrong = Game.congaLine.CongaLineAnimals.First(animal => !pattern.AnimalIds.Contains(animal.animalID));

        wrong.JumpOntoVine(LastPoint);
        play.Wait(3);
        Assert.True(LastPoint.IsOccupiedBy(wrong));

        play.Wait(7);
        Assert.Equal(CongaPlace.Loose, wrong.CurrentPlace);
        play.WaitUntil(() => wrong.CurrentPlace == CongaPlace.Waiting);
        Assert.True(LastPoint.IsAvailable);
        // Waits until the game randomly chooses the wrong dancer as the next one.
        play.WaitUntil(() => wrong.CurrentPlace == CongaPlace.Line, timeout: 90);
    }

    [Fact]
    public void A_late_dancer_leaves_a_complete_vine_at_once()
    {
        var late = CompletePatternBeforeLateDancer();

        Assert.NotEqual(CongaPlace.Vine, late.CurrentPlace);
    }

    [Fact]
    public void The_next_pattern_starts_with_an_empty_vine_even_if_the_player_leaves_the_celebration()
    {
        var pattern = Game.congaVineUIPanelController.Pattern;
        CompletePatternBeforeLateDancer();

        Game.HandleTransitionAway();
        play.WaitUntil(static () => !Game.IsCelebrating);

        Assert.NotSame(pattern, Game.congaVineUIPanelController.Pattern);
        Assert.All(Points, static point => Assert.Null(point.Attached));
    }

    // Completes the pattern with the missing dancer, and sends another one who arrives too late. Returns the late dancer during the
    // celebration.
    CongaAnimal CompletePatternBeforeLateDancer()
    {
        Game.congaLine.GetReleventAnimal(Points[3], Game.congaVineUIPanelController.Heads[2], leftSide: true);
        var late = Game.congaLine.CongaLineAnimals.First();
        play.Wait(.5f);
        late.JumpOntoVine(LastPoint);
        play.WaitUntil(static () => Game.IsCelebrating).Wait(2);
        return late;
    }

    [Fact]
    public void A_dancer_picked_up_before_its_first_hop_finds_the_way_home()
    {
        // The next place in the line is still occupied, so the dancer has not hopped yet.
        var fresh = Game.congaLine.animals.FindAll(static animal => animal.CurrentState is null);
        play.WaitUntil(() => fresh.Exists(static animal => animal.CurrentPlace == CongaPlace.Line)).Wait(.1f);
        var dancer = fresh.Find(static animal => animal.CurrentPlace == CongaPlace.Line)!;

        PointerEvent pointer = new();
        dancer.Require<MobbiTouchInput>().OnPointerDown(pointer);
        dancer.Require<MobbiTouchInput>().OnBeginDrag(pointer);
        Assert.Equal((CongaPlace.Loose, true), (dancer.CurrentPlace, dancer.IsDragging));

        play.Wait(.1f);
        dancer.CancelDrag();

        play.WaitUntil(() => dancer.CurrentPlace == CongaPlace.Waiting);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.15f)]
    [InlineData(.3f)]
    public void A_slightly_late_tap_still_reaches_the_dancer_who_has_just_hopped_on(float delay)
    {
        play.WaitUntil(static () => FindHoppingDancer() is not null);
        var dancer = FindHoppingDancer()!;
        var previousPosition = Camera.Main!.ToScreen(dancer.previousTouchArea.Transform.Position + Vector3.UnitY).AsVector2();

        play.Wait(delay).Tap(previousPosition).Wait(.1f);

        Assert.Equal(CongaPlace.Vine, dancer.CurrentPlace);

        static CongaAnimal? FindHoppingDancer() => Game.congaLine.CongaLineAnimals.FirstOrDefault(static animal =>
            animal.previousTouchArea.IsActive && MathF.Abs(animal.Transform.Position.X) < 2);
    }

    // The free places in the line behind the stump would be nearer to the finger, but they are occupied.
    [Fact]
    public void A_dancer_dropped_just_above_the_stump_lands_on_it()
    {
        var dancer = Game.congaLine.CongaLineAnimals.First(static animal => MathF.Abs(animal.Transform.Position.X) < 3);
        dancer.Object.Name = "Guest";
        var stump = Game.sharedSceneAttachPoints[0].Transform;

        play.Drag("Guest", stump.Position.Add(y: .6f)).Wait(1);

        Assert.Equal(CongaPlace.Perch, dancer.CurrentPlace);
    }

    [Fact]
    public void A_dancer_on_the_slide_slides_down_after_a_tap_and_goes_home()
    {
        var dancer = Game.congaLine.CongaLineAnimals.First(static animal => MathF.Abs(animal.Transform.Position.X) < 3);
        dancer.Object.Name = "Slider";
        play.Drag("Slider", onto: "Top of the leaf").Wait(1);
        Assert.Equal(CongaPlace.Perch, dancer.CurrentPlace);

        play.Tap("Slider");
        play.WaitUntil(() => dancer.CurrentState is ButtBounce).WaitUntil(() => dancer.IsIdle);
        Assert.Equal(270, dancer.Transform.EulerAngles.Y, 1f);
        Assert.True(dancer.Transform.Position.X < .5f);
        play.WaitUntil(() => dancer.CurrentPlace == CongaPlace.Waiting);
    }
}
