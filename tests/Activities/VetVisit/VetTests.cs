using Mobbi.Effects;
using Mobbi.Tottle.States;
using Mobbi.VetVisit;
using Toybox.Toys.Practices;

namespace Mobbi.AtTheVet.Tests;

public sealed class VetTests
{
    [Fact]
    public void Alternating_comforts_earn_hearts_and_the_third_use_of_the_same_one_costs_a_heart()
    {
        var play = Open("Calm");
        var room = SceneController_CALM.Instance;
        List<int> hearts = [];
        foreach (string prop in (string[])["Treats", "Shower", "Shower", "Shower"])
        {
            play.WaitUntil(() => room.PetReady, atMost: 20).Tap(prop).WaitUntil(() => room.PetReady, atMost: 20);
            hearts.Add(room.HeartCount);
        }
        Assert.Equal([1, 2, 2, 1], hearts);
    }

    [Fact]
    public void Dragging_the_box_of_treats_only_makes_a_sound_and_a_tap_gives_the_pet_a_treat()
    {
        var play = Open("Calm");
        var room = SceneController_CALM.Instance;
        play.WaitUntil(() => room.PetReady, atMost: 20);
        play.Drag("Treats", play.Find("Treats").Transform.Position.Add(x: 3, y: 2))
            .WaitUntil(() => Sound.IsPlaying("sfx_boing_small"), atMost: 1);
        play.Wait(1);
        Assert.True(room.PetReady);
        play.Tap("Treats").WaitUntil(() => room.HeartCount == 1, atMost: 20);
    }

    [Fact]
    public void The_vet_looks_worried_except_while_it_celebrates_a_heart()
    {
        var play = Open("Calm");
        var room = SceneController_CALM.Instance;
        var vet = SceneController_CALM.Instance.doctor;
        var model = vet.GetInChildren<RiggedModelRenderer>()!;
        play.WaitUntil(() => room.PetReady, atMost: 20).WaitUntil(() => vet.IsIdle).Wait(.2f);
        int worriedFace = model.FaceIndex;

        play.Tap("Treats").WaitUntil(() => vet.CurrentState is CelebratingState).Wait(.3f);
        Assert.NotEqual(worriedFace, model.FaceIndex);

        play.WaitUntil(() => vet.IsIdle).Wait(.2f);
        Assert.Equal(worriedFace, model.FaceIndex);
    }

    [Fact]
    public void A_vet_who_is_dropped_behind_the_table_walks_out_beside_it()
    {
        var play = Open("Calm");
        var vet = SceneController_CALM.Instance.doctor;
        play.WaitUntil(() => vet.IsIdle).Drag(vet.Name, vet.Transform.Position with { X = .5f, Y = 1.7f }).Wait(.1f);
        Assert.InRange(vet.Transform.Position.X, 0, 1);
        play.WaitUntil(() => vet.Transform.Position.X >= vet.hidden, atMost: 8);
    }

    [Fact]
    public void A_heart_that_still_flies_when_the_player_leaves_does_not_start_music_in_the_next_scene()
    {
        var play = Open("Calm");
        var room = SceneController_CALM.Instance;
        play.WaitUntil(() => room.PetReady, atMost: 20).Tap("Treats").WaitUntil(() => room.HeartCount == 1, atMost: 20);

        room.HandleTransitionAway();

        MusicEvents musicEvents = new();
        Sound.AddListener(musicEvents);
        play.Wait(2);
        Assert.Empty(musicEvents);
    }

    [Fact]
    public void The_vet_calls_the_next_pair_only_after_the_disc_has_landed_or_its_thrower_was_interrupted()
    {
        var play = Open("Waiting");
        var yard = COIN_SceneController.Yard;
        play.WaitUntil(() => yard.FamiliesInScene.Count == 3).Wait(13);
        var owner = yard.FamiliesInScene[1].Carer;
        owner.Rest();
        owner.Transform.Position = new(-1, 0, -1.5f);
        yard.frisbee.AttachToPoint(owner.frisbeeHoldPoint);
        owner.ThrowFrisbee();
        Assert.True(yard.frisbee.IsFrisbeeThrown);
        play.Wait(.2f);

        owner.StopTask();

        Assert.False(yard.frisbee.IsFrisbeeThrown);
        play.WaitUntil(() => yard.HasDoctorCalled, atMost: 30);
    }

    [Fact]
    public void A_wrong_pet_that_is_released_runs_out_of_the_picture_and_the_right_one_can_still_be_found()
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        play.WaitUntil(() => hall.IsInPlay, atMost: 30);
        var box = hall.petHotel.petBoxes.First(box => box.Pet is { } pet && pet != hall.WishedPet);
        var wrongPet = box.Pet!;
        box.door.Open();
        play.Wait(.6f);

        int pointerId = play.Press(PixelOf(wrongPet.Transform.Position.Add(y: .6f)));
        play.Move(pointerId, Screen.Size * new Vector2(.5f, .2f), seconds: .5f);
        Assert.True(hall.doctor.Require<Animator>().IsInState("Freaking"));
        play.Release(pointerId);

