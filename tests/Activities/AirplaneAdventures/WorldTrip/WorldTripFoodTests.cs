using CharacterId = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures.Tests;

public sealed class WorldTripFoodTests : WorldTripFixture
{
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
    public void Food_with_servings_left_can_be_picked_up_again()
    {
        var food = ServeIslander(servings: 2);
        Assert.True(food.IsAlive);
        Assert.True(food.Draggable);
    }

    [Fact]
    public void Finished_food_disappears()
    {
        var food = ServeIslander(servings: 1);
        Assert.False(food.IsAlive);
    }

    [Fact]
    public void Food_offered_to_a_character_with_full_hands_falls_to_the_ground_in_front()
    {
        var banana = ServeIslander(servings: 2);
        var islander = FindCharacter(CharacterId.IslandLady);
        game.island_foodbox.DoorTapped();
        play.Wait(2);
        var watermelon = play.Find<WW_Item>("Watermelon slice");

        play.Drag(watermelon.Object.Name, islander.SnapRefTransform.Position, holdSeconds: .3f).Wait(2);

        Assert.Same(banana, islander.HeldItem);
        Assert.True(watermelon.Object.IsActiveInHierarchy);
        Assert.Equal(0, watermelon.Transform.Position.Y, tolerance: .1f);
        Assert.True(watermelon.Transform.Position.Z < islander.Transform.Position.Z - .5f);
    }

    // Gives food to the islander, and waits until she has eaten one serving.
    WW_Item ServeIslander(int servings)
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
        return food;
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
}
