using Toybox.Toys.Angling;

namespace Mobbi.WorldAnimals.Tests;

public sealed class WorldAnimalsTests
{
    [Theory]
    [InlineData(0), InlineData(2), InlineData(6)]
    public void The_doors_hide_two_of_each_kind_and_the_first_two_opened_are_never_a_pair(int difficulty)
    {
        var play = Open("Pagoda");
        var game = MatchingPairGameController.Instance!;
        game.difficulty = difficulty;
        for (int round = 0; round < 20; round++)
        {
            game.NewGame();
            foreach (var (i, door) in game.pagodaDoors.Index())
            {
                game.ClosedDoorTapped(door);
                if (i == 1) Assert.False(door.IsMatched);
            }
            Assert.All(game.pagodaDoors.CountBy(static door => door.MatchingGameProp!.GetMatchingIndex()),
                static kind => Assert.Equal(2, kind.Value));
            play.Wait(.1f);
        }
    }

    [Fact]
    public void The_gong_starts_a_new_game_and_doors_ignore_taps_until_it_begins()
    {
        var play = Open("Pagoda");
        var game = MatchingPairGameController.Instance!;
        foreach (var door in game.pagodaDoors) game.ClosedDoorTapped(door);
        foreach (var pair in game.pagodaDoors.GroupBy(static door => door.MatchingGameProp!.GetMatchingIndex()))
        {
            game.NewTurn();
            foreach (var door in pair) game.ClosedDoorTapped(door);
        }
        Assert.True(game.IsAllDoorMatched());
        game.GongTapped();
        play.Wait(3);
        var first = game.pagodaDoors[0];
        game.ClosedDoorTapped(first);
        Assert.False(first.IsOpen);

        play.WaitUntil(() => !game.UserStartedGame(), atMost: 5);
        Assert.DoesNotContain(game.pagodaDoors, static door => door.IsOpen || door.IsMatched);
        game.ClosedDoorTapped(first);
        Assert.True(first.IsOpen);
    }

    [Theory]
    [InlineData(0), InlineData(.1f), InlineData(.2f)]
    public void No_guest_reaches_through_a_door_that_rattles_while_it_closes(float delay)
    {
        var play = Open("Pagoda");
        var game = MatchingPairGameController.Instance!;
        foreach (var door in game.pagodaDoors.Take(2)) game.ClosedDoorTapped(door);
        play.Wait(1);
        Assert.True(game.pagodaDoors[0].IsAnimalVisible);
        game.NewTurn();
        play.Wait(delay);
        game.DoorTapIncentive();
        play.Wait(2);
        Assert.DoesNotContain(game.pagodaDoors, static door => door.IsAnimalVisible);
    }

    [Fact]
    public void Stars_that_have_grown_during_a_whirl_shrink_again()
    {
        var play = Open("Pagoda");
        var stars = Scenes.FindAll<StarTwinkle>().ToList();
        for (int whirl = 0; whirl < 6; whirl++)
        {
            foreach (var star in stars)
            {
                star.Transform.LocalScale = new(3);
                star.SetUpScaleChange();
            }
            play.Wait(20);
            Assert.All(stars, static star => Assert.InRange(star.Transform.LocalScale.X, 1, 2.5f));
        }
    }

    [Fact]
    public void The_owl_is_dragged_in_front_of_the_doors()
    {
        var play = Open("Pagoda");
        int pointerId = play.Press("owl");
        play.Move(pointerId, Screen.Size / 2).Wait(.5f).GetTouchPoint("owl");
    }

    [Fact]
    public void The_guest_behind_a_closed_door_is_not_drawn()
    {
        var play = Open("Pagoda");
        var game = MatchingPairGameController.Instance!;
        var door = game.pagodaDoors[0];
        game.ClosedDoorTapped(door);
        var guest = door.MatchingGameProp!.bodyRenderer!;
        Assert.False(guest.IsEnabled);
        play.Wait(1);
        Assert.True(guest.IsEnabled);

        door.Close();
        play.Wait(1);
        Assert.False(guest.IsEnabled);
        door.Open();
        play.Wait(.3f);
        Assert.True(guest.IsEnabled);
    }

