namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Tests for the characters on the pages of a puzzle book.</summary>
public sealed class BookFigureTests : BookTest
{
    [Fact]
    public void A_figure_dragged_to_another_page_returns_to_its_own_page()
    {
        OpenModel("Puzzle_Animals", 1);
        EarnStar();

        var finger = play.Touch("Farmer").MoveTo(Screen.Size / 2);
        TurnPageBack();
        finger.Wait(2).Lift().Wait(2);
        var farmer = play.Find("Farmer").Transform;
        Assert.InRange(farmer.Position.X, -5, 5);

        TurnPage();
        play.Wait(10);
        Assert.InRange(Camera.Main!.ToScreen(farmer.Position).X, 0, Screen.Width);
    }

    [Fact]
    public void A_figure_at_the_edge_of_a_page_folds_away_with_the_page_and_reappears_with_it()
    {
        CompleteModel();
        // The next page has a seat for animals at this position.
        play.Drag("cat", new Vector3(9.1f, 1, BuildingCharacters.WalkZ)).Wait(3);
        var cat = play.Find("cat");
        Assert.Equal(0, cat.Transform.Position.Y, 1e-3f);

        TurnPage();
        play.Wait(3);
        Assert.False(cat.IsActiveInHierarchy);

        CompleteModel();
        TurnPageBack();
        play.Wait(5);
        Assert.True(cat.IsActiveInHierarchy);
        // GetTouchPoint throws an exception if the cat is covered.
        play.GetTouchPoint("cat");
    }

    [Fact]
    public void A_figure_on_a_page_that_folds_before_it_has_unfolded_keeps_its_size()
    {
        OpenModel("Puzzle_Animals", 1);
        EarnStar();
        var farmer = play.Find("Farmer").Transform;
        float size = farmer.Scale.X;
        var finger = play.Touch("Farmer").MoveTo(Screen.Size / 2);
        TurnPageBack();
        play.Wait(3);

        TurnPage();
        finger.Wait(.2f).Lift().Wait(.1f);
        TurnPageBack();
        play.Wait(3);
        TurnPage();
        play.Wait(4);

        Assert.Equal(size, farmer.Scale.X, 1e-2f);
    }

    [Fact]
    public void A_figure_on_a_model_gets_off_when_the_next_model_begins()
    {
        TakeModelApart();
        BuildModel();
        var person = (HumanBrick)BrickBuilding.Instance.humanBricks[1];
        var seat = CurrentBlueprint.buildComponenets[^1].Object.AddChild("Seat", new(0, 1, 0)).Add<BaseSnapPeg>();
        person.AttachToBaseSnapPeg(seat);
        BrickBuilding.Instance.AnchorBrick(person);
        play.Wait(5);

        // The second call is ignored, because a model is already being built.
        Game.NewBuild();
        Game.NewBuild();

        Assert.Equal(2, Game.CurrentLevel);
        Assert.Null(person.SnapPeg);
        play.Wait(1);
        Assert.Equal(0, person.Transform.Position.Y, 1e-3f);
    }

    [Fact]
    public void An_animal_does_not_float_beside_the_next_page()
    {
        OpenModel("Puzzle_Numbers", 2);
        EarnStar();
        var animal = play.Find<Pet>("hamster");
        play.Drag("hamster", BrickBuilding.Instance.SnapPegsForHuman[0].Transform.Position, holdSeconds: .3f).Wait(2);
        Assert.NotNull(animal.Seat);

        TurnPage();
        play.Wait(3);

        Assert.Equal(0, animal.Transform.Position.Y, 1e-3f);
    }

    [Fact]
    public void The_camera_makes_room_for_a_figure_on_top_of_a_tall_model()
    {
        OpenModel("Puzzle_Wild", 0);
        EarnStar();
        var camera = Camera.Main!.Transform;
        var initialPosition = camera.Position;
        var person = (HumanBrick)BrickBuilding.Instance.humanBricks[1];
        var highestSeat = BrickBuilding.Instance.SnapPegsForHuman.MaxBy(static seat => seat.Transform.Position.Y)!;

        person.AttachToBaseSnapPeg(highestSeat);
        play.Wait(2);
        var headPosition = person.Transform.Position.Add(y: BuildingCharacters.Height);
        Assert.InRange(Camera.Main.ToScreen(headPosition).Y, Screen.Height * .7f, Screen.Height * .9f);

        person.JumpOff();
        play.Wait(3);
        Assert.Equal(0, Vector3.Distance(initialPosition, camera.Position), .1f);
    }

    [Theory]
    [InlineData("Driver", "hamster")]
    [InlineData("hamster", "Driver")]
    public void Two_figures_on_a_model_do_not_sit_inside_each_other(string first, string second)
    {
        OpenModel("Puzzle_Numbers", 2);
        EarnStar();
        var seats = BrickBuilding.Instance.SnapPegsForHuman.OrderBy(static seat => seat.Transform.Position.X).ToList();

        play.Drag(first, seats[4].Transform.Position, holdSeconds: .3f).Wait(2);
        play.Drag(second, seats[5].Transform.Position, holdSeconds: .3f).Wait(2);

        var position = play.Find(first).Transform.Position;
        Assert.Equal(seats[4].Transform.Position.X, position.X, .1f);
        Assert.True(Vector3.Distance(position, play.Find(second).Transform.Position) > 1.9f * Grid.PegSpacing);
    }

    [Fact]
    public void A_tapped_animal_giggles_and_can_be_dragged_back_to_its_perch()
    {
        TakeModelApart();
        var cat = play.Find<Pet>("cat");
        var perch = cat.Transform.Position;
        play.Tap("cat").Wait(.2f);
        Assert.True(cat.animator.IsInState("Tap"));

        var position = play.Wait(2).GetTouchPoint("cat");
        play.Touch(position).MoveTo(Screen.Size / 2).MoveTo(position + new Vector2(0, 60)).Lift().Wait(3);
        Assert.InRange(Vector3.Distance(perch, cat.Transform.Position), 0, .1f);
    }

    [Fact]
    public void A_figure_with_its_back_to_the_player_turns_around()
    {
        play.Wait(2);
        var leo = play.Find("Leo").Transform;
        leo.LocalEulerAngles = new(0, -40, 0);
        play.Wait(4);
        Assert.True(leo.Forward.Z < -.5f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_animal_that_stands_inside_a_perch_moves_out_of_it(float offset)
    {
        play.Wait(2);
        var cat = Scenes.FindAll<AnimalBrick>().First();
        var perch = cat.Transform.Position;
        cat.Transform.Parent = null;
        cat.Transform.Position = new(perch.X + offset, 0, perch.Z);
        play.Wait(5);
        Assert.InRange(MathF.Abs(cat.Transform.Position.X - perch.X), 1.4f, 2);
    }
}
