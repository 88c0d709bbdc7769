using Mobbi.Effects;
using Mobbi.Tottle.States;
using Mobbi.VetVisit;
using Toybox.Toys.Practices;

namespace Mobbi.AtTheVet.Tests;

public sealed class VetTests
{
    [Fact]
    public void Another_comfort_each_time_earns_a_heart_and_the_third_of_the_same_costs_one()
    {
        var play = Open("Calm");
        var room = SceneController_CALM.Instance;
        List<int> hearts = [];
        foreach (string prop in (string[])["Treats", "Shower", "Shower", "Shower"])
        {
            play.RunUntil(() => room.PetReady, 20).Tap(prop).RunUntil(() => room.PetReady, 20);
            hearts.Add(room.HeartCount);
        }
        Assert.Equal([1, 2, 2, 1], hearts);
    }

    [Fact]
    public void A_box_of_treats_that_is_pulled_only_answers_and_a_tap_gives_one_to_the_pet()
    {
        var play = Open("Calm");
        var room = SceneController_CALM.Instance;
        play.RunUntil(() => room.PetReady, 20);
        play.Drag("Treats", play.Find("Treats").Transform.Position.Add(x: 3, y: 2)).RunUntil(() => Sound.IsPlaying("sfx_boing_small"), 1);
        play.Run(1);
        Assert.True(room.PetReady);
        play.Tap("Treats").RunUntil(() => room.HeartCount == 1, 20);
    }

    [Fact]
    public void The_vet_forgets_its_worries_while_it_celebrates_a_heart()
    {
        var play = Open("Calm");
        var room = SceneController_CALM.Instance;
        var vet = SceneController_CALM.Instance.doctor;
        var looks = vet.GetBelow<RiggedModelRenderer>()!;
        play.RunUntil(() => room.PetReady, 20).RunUntil(() => vet.IsIdle).Run(.2f);
        int worried = looks.FaceCell;

        play.Tap("Treats").RunUntil(() => vet.CurrentState is CelebratingState).Run(.3f);
        Assert.NotEqual(worried, looks.FaceCell);

        play.RunUntil(() => vet.IsIdle).Run(.2f);
        Assert.Equal(worried, looks.FaceCell);
    }

    [Fact]
    public void A_vet_who_is_put_down_behind_the_table_steps_out_beside_it()
    {
        var play = Open("Calm");
        var vet = SceneController_CALM.Instance.doctor;
        play.RunUntil(() => vet.IsIdle).Drag(vet.Name, vet.Transform.Position with { X = .5f, Y = 1.7f }).Run(.1f);
        Assert.InRange(vet.Transform.Position.X, 0, 1);
        play.RunUntil(() => vet.Transform.Position.X >= vet.hidden, 8);
    }

    [Fact]
    public void A_heart_that_still_flies_when_the_child_leaves_starts_no_music_next_door()
    {
        var play = Open("Calm");
        var room = SceneController_CALM.Instance;
        play.RunUntil(() => room.PetReady, 20).Tap("Treats").RunUntil(() => room.HeartCount == 1, 20);

        room.HandleTransitionAway();

        Tunes heard = new();
        Sound.AddListener(heard);
        play.Run(2);
        Assert.Empty(heard);
    }

    [Fact]
    public void The_vet_does_not_call_while_the_disc_flies_and_calls_although_its_thrower_was_carried_off()
    {
        var play = Open("Waiting");
        var yard = COIN_SceneController.Yard;
        play.RunUntil(() => yard.FamiliesInScene.Count == 3).Run(13);
        var owner = yard.FamiliesInScene[1].Keeper;
        owner.Rest();
        owner.Transform.Position = new(-1, 0, -1.5f);
        yard.frisbee.AttachToPoint(owner.frisbeeHoldPoint);
        owner.ThrowFrisbee();
        Assert.True(yard.frisbee.IsFrisbeeThrown);
        play.Run(.2f);

        owner.StopTask();

        Assert.False(yard.frisbee.IsFrisbeeThrown);
        play.RunUntil(() => yard.HasDoctorCalled, 30);
    }

    [Fact]
    public void A_wrong_pet_that_is_let_loose_runs_out_of_the_picture_and_the_right_one_can_still_be_found()
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        play.RunUntil(() => hall.IsInPlay, 30);
        var box = hall.petHotel.petBoxes.First(box => box.Pet is { } pet && pet != hall.WishedPet);
        var wrong = box.Pet!;
        box.door.Open();
        play.Run(.6f);

        int pointerId = play.Press(PixelOf(wrong.Transform.Position.Add(y: .6f)));
        play.Move(pointerId, Screen.Size * new Vector2(.5f, .2f), .5f);
        Assert.True(hall.doctor.Require<Animator>().IsInState("Freaking"));
        play.Release(pointerId);

