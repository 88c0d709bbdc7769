using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class BarnyardTests
{
    readonly PlaySession play = FarmPlay.Open("Barnyard").Wait(8);
    readonly GM_Controller yard = GM_Controller.Instance!;

    [Fact]
    public void Picking_up_a_kid_beside_a_drinking_animal_frees_the_animal_and_the_kid_keeps_the_bucket()
    {
        var bucket = yard.feeding.Bucket;
        play.Tap(yard.barn.doorStallL).Wait(2);
        // The child responds to about every second tap. The loop ends when there is no animal left to feed.
        for (int taps = 0; taps < 20 && yard.feeding.FindFeedableAnimal(null) is not null; taps++) play.Tap("Water kid").Wait(.3f);
        play.WaitUntil(() => bucket.Transform.Parent == yard.lamb.attachmentBucket);

        play.Drag("Water kid", new Vector3(1, 2, -1.7f)).Wait(3);

        Assert.Same(bucket, yard.waterkid.HeldItem);
        Assert.True(yard.lamb.Draggable.CanDrag);
    }

    [Fact]
    public void The_food_kid_feeds_the_first_animal_without_being_tapped()
    {
        TapAllDoors(secondsBetween: .5f);

        play.WaitUntil(() => yard.Animals.Exists(animal => animal.HeldItem is { isEdible: true }));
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
    public void Food_held_by_the_kid_cannot_be_tapped()
    {
        var food = yard.feeding.SpawnFood();
        yard.foodkid.AssignItem(food);
        int taps = 0;
        food.HandleTapEvent += _ => taps++;
        play.Wait(.5f);

        var centre = Camera.Main!.ToScreen(food.holdInHandsRef.Position).AsVector2();
        for (int x = -60; x <= 60; x += 20) play.Tap(centre + new Vector2(x, 0)).Wait(.1f);

        Assert.Equal(0, taps);
    }

    [Fact]
    public void The_food_kid_follows_an_animal_that_is_dragged_elsewhere()
    {
        play.Tap(yard.barn.doorMain).Wait(2).Drag("cow", new Vector3(2.5f, .1f, -1.5f)).Tap(yard.barn.doorMain);
        yard.SendInTractor();
        play.WaitUntil(() => yard.foodkid.IsHoldingItem).Wait(.4f);

        play.Drag("cow", new Vector3(-2.5f, .1f, -1.5f));

        play.WaitUntil(() => yard.cow.HeldItem is not null);
        Assert.InRange(Vector3.Distance(yard.foodkid.Transform.Position, yard.cow.ItemHoldParent.Position), 0, 2.5f);
    }

    [Fact]
    public void A_cow_dropped_in_front_of_a_kid_does_not_cover_the_kid()
    {
        play.Tap(yard.barn.doorMain).Wait(2).Drag("cow", yard.foodkid.Transform.Position).Wait(3);

        AssertTouchable("Food kid");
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
    public void A_tractor_sent_away_twice_at_the_same_time_comes_back()
    {
        yard.SendInTractor();
        play.WaitUntil(yard.tractor.IsUnload);

        yard.TractorDriveThru();
        yard.SendOutTractor();

        play.Wait(1).WaitUntil(yard.tractor.IsUnload, timeout: 40);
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
    public void An_animal_cannot_be_dragged_off_the_screen()
    {
        var rooster = yard.rooster;
        var finger = play.Touch(play.TouchPointOf(rooster));

        finger.MoveTo(new Vector2(-200, 140)).Lift().Wait(1);

        play.Tap(rooster);
    }

    [Fact]
    public void An_animal_flicked_off_its_perch_lands_on_the_ground()
    {
        var rooster = yard.rooster;
        var position = play.TouchPointOf(rooster);
        var finger = play.Touch(position);

        finger.MoveTo(position + new Vector2(60, 120), Time.FrameSeconds).Lift().Wait(2);

        Assert.Equal(0, rooster.Transform.Position.Y);
    }

    [Fact]
    public void The_door_can_be_closed_while_another_finger_drags_an_animal_out()
    {
        var calf = yard.calf;
        var door = yard.barn.doorMain;
        play.Tap(door).Wait(3);
        var position = play.TouchPointOf(calf);
        var finger = play.Touch(position).MoveTo(position + new Vector2(30, 0), seconds: .1f);
        play.Tap(door);

        finger.MoveTo(new Vector2(800, 150)).Lift().Wait(1);

        Assert.False(door.IsOpen);
        play.Tap(calf);
    }

    [Fact]
    public void A_closed_door_only_holds_the_animal_behind_it()
    {
        play.Tap(yard.barn.doorMain).Wait(3).Drag("cow", new Vector3(-2.5f, 2, -1.5f)).Wait(2);
        Assert.Null(yard.cow.Seat);

        play.Tap(yard.barn.doorMain).Wait(1);
        Assert.False(yard.barn.doorMain.IsOpen);
        Assert.Equal((true, false), (yard.cow.Draggable.IsEnabled, yard.calf.Draggable.IsEnabled));
    }

    [Fact]
    public void Animals_cannot_be_dragged_through_the_wall_of_the_barn()
    {
        // The sleeping cow is behind the wall at this position, beside the main door.
        Vector2 wallBeforeCow = new(590, 270);

        play.Touch(wallBeforeCow).MoveTo(new Vector2(700, 100)).Lift().Wait(1);

        var cow = yard.cow;
        Assert.Same(cow.snapPeg, cow.Seat);
    }

    [Fact]
    public void Characters_in_front_of_the_tractor_jump_aside()
    {
        yard.SendInTractor();
        play.WaitUntil(yard.tractor.IsUnload);

        yard.TractorDriveThru();

        var kid = yard.waterkid.Transform;
        play.WaitUntil(() => yard.tractor.Transform.Position.X > kid.Position.X - 2);
        Assert.True(kid.Position.Z < -1.5f);
    }

    [Fact]
    public void A_lifted_animal_faces_the_player_and_looks_around()
    {
        var cow = yard.cow;
        play.Tap("Main door").Wait(3);
        play.Touch(play.TouchPointOf(cow)).MoveTo(Screen.Size * new Vector2(.5f, .6f)).Wait(1);

        Assert.True(cow.IsInAir);
        Assert.True(cow.Transform.Forward.Z < -.7f);
        var topNeckSegment = cow.head.neckSegments[0];
        play.WaitUntil(() => Angle.Between(topNeckSegment.Forward, cow.Transform.Forward) > 10);
    }

    [Fact]
    public void The_cow_does_not_stick_out_through_a_closed_door()
    {
        var cow = yard.cow;
        float noseLength = cow.Object.GetRestBounds().Max.Z * cow.Transform.Scale.Z;
        float doorZ = yard.barn.doorMain.Transform.Position.Z;

        var pegsInStalls = cow.Draggable.snapPegs
            .Where(peg => peg.Transform.Parent == yard.barn.Transform && peg.Transform.Position.Z > doorZ + 1);
        Assert.All(pegsInStalls, peg => Assert.True(peg.Transform.Position.Z - noseLength > doorZ));
    }

    [Fact]
    public void Animals_behind_a_closed_door_do_not_invite_the_player()
    {
        // The first taps open the doors and wake the animals, and the second taps close the doors.
        for (int taps = 0; taps < 2; taps++) TapAllDoors(secondsBetween: 1);
        FarmCharacter[] indoors = [yard.cow, yard.calf, yard.piglet, yard.lamb, .. yard.hens];
        Assert.DoesNotContain(indoors, animal => animal.IsAsleep);

        for (int i = 0; i < 30; i++)
        {
            yard.HandleTimeOut();
            play.Wait(.2f);
            Assert.DoesNotContain(indoors, animal => animal.animator.IsInState("Dancing"));
        }
    }

    void AssertTouchable(string name) => Assert.Null(Record.Exception(() => play.GetTouchPoint(name)));

    void TapAllDoors(float secondsBetween)
    {
        foreach (var door in yard.barn.Doors) play.Tap(door).Wait(secondsBetween);
    }
}