        play.WaitUntil(() => !wrongPet.IsAlive(), atMost: 40);
        Assert.True(box.IsAvailable);
        hall.petHotel.GetDoor(hall.WishedPet!.animalType)!.Open();
        play.Wait(.6f).Tap(PixelOf(hall.WishedPet.Transform.Position.Add(y: .6f))).WaitUntil(() => hall.WishedPet.IsSwinging, atMost: 20);
    }

    [Theory, InlineData(0), InlineData(2)]
    public void The_owner_spins_the_right_pet_once_even_if_it_was_dragged_past_several_times(int passes)
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        play.WaitUntil(() => hall.IsInPlay, atMost: 30);
        var pet = hall.WishedPet!;
        var owner = hall.Owner!;
        int spins = 0;
        owner.OnCelebrationBegin += () => spins++;
        hall.petHotel.GetDoor(pet.animalType)!.Open();
        play.Wait(.6f);
        var arms = PixelOf(owner.petHoldPoint.Transform.Position);

        int pointerId = play.Press(PixelOf(pet.Transform.Position.Add(y: .6f)));
        for (int i = 0; i < passes; i++)
            play.Move(pointerId, arms, seconds: .3f).Wait(.5f).Move(pointerId, Screen.Size * new Vector2(.5f, .2f), seconds: .3f).Wait(.2f);
        play.Move(pointerId, arms, seconds: .3f).Release(pointerId);

        play.WaitUntil(() => owner.IsReadyToExitScene, atMost: 10).Wait(.1f);
        Assert.Equal(1, spins);
    }

    [Fact]
    public void Repeated_taps_on_the_speech_bubble_open_the_door_of_the_wished_pet()
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        play.WaitUntil(() => hall.IsInPlay, atMost: 30);
        var owner = hall.Owner!;
        var wish = hall.Owner!.speechBubble;
        for (int taps = 0; taps < 4; taps++)
        {
            if (!wish.IsShown) play.Tap(PixelOf(owner.Transform.Position.Add(y: 1)));
            play.WaitUntil(() => wish.IsGrown).Tap(PixelOf(wish.Content.Position)).Wait(.5f);
        }
        Assert.True(hall.petHotel.GetDoor(owner.DesiredPetType)!.isOpen);
    }

    [Fact]
    public void A_vet_who_has_fled_out_of_the_picture_returns_for_the_next_wish()
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        hall.doctor.AppearAt(new(-9.6f, 0, -3.4f));

        play.WaitUntil(() => hall.IsInPlay).Wait(4);

        Assert.InRange(PixelOf(hall.doctor.Transform.Position).X, 0, Screen.Width);
    }

    [Fact]
    public void The_clock_and_the_radio_in_a_box_face_the_camera()
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        play.WaitUntil(() => hall.IsInPlay, atMost: 30);
        hall.petHotel.DestroyAllItems();
        play.Wait(.1f);

        var clock = PutIntoBox<PickClockDistractor>();
        var radio = PutIntoBox<PickRadioDistractor>();

        Assert.True(clock.Require<AnalogClock>().hourHand.Position.Z < clock.Transform.Position.Z);
        Assert.True(radio.particles.Transform.Position.Z < radio.Transform.Position.Z);

        T PutIntoBox<T>() where T : PickProp
        {
            var item = hall.distractors.OfType<T>().First().Object.Copy(isActive: true).Require<T>();
            hall.petHotel.AddItem(item);
            return item;
        }
    }

    [Fact]
    public void A_bird_that_is_tapped_in_the_air_flies_on_to_its_perch()
    {
        var (play, bird) = OpenWithBird();
        play.WaitUntil(() => bird.IsInAir).Wait(2.5f).Tap(PixelOf(bird.Transform.Position.Add(y: .5f)));
        play.WaitUntil(() => bird.IsAttached, atMost: 8);
    }

    [Fact]
    public void A_bird_whose_perch_is_taken_while_it_falls_comes_down_and_plays()
    {
        var (play, bird) = OpenWithBird();
        var perch = bird.flyingAnimal!.TreeAp;
        play.WaitUntil(() => perch.IsOccupiedBy(bird));
        bird.FallFromTree();
        play.Wait(.5f);

        perch.ReserveFor(COIN_SceneController.Yard.characters[0]);

        play.WaitUntil(() => bird.Transform.Position.Y < .1f, atMost: 5)
            .WaitUntil(() => bird.CurrentNonDraggableProp is not null, atMost: 60);
    }

    [Fact]
    public void A_pet_on_the_slide_or_in_the_tree_can_be_touched_although_others_sit_in_front_of_it()
    {
        var play = Open("Waiting");
        // Skips patients until the white pug, so that the next ones are a panda and a duck.
        while (COIN_PatientSelector.GetChildPetPairSequentially().Pet != COIN_PatientSelector.CharacterId.PugDogWhite) { }
        var yard = COIN_SceneController.Yard;
        var families = yard.FamiliesInScene;
        play.WaitUntil(() => families.Count == 3);
        foreach (var (owner, pet) in families)
        {
            owner.Rest();
            pet.Rest();
            yard.Places.StoolAttachPoints.Find(static stool => stool.IsAvailable)!.Attach(owner);
        }
        yard.Slide.topAttachpoint.Attach(families[0].Patient);
        yard.Playroom.nonDraggableProps.OfType<RockingRide>().First().AttachPoint.Attach(families[1].Patient);

        foreach (var perch in yard.fourPegs.Union(yard.twoPegs))
        {
            families[2].Patient.Rest();
            perch.Attach(families[2].Patient);
            play.Wait(.1f).GetTouchPoint("Duck");
        }
    }

    [Fact]
    public void A_child_and_its_pet_come_in_together()
    {
        var (play, (child, pet)) = OpenWithChild();
        float entranceX = pet.Transform.Position.X;

        play.Wait(1);

        Assert.True(child.Transform.Position.X > entranceX + 2);
        Assert.True(pet.Transform.Position.X > entranceX + 2);
    }

    [Fact]
    public void A_pet_that_is_frightened_right_before_it_begins_to_play_still_plays()
    {
        var (play, (_, pet)) = OpenWithChild();
        play.WaitUntil(() => pet.IsAttached).Wait(4);
        pet.Detach();
        // At this position, no other figure is in the way of the pet.
        pet.AppearAt(new(-14, 0, -1.5f));
        pet.TryPlayAfterTime();
        play.Wait(2.8f);

        pet.TakeAFright();

        play.WaitUntil(() => pet.IsBusy, atMost: 8);
    }

    [Fact]
    public void The_clouds_of_the_yard_rain_when_they_are_tapped()
    {
        var play = Open("Waiting").Wait(3);
        foreach (var cloud in COIN_SceneController.Yard.Object.Scene.FindAll<Cloud2022>())
        {
            var position = PixelOf(cloud.Transform.Position);
            Assert.InRange(position.Y, 0, Screen.Size.Y);
            play.Tap(position).Wait(.2f);
            Assert.True(cloud.rainParticleSystem!.IsEmitting);
        }
    }

    [Fact]
    public void Sore_eyes_heal_while_the_bottle_is_still_dripping()
    {
        var play = Open("Treat");
        var room = TreatItSceneController.Instance;
        play.WaitUntil(() => room.IsTreating);
        var pet = room.CurrentPatient;
        pet.Init();
        pet.SetAilment(Ailment.Eyes);
        var bottle = room.treatments.First(item => item.Id == Ailment.Eyes);

        int pointerId = play.Press(PixelOf(bottle.Transform.Position));
        var tip = bottle.Transform.Position - bottle.pourParticles!.Transform.Position;
        play.Move(pointerId, PixelOf(pet.drops[0].Transform.Position + tip), seconds: .5f).Wait(2);

        Assert.Same(bottle, room.ActiveTreatment);
        Assert.False(pet.injuredFace.IsShown());
    }

    [Fact]
    public void The_suitcase_asks_for_a_tap_even_if_the_pet_is_tapped_all_the_time()
    {
        var play = Open("Treat");
        var room = TreatItSceneController.Instance;
        play.WaitUntil(() => room.IsTreating);
        bool hasAsked = false;
        for (int i = 0; i < 12 && !hasAsked; i++)
        {
            play.Tap(Screen.Size * new Vector2(.5f, .6f));
            for (int step = 0; step < 10; step++)
            {
                play.Wait(.1f);
                hasAsked |= !room.treatments[0].Transform.Parent!.LocalRotation.IsIdentity;
            }
        }
        Assert.True(hasAsked);
    }

    static (PlaySession Play, COIN_Tottle Bird) OpenWithBird()
    {
        var play = Open("Waiting");
        // Skips patients until the cat, so that the next one is a bird.
        while (COIN_PatientSelector.GetChildPetPairSequentially().Pet != COIN_PatientSelector.CharacterId.Cat) { }
        COIN_Tottle? bird = null;
        play.WaitUntil(() =>
        {
            var family = COIN_SceneController.Yard.FamiliesInScene.Find(static family => family.Patient.flyingAnimal is not null);
            bird = family?.Patient;
            return bird is not null;
        });
        return (play, bird!);
    }

    static (PlaySession Play, Family<COIN_Tottle> First) OpenWithChild()
    {
        var play = Open("Waiting");
        // Skips patients until the duck, so that the owner of the next one is a child.
        while (COIN_PatientSelector.GetChildPetPairSequentially().Pet != COIN_PatientSelector.CharacterId.Duck) { }
        Family<COIN_Tottle>? first = null;
        play.WaitUntil(() =>
        {
            first = COIN_SceneController.Yard.FamiliesInScene.Find(static family => family.Carer.WantsToPlay);
            return first is not null;
        });
        return (play, first!);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    static PlaySession Open(string place)
    {
        VetVisitSet.Register();
        return PlaySession.Open(PlaySet.GetEntryScene($"VetVisit/{place}")).Wait(.1f);
    }

    /// <summary>Test double that records the names of all sound events that start music.</summary>
    sealed class MusicEvents : List<string>, ISoundEventListener
    {
        public bool ListensTo(string name) => name.StartsWith("play_") && name.EndsWith("_music");
        public void OnSoundEvent(string name, Transform? from) => Add(name);
    }
}
