using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class BarnyardTests
{
    [Fact]
    public void A_kid_who_is_taken_away_from_a_drinking_animal_takes_the_bucket_along_and_frees_it()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        var bucket = yard.feeding.Bucket;
        play.Tap(yard.barn.doorStallL).Run(2);
        // He only goes for about every other tap, and then nobody is left to serve.
        for (int taps = 0; taps < 20 && yard.feeding.FindFeedableAnimal(null) is not null; taps++) play.Tap("Water kid").Run(.3f);
        play.RunUntil(() => bucket.Transform.Parent == yard.lamb.attachmentBucket);

        play.Drag("Water kid", new Vector3(1, 2, -1.7f)).Run(3);

        Assert.Same(bucket, yard.waterkid.HeldItem);
        Assert.True(yard.lamb.Draggable.CanDrag);
    }

    [Fact]
    public void The_food_kid_shows_by_herself_what_the_first_food_is_for()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        foreach (var door in yard.barn.Doors) play.Tap(door).Run(.5f);

        play.RunUntil(() => yard.Animals.Exists(animal => animal.HeldItem is { isEdible: true }));
    }

    [Fact]
    public void An_animal_thinks_of_a_food_that_is_there_until_it_gets_that()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        foreach (var door in yard.barn.Doors) play.Tap(door).Run(.5f);
        play.RunUntil(() => yard.Animals.Exists(animal => animal.HeldItem is not null))
            .RunUntil(() => yard.tractor.IsUnload() && yard.feeding.thoughts.IsGrown, atMost: 60);
        var thinker = yard.feeding.thoughts.Thinker!;
        var wanted = yard.feeding.thoughts.WantedFood!;
        Assert.True(GM_Feeding.CanEat(thinker) && yard.tractor.IsInBucket(wanted));

        play.Run(25);
        Assert.Equal((thinker, wanted), (yard.feeding.thoughts.Thinker, yard.feeding.thoughts.WantedFood));

        play.Drag(wanted.Name, thinker.ItemHoldParent.Position).Run(.5f);
        Assert.Equal((wanted, false), (thinker.HeldItem, yard.feeding.thoughts.IsShown));
    }

    [Fact]
    public void No_finger_gets_at_the_food_that_the_kid_holds()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        var food = yard.feeding.SpawnFood();
        yard.foodkid.AssignItem(food);
        int taps = 0;
        food.HandleTapEvent += _ => taps++;
        play.Run(.5f);

        var centre = Camera.Main!.ToScreen(food.holdInHandsRef.Position).AsVector2();
        for (int x = -60; x <= 60; x += 20) play.Tap(centre + new Vector2(x, 0)).Run(.1f);

        Assert.Equal(0, taps);
    }

    [Fact]
    public void The_food_kid_follows_an_animal_that_is_carried_elsewhere()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        play.Tap(yard.barn.doorMain).Run(2).Drag("cow", new Vector3(2.5f, .1f, -1.5f)).Tap(yard.barn.doorMain);
        yard.SendInTractor();
        play.RunUntil(() => yard.foodkid.IsHoldingItem).Run(.4f);

        play.Drag("cow", new Vector3(-2.5f, .1f, -1.5f));

        play.RunUntil(() => yard.cow.HeldItem is not null);
        Assert.InRange(Vector3.Distance(yard.foodkid.Transform.Position, yard.cow.ItemHoldParent.Position), 0, 2.5f);
    }

    [Fact]
    public void A_cow_that_is_put_down_before_a_kid_does_not_hide_her()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        play.Tap(yard.barn.doorMain).Run(2).Drag("cow", yard.foodkid.Transform.Position).Run(3);

        play.Press("Food kid");
    }

    [Fact]
    public void The_food_kid_does_not_run_out_of_the_picture_after_a_food_that_is_driven_off()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        foreach (var door in yard.barn.Doors) play.Tap(door).Run(.5f);
        play.RunUntil(() => yard.Animals.Exists(animal => animal.HeldItem is not null))
            .RunUntil(() => yard.tractor.IsUnload() && yard.feeding.foods.Count > 0 && !yard.foodkid.IsBusy, atMost: 60);

        yard.TractorDriveThru();
        for (int taps = 0; taps < 8; taps++) play.Tap("Food kid").Run(.5f);

        play.Run(3);
        Assert.InRange(yard.foodkid.Transform.Position.X, -5, 5);
    }

    [Fact]
    public void A_tractor_that_is_sent_off_in_two_ways_at_once_comes_back()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        yard.SendInTractor();
        play.RunUntil(yard.tractor.IsUnload);

        yard.TractorDriveThru();
        yard.SendOutTractor();

        play.Run(1).RunUntil(yard.tractor.IsUnload, atMost: 40);
    }

    [Fact]
    public void A_food_that_is_flung_out_of_the_picture_is_gone()
    {
        var play = FarmPlay.Open("Barnyard").Run(1);
        var food = GM_Controller.Instance!.feeding.SpawnFood();
        food.Transform.Position = new(-9, 12, -1.5f);
        play.Run(.1f);

        food.Require<PhysicsBody>().IsDynamic = true;

        play.RunUntil(() => !food.IsAlive, atMost: 5);
    }

    [Fact]
    public void Nobody_is_carried_out_of_the_picture()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var rooster = GM_Controller.Instance!.rooster;
        int pointerId = play.Press(play.TouchPointOf(rooster));

        play.Move(pointerId, new Vector2(-200, 140)).Release(pointerId).Run(1);

        play.Tap(rooster);
    }

    [Fact]
    public void Whoever_is_flicked_off_his_perch_comes_down()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var rooster = GM_Controller.Instance!.rooster;
        var position = play.TouchPointOf(rooster);
        int pointerId = play.Press(position);

        play.Move(pointerId, position + new Vector2(60, 120), Time.Step).Release(pointerId).Run(2);

        Assert.Equal(0, rooster.Transform.Position.Y);
    }

    [Fact]
    public void One_hand_can_shut_the_door_while_the_other_takes_an_animal_out()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var calf = GM_Controller.Instance!.calf;
        var door = GM_Controller.Instance.barn.doorMain;
        play.Tap(door).Run(3);
        var position = play.TouchPointOf(calf);
        int pointerId = play.Press(position);
        play.Move(pointerId, position + new Vector2(30, 0), .1f).Tap(door);

        play.Move(pointerId, new Vector2(800, 150)).Release(pointerId).Run(1);

        Assert.False(door.IsOpen);
        play.Tap(calf);
    }

    [Fact]
    public void A_shut_door_holds_only_the_animal_that_is_behind_it()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        play.Tap(yard.barn.doorMain).Run(3).Drag("cow", new Vector3(-2.5f, 2, -1.5f)).Run(2);
        Assert.Null(yard.cow.Seat);

        play.Tap(yard.barn.doorMain).Run(1);
        Assert.False(yard.barn.doorMain.IsOpen);
        Assert.Equal((true, false), (yard.cow.Draggable.IsEnabled, yard.calf.Draggable.IsEnabled));
    }

    [Fact]
    public void Nobody_is_pulled_out_through_the_wall_of_the_barn()
    {
        var play = FarmPlay.Open("Barnyard").Run(6);
        // Beside the main door, before the sleeping cow.
        int pointerId = play.Press(new Vector2(590, 270));
        play.Move(pointerId, new Vector2(700, 100)).Release(pointerId).Run(1);

        var cow = GM_Controller.Instance!.cow;
        Assert.Same(cow.snapPeg, cow.Seat);
    }

    [Fact]
    public void Whoever_stands_in_the_way_of_the_tractor_hops_aside()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        yard.SendInTractor();
        play.RunUntil(yard.tractor.IsUnload);

        yard.TractorDriveThru();

        var kid = yard.waterkid.Transform;
        play.RunUntil(() => yard.tractor.Transform.Position.X > kid.Position.X - 2);
        Assert.True(kid.Position.Z < -1.5f);
    }

    [Fact]
    public void Going_back_to_bed_before_sunrise_keeps_the_night()
    {
        var play = FarmPlay.Open("Barnyard");
        var sky = DayNightCycle.Instance!;
        Assert.True(sky.InTransitionDelay);

        play.Tap("Left arrow").Run(8);

        Assert.True(TimeForBedSceneController.Instance!.IsCurrentScene);
        Assert.Equal((false, 1), (sky.InTransitionDelay, sky.Darkness));
    }

    [Fact]
    public void A_lifted_animal_shows_its_face_and_looks_around()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var cow = GM_Controller.Instance!.cow;
        play.Tap("Main door").Run(3);
        int pointerId = play.Press(play.TouchPointOf(cow));
        play.Move(pointerId, Screen.Size * new Vector2(.5f, .6f)).Run(1);

        Assert.True(cow.IsInAir);
        Assert.True(cow.Transform.Forward.Z < -.7f);
        var face = cow.head.neckSegments[0];
        play.RunUntil(() => Angle.Between(face.Forward, cow.Transform.Forward) > 10);
    }

    [Fact]
    public void Nobody_sticks_out_through_a_shut_door()
    {
        FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        var cow = yard.cow;
        float nose = cow.Object.RestBounds().Max.Z * cow.Transform.Scale.Z;
        float door = yard.barn.doorMain.Transform.Position.Z;

        Assert.All(cow.Draggable.snapPegs.Where(peg => peg.Transform.Parent == yard.barn.Transform && peg.Transform.Position.Z > door + 1),
            peg => Assert.True(peg.Transform.Position.Z - nose > door));
    }

    [Fact]
    public void Nobody_invites_from_behind_a_shut_door()
    {
        var play = FarmPlay.Open("Barnyard").Run(8);
        var yard = GM_Controller.Instance!;
        for (int taps = 0; taps < 2; taps++)
            foreach (var door in yard.barn.Doors) play.Tap(door).Run(1);
        FarmCharacter[] indoors = [yard.cow, yard.calf, yard.piglet, yard.lamb, .. yard.hens];
        Assert.DoesNotContain(indoors, animal => animal.IsAsleep);

        for (int i = 0; i < 30; i++)
        {
            yard.HandleTimeOut();
            play.Run(.2f);
            Assert.DoesNotContain(indoors, animal => animal.animator.IsInState("Dancing"));
        }
    }
}