    [Fact]
    public void A_panda_that_is_dragged_along_the_floor_faces_the_camera()
    {
        var play = Open("Pagoda");
        var panda = MatchingPairGameController.Instance!.babyPanda;
        int pointerId = play.Press(PixelOf(panda.Transform.Position.Add(y: .4f)));

        play.Move(pointerId, PixelOf(panda.Transform.Position.Add(x: -2, y: .4f)), seconds: .6f);

        Assert.True(panda.IsDragged);
        Assert.True(panda.Transform.Forward.Z < -.99f);
    }

    [Fact]
    public void The_fisherman_first_catches_a_fish_and_then_one_of_the_first_two_pieces_of_junk()
    {
        var play = Open("Fishing");
        var boat = BoatAndFisherman.Instance!;
        List<Catch> caught = [];
        while (caught.Count < 2)
        {
            play.WaitUntil(() => boat.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash));
            caught.Add(boat.CurrentCatch!);
            boat.FakePointerClick();
            play.WaitUntil(() => boat.CurrentCatch!.Object.IsActive).Wait(4);
            boat.FakePointerClick();
            play.Wait(2);
            Assert.False(caught[^1].Object.IsActive);
            boat.FakePointerClick();
        }
        Assert.Same(boat.fish, caught[0]);
        Assert.Contains(caught[1], boat.junks[..2]);
    }

    [Fact]
    public void Positions_for_divers_beside_the_boat_are_in_the_picture()
    {
        Open("Fishing");
        for (int i = 0; i < 200; i++)
        {
            var head = PixelOf(BoatAndFisherman.Instance!.GetRandomPointNearBoat(static _ => false) with { Y = .6f });
            Assert.InRange(head.X, 0, Screen.Width);
            Assert.InRange(head.Y, 0, Screen.Height);
        }
    }

    [Fact]
    public void The_crocodile_that_visits_the_fisherman_is_not_covered_by_his_boat()
    {
        var play = Open("Fishing");
        var crocodile = Scenes.FindAll<CameoCroc>()[0];
        for (int visit = 0; visit < 10; visit++)
        {
            for (; !crocodile.IsVisible; play.Wait(.5f))
            {
                crocodile.chanceOfAppearance = 1;
                crocodile.CheckForAppearance();
            }
            play.WaitUntil(() => crocodile.peekValue == 1);

            play.GetTouchPoint("crocodile");

            crocodile.OnClick();
            play.Wait(1);
        }
    }

    [Fact]
    public void The_fisherman_looks_at_a_crocodile_which_appears_clear_of_the_arrow_buttons()
    {
        var play = Open("Fishing");
        var crocodile = Scenes.FindAll<CameoCroc>()[0];
        var boat = BoatAndFisherman.Instance!;
        play.WaitUntil(() => boat.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash)).Wait(6);
        var gaze = boat.fisherman.HeadTransform.LocalRotation;

        crocodile.ShowCroc();
        play.Wait(2);

        var eyes = PixelOf(crocodile.eyesRefTransform.Position);
        Assert.All(["Left arrow", "Right arrow"], arrow => Assert.True(Vector2.Distance(eyes, play.GetTouchPoint(arrow)) > 100));
        Assert.True(Angle.Between(gaze, boat.fisherman.HeadTransform.LocalRotation) > 20);
    }

    [Fact]
    public void The_float_is_in_the_picture_even_when_the_boat_points_at_the_camera()
    {
        var play = Open("Fishing");
        var boat = BoatAndFisherman.Instance!;
        boat.Transform.EulerAngles = new(0, 180, 0);

        play.WaitUntil(() => boat.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash)).Wait(1);

        Assert.InRange(PixelOf(Scenes.FindAll<FishingFloat>()[0].Transform.Position).Y, 0, Screen.Height);
    }

    [Fact]
    public void A_tap_on_the_float_pulls_in_the_catch()
    {
        var play = Open("Fishing");
        var boat = BoatAndFisherman.Instance!;
        play.WaitUntil(() => boat.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash)).Wait(1);
        play.Tap("Float").WaitUntil(() => boat.CurrentCatch!.Object.IsActive, atMost: 4);
    }

    [Fact]
    public void The_catch_is_clear_of_the_arrow_button_even_in_a_narrow_window()
    {
        var play = Open("Fishing");
        Screen.Resize(960, 720);
        var boat = BoatAndFisherman.Instance!;
        play.WaitUntil(() => boat.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash)).Wait(2);

        boat.FakePointerClick();
        play.Wait(3);

        Assert.True(PixelOf(boat.CurrentCatch!.Transform.Position).X > play.GetTouchPoint("Left arrow").X + 50);
    }

    [Theory]
    [InlineData(0), InlineData(2)]
    public void A_penguin_that_is_dropped_over_the_pond_returns_to_a_queue(float height)
    {
        var play = Open("Penguins");
        var game = PenguinsGameController.Instance!;
        var penguin = game.queueLine.QueueingPenguins[0];
        int pointerId = play.Press(PixelOf(penguin.Transform.Position.Add(y: .6f)));
        play.Move(pointerId, PixelOf(new(0, height + .6f, penguin.overrideZDragCoordinate)), seconds: .6f);
        Assert.DoesNotContain(penguin, game.queueLine.QueueingPenguins);

        play.Release(pointerId).Wait(.5f);

        play.WaitUntil(() => penguin.IsQueueing || penguin.OccupiedStep is not null, atMost: 30);
        Assert.False(penguin.IsInAir);
    }

    [Fact]
    public void The_roar_of_the_lion_also_frightens_the_photographer()
    {
        var play = Open("Safari");
        var safari = SavannaActivityController.Instance!;
        var yorra = safari.yorraThePhotographer;
        play.WaitUntil(() => yorra.Object.IsActive && yorra.CurrentWalkSpeed == 0, atMost: 20);

        play.Tap(PixelOf(safari.adultLion.Transform.Position.Add(y: .6f)));

        play.WaitUntil(() => yorra.animator.IsInState("Freak"), atMost: 3);
    }

    [Fact]
    public void The_crocodile_near_the_drinking_cub_is_clear_of_the_arrow_button_even_in_a_narrow_window()
    {
        var play = Open("Safari");
        Screen.Resize(960, 720);
        var cub = SavannaActivityController.Instance!.lionCub;
        int pointerId = play.Press(PixelOf(cub.Transform.Position.Add(y: .5f)));
        play.Move(pointerId, PixelOf(cub.wayPoints[^1].Position.Add(y: .5f))).Release(pointerId);

        play.WaitUntil(() => cub.crocodile.peekValue >= 1).Wait(2.5f);

        Assert.True(PixelOf(cub.crocodile.Transform.Position).X < play.GetTouchPoint("Right arrow").X - 50);
    }

    [Fact]
    public void The_cub_growls_at_a_tap()
    {
        var play = Open("Safari");
        var cub = SavannaActivityController.Instance!.lionCub;
        cub.roarProbability = 0;
        cub.DoBigRoar();
        play.Wait(3);

        play.Tap(PixelOf(cub.Transform.Position.Add(y: .4f))).Wait(.1f);

        Assert.True(cub.aSource!.IsPlaying);
    }

    [Fact]
    public void A_mother_who_is_put_down_in_front_of_her_calf_gets_a_kiss()
    {
        var play = Open("Safari");
        var safari = SavannaActivityController.Instance!;
        var mother = safari.adultGiraffe;
        var calf = safari.babyGiraffe;
        var body = mother.Transform.Position.Add(y: .6f);
        int pointerId = play.Press(PixelOf(body));
        play.Move(pointerId, PixelOf(body.Add(x: .8f)), seconds: .6f);

        play.Release(pointerId);

        play.WaitUntil(() => mother.IsKissing && calf.IsKissing, atMost: 5);
    }

    [Fact]
    public void A_giraffe_whose_kiss_was_interrupted_can_kiss_again()
    {
        var play = Open("Safari");
        var safari = SavannaActivityController.Instance!;
        var mother = safari.adultGiraffe;
        var calf = safari.babyGiraffe;
        mother.GiraffeKiss();
        calf.GiraffeKiss();
        play.Wait(.3f);

        calf.ToIdle();

        Assert.False(calf.IsKissing);
        play.Wait(3);
        mother.GiraffeKiss();
        calf.GiraffeKiss();
        play.WaitUntil(static () => Scenes.FindAll<KissHeart>().Count > 0, atMost: 3);
    }

    [Fact]
    public void A_frightened_deer_at_the_edge_leaps_inward_even_while_its_scene_slides_away()
    {
        var play = Open("Woodland");
        var deer = Scenes.FindAll<Climber>(inactive: true)[0].adultDeer;
        deer.Transform.Position = deer.Transform.Position with { X = 4.8f };
        TransitionSystem.Instance!.TransitionRight();
        play.WaitUntil(() => deer.Object.Scene.SlideOffset < -.5f, atMost: 3);

        deer.FreakOut(deer.Transform);
        play.Wait(1);

        Assert.Equal(3.8f, deer.Transform.Position.X, .01f);
    }

    [Fact]
    public void An_animal_that_is_dropped_while_the_camera_is_zoomed_ends_up_in_the_normal_picture()
    {
        var play = Open("Safari");
        var lion = SavannaActivityController.Instance!.adultLion;
        CameraEffects.Instance!.ZoomFocus(new(3, 2, 0), 13, 10);
        play.Wait(3);
        int pointerId = play.Press(PixelOf(lion.Transform.Position.Add(y: .6f)));
        play.Move(pointerId, new Vector2(Screen.Width - 5, 150), seconds: .2f);
        play.Release(pointerId);

        CameraEffects.Instance.ResetCamera();
        play.Wait(4);

        Assert.InRange(PixelOf(lion.Transform.Position).X, Screen.Width * .8f, Screen.Width);
    }

    [Fact]
    public void The_bucket_repeats_its_last_brick_once_that_is_built_in_and_replaces_a_loose_brick()
    {
        var play = Open("Sandcastle");
        var bucket = Scenes.FindAll<BucketBrickSpawner>()[0];
        var castle = Scenes.FindAll<ImmovableBrick>()[0];
        play.WaitUntil(() => LooseBricks().Count == 1).Wait(1);
        var first = LooseBricks()[0];
        var peg = castle.AllPegs.Find(static peg => !peg.IsOccupied)!;
        first.Transform.Position = peg.Transform.Position - (first.holes[0].Transform.Position - first.Transform.Position);
        int pointerId = play.Press(PixelOf(first.Transform.Position.Add(y: .5f)));
        play.Wait(.1f).Release(pointerId);
        play.Wait(.1f);
        Assert.True(first.IsAttached);

        bucket.TryShootBrick();
        play.Wait(2);
        var second = Assert.Single(LooseBricks());
        Assert.Equal(first.Name, second.Name);
        bucket.TryShootBrick();
        play.Wait(4);

        var third = Assert.Single(LooseBricks());
        Assert.NotEqual(first.Name, third.Name);
        Assert.True(first.IsAlive);
        Assert.False(second.IsAlive);

        static List<Brick> LooseBricks() => [.. Scenes.FindAll<Brick>().Where(static brick => !brick.IsAttached)];
    }

    [Fact]
    public void Kids_can_stand_only_on_bricks_inside_the_picture()
    {
        var play = Open("Sandcastle");
        var bucket = Scenes.FindAll<BucketBrickSpawner>()[0];
        var castle = Scenes.FindAll<ImmovableBrick>()[0];
        var kid = bucket.sandCastleKid;
        for (int storey = 0; storey < 5; storey++)
        {
            var brick = BrickSystemManager.Instance.SpawnBrickPrefab(bucket.brickPrefabs[0]);
            var top = castle.AllPegs.MaxBy(static peg => peg.Transform.Position.Y)!;
            brick.Transform.Position = top.Transform.Position - (brick.holes[0].Transform.Position - brick.Transform.Position);
            brick.ConnectTo(castle);
            kid.AddSnapPegs(brick.SnapPegs);
        }
        play.Wait(.1f);

        Assert.All(kid.snapPegs.Where(static peg => peg.IsAvailable),
            static peg => Assert.InRange(PixelOf(peg.Transform.Position.Add(y: .5f)).Y, 0, Screen.Height));
    }

    [Fact]
    public void A_brick_does_not_fit_where_a_kid_stands_on_the_castle()
    {
        Open("Sandcastle");
        var bucket = Scenes.FindAll<BucketBrickSpawner>()[0];
        var castle = Scenes.FindAll<ImmovableBrick>()[0];
        var brick = BrickSystemManager.Instance.SpawnBrickPrefab(bucket.brickPrefabs[0]);
        var pegPosition = castle.AllPegs.Find(static peg => !peg.IsOccupied)!.Transform.Position;
        var positions = Array.ConvertAll(brick.holes, hole => pegPosition - (hole.Transform.Position - brick.Transform.Position));
        Assert.Equal([true, false], positions.Select(brick.HasRoomAt));

        // A brick that has fallen over gives the same result, because it is set upright when touched.
        brick.Transform.EulerAngles = new(0, 0, 180);
        Assert.Equal([true, false], positions.Select(brick.HasRoomAt));
    }

    [Fact]
    public void The_boys_brick_returns_from_outside_the_picture_even_if_another_brick_is_in_its_way()
    {
        var play = Open("Sandcastle");
        var bucket = Scenes.FindAll<BucketBrickSpawner>()[0];
        var brick = Scenes.FindAll<BoysBrick>()[0];
        var flag = BrickSystemManager.Instance.SpawnBrickPrefab(bucket.brickPrefabs[^1]);
        flag.SetUpRigidbody(isKinematic: false);
        flag.Transform.Position = new(-5.2f, 0, -1);
        play.Wait(3);
        brick.Transform.Position = new(-6.4f, 0, -1.5f);
        brick.Require<InvitationPlayBlock>().Appear();
        brick.OnPointerUp(null);

        play.WaitUntil(() => PixelOf(brick.Transform.Position).X > 0, atMost: 5);
    }

    [Theory, InlineData(-8), InlineData(8)]
    public void A_toucan_that_hovers_over_a_brick_outside_the_picture_can_be_driven_off(float x)
    {
        var play = Open("Sandcastle");
        var toucan = Scenes.FindAll<CameoBird>()[0];
        var lure = toucan.Object.Scene.Add("Lost brick", new Vector3(x, 0, .6f)).Transform;
        toucan.ObjectOfInterest = lure;
        play.WaitUntil(() => toucan.State == CameoBird.BirdState.Annoying, atMost: 120).Wait(4);

        for (int tap = 0; tap < 3; tap++) play.Tap(PixelOf(toucan.Transform.Position.Add(y: .4f))).Wait(.2f);

        Assert.NotEqual(CameoBird.BirdState.Annoying, toucan.State);
    }

    [Fact]
    public void A_toucan_that_hovers_in_front_of_a_high_castle_can_be_driven_off()
    {
        var play = Open("Sandcastle");
        static List<Brick> LooseBricks() => [.. Scenes.FindAll<Brick>().Where(static brick => !brick.IsAttached)];
        for (int built = 0; built < 2; built++)
        {
            play.WaitUntil(static () => LooseBricks().Count == 1).Wait(1);
            var brick = LooseBricks()[0];
            var peg = Scenes.FindAll<ImmovableBrick>()[0].AllPegs.FindLast(static peg => !peg.IsOccupied)!;
            brick.Transform.Position = peg.Transform.Position - (brick.holes[^1].Transform.Position - brick.Transform.Position);
            int pointerId = play.Press(PixelOf(brick.Transform.Position.Add(y: .5f)));
            play.Wait(.1f).Release(pointerId);
            Scenes.FindAll<BucketBrickSpawner>()[0].TryShootBrick();
        }
        play.WaitUntil(static () => LooseBricks().Count == 1).Wait(1);
        var last = LooseBricks()[0];
        var tower = Scenes.FindAll<Brick>().MaxBy(static brick => brick.Transform.Position.Y)!;
        last.Transform.Position = last.Transform.Position with { X = tower.Transform.Position.X, Y = 0 };
        var toucan = Scenes.FindAll<CameoBird>()[0];
        toucan.ObjectOfInterest = last.Transform;
        play.WaitUntil(() => toucan.State == CameoBird.BirdState.Annoying, atMost: 120).Wait(4);

        for (int tap = 0; tap < 3; tap++) play.Tap(PixelOf(toucan.Transform.Position.Add(y: .4f))).Wait(.2f);

        Assert.NotEqual(CameoBird.BirdState.Annoying, toucan.State);
    }

    [Fact]
    public void The_boys_brick_that_is_dropped_over_the_castle_falls_in_front_of_it()
    {
        var play = Open("Sandcastle");
        var brick = Scenes.FindAll<InvitationPlayBlock>()[0].lockedBrick;
        play.WaitUntil(() => brick.Require<ModelRenderer>().IsEnabled).Wait(3);
        int pointerId = play.Press(PixelOf(brick.Transform.Position.Add(x: .15f, y: .6f)));
        play.Move(pointerId, Screen.Size / 2).Release(pointerId).Wait(2);

        play.Press(PixelOf(brick.Require<ModelRenderer>().Bounds.Centre));

        Assert.False(brick.Rigidbody!.IsDynamic);
    }

    [Fact]
    public void The_toucan_returns_to_its_perch_when_the_brick_below_it_is_taken()
    {
        var play = Open("Sandcastle");
        var toucan = Scenes.FindAll<CameoBird>()[0];
        var brick = Scenes.FindAll<InvitationPlayBlock>()[0].lockedBrick;
        play.WaitUntil(() => brick.Require<ModelRenderer>().IsEnabled).Wait(3);
        int pointerId = play.Press(PixelOf(brick.Transform.Position.Add(x: .15f, y: .6f)));
        play.Move(pointerId, Screen.Size / 2).Release(pointerId)
            .WaitUntil(() => toucan.State == CameoBird.BirdState.Annoying, atMost: 120).Wait(1);

        pointerId = play.Press(PixelOf(brick.Require<ModelRenderer>().Bounds.Centre));
        play.Move(pointerId, Screen.Size / 2).WaitUntil(() => toucan.State == CameoBird.BirdState.Perched, atMost: 15);
    }

    [Fact]
    public void A_brick_that_another_finger_takes_as_it_is_released_is_not_built_in()
    {
        var play = Open("Sandcastle");
        static Brick? LooseBrick() => Scenes.FindAll<Brick>().Find(static brick => !brick.IsAttached);
        play.WaitUntil(static () => LooseBrick() is not null).Wait(2);
        var brick = LooseBrick()!;
        var peg = Scenes.FindAll<ImmovableBrick>()[0].AllPegs.FindLast(static peg => !peg.IsOccupied)!;
        brick.Transform.Position = peg.Transform.Position - (brick.holes[^1].Transform.Position - brick.Transform.Position);
        var position = PixelOf(brick.Transform.Position.Add(y: .5f));
        int pointerId = play.Press(position);
        play.Wait(.1f);

        Pointers.Release(pointerId);
        play.Press(position);

        play.Wait(.1f);
        Assert.False(brick.IsAttached);
    }

    [Fact]
    public void A_toucan_whose_perch_is_taken_does_not_cover_the_kid_that_sits_there()
    {
        var play = Open("Sandcastle");
        var toucan = Scenes.FindAll<CameoBird>()[0];
        var kid = Scenes.FindAll<SandcastleKid>().Find(static kid => kid.Seat is null)!;
        var lure = toucan.Object.Scene.Add("Brick in the air", new Vector3(6, 1.8f, -1));
        toucan.ObjectOfInterest = lure.Transform;
        play.WaitUntil(() => toucan.State == CameoBird.BirdState.Annoying, atMost: 120);
        kid.Transform.Position = toucan.treePegScriptRef.Transform.Position;
        toucan.treePegScriptRef.Attach(kid);
        play.Wait(3);
        lure.Destroy();

        play.Wait(3).Tap(PixelOf(kid.Transform.Position.Add(y: .7f))).Wait(.5f);

        Assert.True(kid.IsWaving() || kid.IsHappy);
    }

    [Fact]
    public void A_van_that_is_flicked_out_of_the_picture_is_deactivated()
    {
        var play = Open("Sandcastle");
        var van = play.Find<SurferVan>("Surfer van");
        van.DoVanLoop();
        play.Wait(5);
        int pointerId = play.Press(PixelOf(van.Transform.Position.Add(y: 1.7f)));

        play.Move(pointerId, PixelOf(new(4, 1.7f, 3.2f))).Wait(.1f);
        play.Move(pointerId, PixelOf(new(-1, 1.7f, 3.2f)), seconds: .25f).Release(pointerId);

        play.WaitUntil(() => !van.Object.IsActive);
    }

    [Fact]
    public void A_van_that_stops_less_than_a_millimetre_before_its_destination_has_arrived()
    {
        var play = Open("Sandcastle");
        var van = play.Find<SurferVan>("Surfer van");
        van.Object.IsActive = true;
        // From this position, the van stops half a millimetre before the destination in the last frame but one.
        van.Transform.Position = van.Transform.Position with { X = -7.8300633f };

        van.Depart();

        play.WaitUntil(() => !van.Object.IsActive);
    }

    [Fact]
    public void A_brick_that_sinks_into_the_sand_cannot_be_touched()
    {
        var play = Open("Sandcastle");
        static List<Brick> LooseBricks() => [.. Scenes.FindAll<Brick>().Where(static brick => !brick.IsAttached)];
        play.WaitUntil(static () => LooseBricks().Count == 1).Wait(.15f);
        var first = LooseBricks()[0];
        Scenes.FindAll<BucketBrickSpawner>()[0].TryShootBrick();
        play.WaitUntil(static () => LooseBricks().Count == 2).Wait(.05f);

        play.Press(PixelOf(first.Transform.Position.Add(y: .5f)));

        play.Wait(.05f);
        Assert.Null(first.TouchEventData);
    }

    [Fact]
    public void A_flying_brick_can_be_touched_slightly_beside_its_outline()
    {
        var play = Open("Sandcastle");
        static Brick? FlyingBrick() =>
            Scenes.FindAll<Brick>().Find(static brick => !brick.IsAttached && brick.Transform.Scale.X >= 1);
        play.WaitUntil(static () => FlyingBrick() is not null).Wait(.3f);
        var brick = FlyingBrick()!;

        play.Press(PixelOf(brick.Transform.Position.Add(y: 1.7f)));

        play.Wait(.05f);
        Assert.NotNull(brick.TouchEventData);
    }

    [Fact]
    public void The_hand_of_the_pointing_boy_does_not_cover_his_head()
    {
        var play = Open("Sandcastle");
        var boy = Scenes.FindAll<SandcastleInvitationPlay>()[0];
        play.WaitUntil(() => boy.boysAnimator.GetLayerWeight(1) == 1);
        play.Wait(.5f);
        Vector2 hand = PixelOf(boy.Require(Joint.HandRight).Position);
        Vector2 head = PixelOf(boy.Require(Joint.Head).Position);
        Assert.True(Vector2.Distance(hand, head) > 50);
    }

    [Fact]
    public void A_tap_on_the_boy_ends_his_pointing_until_the_next_demonstration()
    {
        var play = Open("Sandcastle");
        var boy = Scenes.FindAll<SandcastleInvitationPlay>()[0];
        float PointingWeight() => boy.boysAnimator.GetLayerWeight(1);
        play.WaitUntil(() => PointingWeight() == 1).Wait(.5f);

        play.Tap(PixelOf(boy.Transform.Position.Add(y: .6f)));

        Assert.True(boy.InvitationInterupt);
        Assert.Equal(0, PointingWeight());
        for (int i = 0; i < 50; i++)
        {
            play.Wait(.1f);
            Assert.Equal(0, PointingWeight());
        }
        boy.InvataionToPlay();
        play.WaitUntil(() => PointingWeight() == 1, atMost: 5);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    static PlaySession Open(string place)
    {
        WorldAnimalsSet.Register();
        return PlaySession.Open(PlaySet.GetEntryScene($"WorldAnimals/{place}")).Wait(.5f);
    }
}