        play.RunUntil(() => !wrong.IsAlive(), 40);
        Assert.True(box.IsAvailable);
        hall.petHotel.DoorOf(hall.WishedPet!.animalType)!.Open();
        play.Run(.6f).Tap(PixelOf(hall.WishedPet.Transform.Position.Add(y: .6f))).RunUntil(() => hall.WishedPet.IsSwinging, 20);
    }

    [Theory, InlineData(0), InlineData(2)]
    public void The_right_pet_that_is_dropped_into_the_arms_is_spun_once_however_often_it_passed_them(int passes)
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        play.RunUntil(() => hall.IsInPlay, 30);
        var pet = hall.WishedPet!;
        var owner = hall.Owner!;
        int spins = 0;
        owner.OnCelebrationBegin += () => spins++;
        hall.petHotel.DoorOf(pet.animalType)!.Open();
        play.Run(.6f);
        var arms = PixelOf(owner.petHoldPoint.Transform.Position);

        int pointerId = play.Press(PixelOf(pet.Transform.Position.Add(y: .6f)));
        for (int i = 0; i < passes; i++)
            play.Move(pointerId, arms, .3f).Run(.5f).Move(pointerId, Screen.Size * new Vector2(.5f, .2f), .3f).Run(.2f);
        play.Move(pointerId, arms, .3f).Release(pointerId);

        play.RunUntil(() => owner.IsReadyToExitScene, 10).Run(.1f);
        Assert.Equal(1, spins);
    }

    [Fact]
    public void Whoever_taps_the_wish_again_and_again_is_shown_where_the_pet_is()
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        play.RunUntil(() => hall.IsInPlay, 30);
        var owner = hall.Owner!;
        var wish = hall.Owner!.speechBubble;
        for (int taps = 0; taps < 4; taps++)
        {
            if (!wish.IsShown) play.Tap(PixelOf(owner.Transform.Position.Add(y: 1)));
            play.RunUntil(() => wish.IsGrown).Tap(PixelOf(wish.Content.Position)).Run(.5f);
        }
        Assert.True(hall.petHotel.DoorOf(owner.DesiredPetType)!.isOpen);
    }

    [Fact]
    public void The_vet_who_has_fled_out_of_the_picture_is_back_for_the_next_wish()
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        hall.doctor.AppearAt(new(-9.6f, 0, -3.4f));

        play.RunUntil(() => hall.IsInPlay).Run(4);

        Assert.InRange(PixelOf(hall.doctor.Transform.Position).X, 0, Screen.Width);
    }

    [Fact]
    public void Clock_and_radio_face_the_child_in_their_box()
    {
        var play = Open("Hotel");
        var hall = PickSceneController.Instance;
        play.RunUntil(() => hall.IsInPlay, 30);
        hall.petHotel.DestroyAllItems();
        play.Run(.1f);

        var clock = InBox<PickClockDistractor>();
        var radio = InBox<PickRadioDistractor>();

        Assert.True(clock.Require<AnalogClock>().hourHand.Position.Z < clock.Transform.Position.Z);
        Assert.True(radio.particles.Transform.Position.Z < radio.Transform.Position.Z);

        T InBox<T>() where T : PickProp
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
        play.RunUntil(() => bird.IsInAir).Run(2.5f).Tap(PixelOf(bird.Transform.Position.Add(y: .5f)));
        play.RunUntil(() => bird.IsAttached, 8);
    }

    [Fact]
    public void A_bird_whose_perch_is_taken_while_it_flutters_comes_down_and_plays()
    {
        var (play, bird) = OpenWithBird();
        var perch = bird.flyingAnimal!.TreeAp;
        play.RunUntil(() => perch.IsOccupiedBy(bird));
        bird.FallFromTree();
        play.Run(.5f);

        perch.ReserveFor(COIN_SceneController.Yard.characters[0]);

        play.RunUntil(() => bird.Transform.Position.Y < .1f, 5).RunUntil(() => bird.CurrentNonDraggableProp is not null, 60);
    }

    [Fact]
    public void No_pet_on_the_tower_or_in_the_tree_is_lost_behind_those_who_sit_before_it()
    {
        var play = Open("Waiting");
        // Those who come next bring a panda and a duck.
        while (COIN_PatientSelector.GetChildPetPairSequentially().Pet != COIN_PatientSelector.CharacterId.PugDogWhite) { }
        var yard = COIN_SceneController.Yard;
        var families = yard.FamiliesInScene;
        play.RunUntil(() => families.Count == 3);
        foreach (var (owner, pet) in families)
        {
            owner.Rest();
            pet.Rest();
            yard.Places.StoolAttachPoints.Find(static stool => stool.IsAvailable)!.Attach(owner);
        }
        yard.Slide.topAttachpoint.Attach(families[0].Charge);
        yard.Playroom.nonDraggableProps.OfType<RockingRide>().First().AttachPoint.Attach(families[1].Charge);

        foreach (var perch in yard.fourPegs.Union(yard.twoPegs))
        {
            families[2].Charge.Rest();
            perch.Attach(families[2].Charge);
            play.Run(.1f).TouchPointOf("Duck");
        }
    }

    [Fact]
    public void A_child_and_its_pet_come_in_together()
    {
        var (play, (child, pet)) = OpenWithChild();
        float wayIn = pet.Transform.Position.X;

        play.Run(1);

        Assert.True(child.Transform.Position.X > wayIn + 2);
        Assert.True(pet.Transform.Position.X > wayIn + 2);
    }

    [Fact]
    public void A_pet_that_takes_fright_as_it_thinks_of_something_to_do_still_does_it()
    {
        var (play, (_, pet)) = OpenWithChild();
        play.RunUntil(() => pet.IsAttached).Run(4);
        pet.Detach();
        // Nobody makes it step aside there.
        pet.AppearAt(new(-14, 0, -1.5f));
        pet.TryPlayAfterTime();
        play.Run(2.8f);

        pet.TakeAFright();

        play.RunUntil(() => pet.IsBusy, 8);
    }

    [Fact]
    public void The_clouds_of_the_yard_rain_when_they_are_tapped()
    {
        var play = Open("Waiting").Run(3);
        foreach (var cloud in COIN_SceneController.Yard.Object.Scene.FindAll<Cloud2022>())
        {
            var position = PixelOf(cloud.Transform.Position);
            Assert.InRange(position.Y, 0, Screen.Size.Y);
            play.Tap(position).Run(.2f);
            Assert.True(cloud.rainParticleSystem!.IsEmitting);
        }
    }

    [Fact]
    public void Sore_eyes_heal_although_the_bottle_drips_on()
    {
        var play = Open("Treat");
        var room = TreatItSceneController.Instance;
        play.RunUntil(() => room.IsTreating);
        var pet = room.Ailed;
        pet.Init();
        pet.SetAilment(Ailment.Eyes);
        var bottle = room.treatments.First(item => item.Id == Ailment.Eyes);

        int pointerId = play.Press(PixelOf(bottle.Transform.Position));
        var tip = bottle.Transform.Position - bottle.tippingTreatments!.Transform.Position;
        play.Move(pointerId, PixelOf(pet.drops[0].Transform.Position + tip), .5f).Run(2);

        Assert.Same(bottle, room.ActiveTreatment);
        Assert.False(pet.injuredFace.IsShown());
    }

    [Fact]
    public void The_suitcase_asks_for_a_tap_although_the_pet_is_tickled_all_the_time()
    {
        var play = Open("Treat");
        var room = TreatItSceneController.Instance;
        play.RunUntil(() => room.IsTreating);
        bool hasAsked = false;
        for (int i = 0; i < 12 && !hasAsked; i++)
        {
            play.Tap(Screen.Size * new Vector2(.5f, .6f));
            for (int step = 0; step < 10; step++)
            {
                play.Run(.1f);
                hasAsked |= !room.treatments[0].Transform.Parent!.LocalRotation.IsIdentity;
            }
        }
        Assert.True(hasAsked);
    }

    static (PlaySession Play, COIN_Tottle Bird) OpenWithBird()
    {
        var play = Open("Waiting");
        // Whoever comes next brings a bird.
        while (COIN_PatientSelector.GetChildPetPairSequentially().Pet != COIN_PatientSelector.CharacterId.Cat) { }
        COIN_Tottle? bird = null;
        play.RunUntil(() => (bird = COIN_SceneController.Yard.FamiliesInScene
            .Find(static it => it.Charge.flyingAnimal is not null)?.Charge) is not null);
        return (play, bird!);
    }

    static (PlaySession Play, Family<COIN_Tottle> First) OpenWithChild()
    {
        var play = Open("Waiting");
        // Whoever comes next is a child.
        while (COIN_PatientSelector.GetChildPetPairSequentially().Pet != COIN_PatientSelector.CharacterId.Duck) { }
        Family<COIN_Tottle>? first = null;
        play.RunUntil(() => (first = COIN_SceneController.Yard.FamiliesInScene.Find(static it => it.Keeper.WantsToPlay)) is not null);
        return (play, first!);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    static PlaySession Open(string place)
    {
        VetVisitSet.Register();
        return PlaySession.Open(PlaySet.EntrySceneFor($"VetVisit/{place}")).Run(.1f);
    }

    sealed class Tunes : List<string>, ISoundEventListener
    {
        public bool ListensTo(string name) => name.StartsWith("play_") && name.EndsWith("_music");
        public void OnSoundEvent(string name, Transform? from) => Add(name);
    }
}
