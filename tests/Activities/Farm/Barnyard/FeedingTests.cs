namespace Mobbi.Farm.Tests;

public sealed class FeedingTests : BarnyardFixture
{
    [Fact]
    public void The_food_kid_feeds_the_first_animal_without_being_tapped()
    {
        TapAllDoors(secondsBetween: .5f);

        play.WaitUntil(() => yard.Animals.Exists(animal => animal.HeldItem is { isEdible: true }));
    }

    [Fact]
    public void The_food_kid_follows_an_animal_that_is_dragged_elsewhere()
    {
        play.Tap(yard.barn.doorMain).Wait(2).Drag("cow", rightInYard).Tap(yard.barn.doorMain);
        yard.SendInTractor();
        play.WaitUntil(() => yard.foodkid.IsHoldingItem).Wait(.4f);

        play.Drag("cow", leftInYard);

        play.WaitUntil(() => yard.cow.HeldItem is not null);
        Assert.InRange(Vector3.Distance(yard.foodkid.Transform.Position, yard.cow.ItemHoldParent.Position), 0, 2.5f);
    }

    [Fact]
    public void The_food_kid_does_not_follow_food_that_is_driven_off_the_screen()
    {
        TapAllDoors(secondsBetween: .5f);
        play.WaitUntil(() => yard.Animals.Exists(animal => animal.HeldItem is not null))
            .WaitUntil(() => yard.tractor.IsUnload() && yard.feeding.foods.Count > 0 && !yard.foodkid.IsBusy, timeout: 60);

        yard.TractorDriveThru();
        for (int taps = 0; taps < 8; taps++) play.Tap("Food kid").Wait(.5f);

        play.Wait(3);
        Assert.InRange(yard.foodkid.Transform.Position.X, -5, 5);
    }

    [Fact]
    public void Picking_up_a_kid_beside_a_drinking_animal_frees_the_animal_and_the_kid_keeps_the_bucket()
    {
        var bucket = yard.feeding.Bucket;
        play.Tap(yard.barn.doorStallL).Wait(2);
        // The child responds to about every second tap. The loop ends when there is no animal left to feed.
        for (int taps = 0; taps < 20 && yard.feeding.FindFeedableAnimal(lastResort: null) is not null; taps++)
            play.Tap("Water kid").Wait(.3f);
        play.WaitUntil(() => bucket.Transform.Parent == yard.lamb.attachmentBucket);

        play.Drag("Water kid", rightInYard).Wait(3);

        Assert.Same(bucket, yard.waterkid.HeldItem);
        Assert.True(yard.lamb.Draggable.CanDrag);
    }

    [Fact]
    public void An_animal_wishes_for_an_available_food_until_it_gets_it()
    {
        TapAllDoors(secondsBetween: .5f);
        var thoughts = yard.feeding.thoughts;
        play.WaitUntil(() => yard.Animals.Exists(animal => animal.HeldItem is not null))
            .WaitUntil(() => yard.tractor.IsUnload() && thoughts.IsFullyOpen, timeout: 60);
        var thinker = thoughts.Thinker!;
        var wanted = thoughts.WantedFood!;
        Assert.True(GM_Feeding.CanEat(thinker));
        Assert.True(yard.tractor.IsInBucket(wanted));

        play.Wait(25);
        Assert.Equal((thinker, wanted), (thoughts.Thinker, thoughts.WantedFood));

        play.Drag(wanted.Name, thinker.ItemHoldParent.Position).Wait(.5f);
        Assert.Equal((wanted, false), (thinker.HeldItem, thoughts.IsShown));
    }

    [Fact]
    public void An_animal_eats_food_that_falls_onto_its_back_even_if_it_is_still_eating()
    {
        play.Tap(yard.barn.doorMain).Wait(2).Drag("cow", rightInYard).Wait(1);
        Item[] meals = [yard.feeding.SpawnFood(), yard.feeding.SpawnFood()];

        foreach (var food in meals)
        {
            food.Transform.Position = yard.cow.Transform.Position.Add(y: 3);
            play.Wait(.1f);
            food.Require<PhysicsBody>().IsDynamic = true;
            play.Wait(1);
        }

        play.WaitUntil(() => !meals[0].IsAlive && !meals[1].IsAlive);
    }

    [Fact]
    public void Food_held_by_the_kid_cannot_be_tapped()
    {
        var food = yard.feeding.SpawnFood();
        yard.foodkid.AssignItem(food);
        int taps = 0;
        food.HandleTapEvent += _ => taps++;
        play.Wait(.5f);

        TapAround(food.holdInHandsRef.Position);

        Assert.Equal(0, taps);

        void TapAround(Vector3 centre)
        {
            for (float offset = -.6f; offset <= .6f; offset += .2f) play.Tap(centre.Add(x: offset)).Wait(.1f);
        }
    }

    [Fact]
    public void Food_thrown_off_the_screen_is_removed()
    {
        var food = yard.feeding.SpawnFood();
        food.Transform.Position = new(-9, 12, -1.5f);
        play.Wait(.1f);

        food.Require<PhysicsBody>().IsDynamic = true;

        play.WaitUntil(() => !food.IsAlive, timeout: 5);
    }

    [Fact]
    public void Every_food_that_falls_onto_the_hay_bale_can_still_be_touched()
    {
        var aboveBale = play.Find("Hay bale").Transform.Position with { Y = 1.2f, Z = rightInYard.Z };
        foreach (var prefab in yard.feeding.foodPrefabs)
        {
            var food = prefab.Instantiate(position: aboveBale).Require<Item>();
            play.Wait(.1f);
            food.Require<PhysicsBody>().IsDynamic = true;
            play.Wait(1).Tap(food);
            food.Object.Destroy();
        }
    }
}
