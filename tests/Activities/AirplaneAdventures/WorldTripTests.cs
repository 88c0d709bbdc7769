using CharacterId = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures.Tests;

public sealed class WorldTripTests
{
    readonly PlaySession play;
    readonly WW_Controller game;

    public WorldTripTests()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open("AirplaneAdventures/WorldTrip");
        game = play.Find<WW_Controller>(nameof(WW_Controller));
        play.Wait(2);
    }

    [Fact]
    public void Many_taps_during_a_flight_land_the_plane_only_once()
    {
        int greetingCount = 0;
        game.airplane.animationEvents.AirplaneGreetEvent += () => greetingCount++;

        TakeOff();
        while (game.airplane.State == WW_Airplane.STATE.flying)
        {
            game.airplane.LidTapped();
            play.Wait(.2f);
        }
        play.Wait(20);

        Assert.Equal(WW_Airplane.STATE.landed, game.airplane.State);
        Assert.Equal(1, greetingCount);
    }

    [Fact]
    public void The_plane_does_not_take_off_while_a_passenger_is_held_over_the_seat()
    {
        game.airplane.Open();
        play.Wait(2);
        foreach (var peg in game.airplane.seatPegs[1..]) ((WW_Character)peg.AttachedItem!).LeaveSeat();
        var pilot = (WW_Character)game.airplane.seatPegs[0].AttachedItem!;
        var head = PixelOf(pilot.HeadTransform.Position);
        var finger = play.Touch(head).MoveTo(head + new Vector2(20, 0)).Wait(.5f);
        Assert.True(pilot.IsDragged);
        Assert.Equal(game.airplane.seatPegs[0], pilot.Seat);

        game.airplane.LidTapped();
        Assert.Equal(WW_Airplane.STATE.landed, game.airplane.State);

        finger.Lift().Wait(1);
        game.airplane.LidTapped();
        Assert.Equal(WW_Airplane.STATE.takingOff, game.airplane.State);
    }

    [Fact]
    public void Pressing_a_character_in_front_of_the_plane_selects_the_character()
    {
        LandOnTheIsland();
        var monkey = FindCharacter(CharacterId.Monkey);
        monkey.Transform.Position = new(-2, 0, 2.7f);

        play.Touch(monkey.Require(Joint.Head).PointToWorld(new(0, .5f, 0)));

        Assert.Equal(monkey.Object, Pointers.Fingers.Single().Pressed);
    }

    [Fact]
    public void Food_visible_beside_the_elephants_trunk_can_be_picked_up()
    {
        LandIn(game.china);
        var elephant = FindCharacter(CharacterId.BabyElephant);
        elephant.Transform.SetPose(new(3.1f, 0, WorldTripCharacters.FrontZ), Angle.Euler(0, 100, 0));
        var box = game.china_foodbox;
        box.randomSelection = false;
        box.DoorTapped();
        play.Wait(2);
        var noodles = box.itemRef.GetInChildren<WW_Item>()!;

        play.Touch(noodles.Transform.Position.Add(.15f, .2f)).MoveTo(Screen.Size / 2);

        Assert.True(noodles.draggableItem.IsDragging);
    }

    [Fact]
    public void The_toucan_returns_to_its_branch_after_a_single_tap()
    {
        LandOnTheIsland();
        var toucan = game.characters.OfType<Toucan>().Single();
        var perch = toucan.Transform.Position;
        play.Tap(toucan.Object.Name);
        play.Wait(2);
        Assert.True(toucan.Transform.Position.Y > perch.Y + .5f);

        play.Wait(9);
        Assert.Equal(Toucan.BirdState.Perched, toucan.State);
        Assert.Equal(perch, toucan.Transform.Position);
    }

    [Fact]
    public void The_toucan_waits_until_its_branch_is_free()
    {
        LandOnTheIsland();
        var toucan = game.characters.OfType<Toucan>().Single();
        var monkey = FindCharacter(CharacterId.Monkey);
        for (int tap = 0; tap < toucan.maxCount; tap++) play.Tap(toucan.Object.Name).Wait(1.5f);
        monkey.SnapToPeg(game.island.pegTree);

        play.Wait(12);
        Assert.Equal(Toucan.BirdState.Waiting, toucan.State);

        monkey.LeaveSeat();
        play.Wait(4);
        Assert.Equal(Toucan.BirdState.Perched, toucan.State);
    }

    [Fact]
    public void A_character_who_falls_while_the_plane_is_away_is_back_on_the_ground_when_the_plane_returns()
    {
        LandOnTheIsland();
        var islander = FindCharacter(CharacterId.IslandLady);
        TakeOff();
        islander.Transform.Position += new Vector3(0, 20, 0);
        islander.Drop();

        game.LandAirplane();
        play.Wait(15);
        Assert.False(islander.Object.IsActiveInHierarchy);

        LandOnTheIsland();
        Assert.Equal(0, islander.Transform.Position.Y, 2);
    }

    [Fact]
    public void Characters_dropped_into_a_crowd_stay_on_the_screen()
    {
        LandOnTheIsland();
        var crowd = game.characters.FindAll(static character => character is { IsActiveAndEnabled: true } and not Toucan);

        foreach (var character in crowd)
        {
            character.LeaveSeat();
            character.IsDragged = true;
            character.Transform.Position = new(3.8f, 0, WorldTripCharacters.FrontZ);
            character.IsDragged = false;
            play.Wait(3);
        }

        Assert.All(crowd, static character => Assert.True(PixelOf(character.Transform.Position).Y > 0));
    }

    [Fact]
    public void A_penguin_dropped_beside_the_ice_returns_to_the_ice_and_slides()
    {
        var penguin = FindCharacter(CharacterId.Penguin);
        var start = GetTouchPoint(penguin);
        play.Touch(start).MoveTo(start with { X = .1f * Screen.Width }).Lift();
        Assert.False(game.antarctica.IsCharacterOnIce(penguin));

        play.WaitUntil(() => game.antarctica.IsCharacterOnIce(penguin), timeout: 30)
            .WaitUntil(() => penguin.CurrentWalkSpeed == 0, timeout: 5);
        var position = penguin.Transform.Position;
        play.Wait(2);
        Assert.True(Vector3.Distance(position, penguin.Transform.Position) > .2f);
    }

    [Fact]
    public void A_character_on_the_tail_can_be_dragged_away_while_the_lid_is_open()
    {
        var penguin = FindCharacter(CharacterId.Penguin);
        penguin.SnapToPeg(game.airplane.exteriorPegs[1]);
        game.airplane.Open();
        play.Wait(2);

        play.Touch(GetTouchPoint(penguin)).MoveTo(Screen.Size * new Vector2(.7f, .2f)).Lift();

        Assert.Null(penguin.Seat);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Food_can_be_picked_up_again_unless_it_has_been_finished(int servings, bool hasLeftovers)
    {
        LandOnTheIsland();
        var islander = FindCharacter(CharacterId.IslandLady);
        game.island_foodbox.randomSelection = false;
        var food = game.island_foodbox.SpawnFood();
        food.Servings = servings;
        play.Wait(.1f);

        islander.AssignItem(food);
        play.Wait(1);
        Assert.False(food.Draggable);

        play.Wait(2);
        Assert.False(islander.IsEating);
        Assert.Equal(hasLeftovers, food.IsAlive && food.Draggable);
    }

    [Fact]
    public void Food_returned_to_the_box_can_be_given_to_a_character_from_there()
    {
        LandOnTheIsland();
        var box = game.island_foodbox;
        var islander = FindCharacter(CharacterId.IslandLady);
        var food = box.Object.AddChild("Bun").AddTouchArea(.8f).Add<WW_FoodItem>();
        food.dragZPos = WorldTripCharacters.FrontZ;
        food.AddHolders(islander);
        box.Open();

        box.AssignItem(food);
        play.Wait(2);
        Assert.False(box.IsOpen);
        Assert.Equal(box.itemRef.Position, food.Transform.Position);

        box.Open();
        play.Wait(2).Drag("Bun", islander.SnapRefTransform.Position).Wait(.1f);
        Assert.Same(islander.ItemHoldParent, food.Transform.Parent);
    }

    void TakeOff()
    {
        game.NextLocation();
        play.WaitUntil(() => game.airplane.State == WW_Airplane.STATE.flying);
    }

    WW_Character FindCharacter(CharacterId id) => game.characters.Single(character => character.id == id);

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    // Returns the position of a character's lower body on the screen.
    static Vector2 GetTouchPoint(WW_Character character) => PixelOf(character.Transform.Position.Add(y: .4f));

    void LandOnTheIsland() => LandIn(game.island);

    void LandIn(WW_Location land)
    {
        TakeOff();
        game.ixLocation = game.locations.IndexOf(land);
        game.LandAirplane();
        play.Wait(15);
    }
}
