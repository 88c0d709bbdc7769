using Mobbi.AttachPoints;
using Mobbi.Effects;
using Toybox.Toys.Practices;
using static Mobbi.AtTheVet.Tests.VetTestScene;

namespace Mobbi.AtTheVet.Tests;

public sealed class WaitingTests
{
    readonly PlaySession play = Open("Waiting");

    static COIN_SceneController Controller => COIN_SceneController.Yard;

    [Fact]
    public void The_vet_calls_the_next_pair_only_after_the_disc_has_landed_or_its_thrower_was_interrupted()
    {
        var (owner, _) = WaitForSettledFamily();
        ThrowDisc(owner);
        Assert.True(Controller.frisbee.IsFrisbeeThrown);
        play.Wait(.2f);

        owner.StopTask();

        Assert.False(Controller.frisbee.IsFrisbeeThrown);
        play.WaitUntil(() => Controller.HasDoctorCalled, timeout: 30);
    }

    [Fact]
    public void An_owner_who_is_tapped_again_and_again_throws_the_disc_without_delay()
    {
        var (owner, _) = WaitForSettledFamily();
        ThrowDisc(owner);

        for (int i = 0; i < 4; i++) play.Tap(PixelOf(owner.HeadTransform.Position)).Wait(.3f);

        Assert.True(Controller.frisbee.IsInAir);
    }

    [Fact]
    public void A_disc_that_the_player_takes_from_the_throwing_owner_stays_with_the_player()
    {
        var (owner, _) = WaitForSettledFamily();
        ThrowDisc(owner);
        play.Wait(.3f);

        play.Touch(Controller.frisbee.Transform.Position).MoveTo(new Vector3(-3, 3, -1.5f)).Wait(1);

        Assert.True(Controller.frisbee.IsDragging);
    }

    [Fact]
    public void A_tap_on_the_growing_speech_bubble_sends_the_pair_to_the_vet()
    {
        var bubble = Controller.doctor.SpeechBubble;
        play.WaitUntil(() => bubble.IsShown, timeout: 40).Wait(.5f);
        Assert.False(bubble.IsFullyOpen);

        play.Tap(bubble.Content.Position);

        Assert.True(Controller.CurrentFamily!.IsLeaving);
    }

    [Fact]
    public void A_pet_at_the_foot_of_the_slide_fetches_the_disc()
    {
        var (owner, pet) = WaitForSettledFamily();
        Seat(pet, play.Find<AttachPoint>("Foot of the slide"));

        ThrowDisc(owner);

        play.WaitUntil(() => pet.frisbeeHoldPoint.Attached == Controller.frisbee, timeout: 15);
    }

    [Fact]
    public void A_tapped_disc_hops_to_an_owner_who_has_found_no_free_stool()
    {
        WaitForStandingOwner();

        play.Tap("Frisbee").WaitUntil(static () => Controller.frisbee.AttachPoint is COIN_FrisbeeHoldPoint, timeout: 2);
    }

    [Fact]
    public void An_owner_who_is_tapped_while_the_disc_comes_takes_it_all_the_same()
    {
        var owner = WaitForStandingOwner();

        play.Tap("Frisbee").Tap(owner.HeadTransform.Position);

        play.WaitUntil(() => owner.frisbeeHoldPoint.Attached == Controller.frisbee, timeout: 2);
    }

    COIN_Tottle WaitForStandingOwner()
    {
        // Skips patients up to the bird, so that the next owners are adults, who do not play.
        SkipPatientsUpTo(COIN_PatientSelector.CharacterId.Bird);
        play.WaitUntil(static () => FindStandingOwner() is not null, timeout: 60);
        return FindStandingOwner()!;

        static COIN_Tottle? FindStandingOwner() =>
            Controller.GetCarersWithFreeHands().FirstOrDefault(static owner => owner.Transform.Position.X > -8);
    }

    [Fact]
    public void A_tap_that_slips_on_the_treat_box_throws_one_treat()
    {
        WaitForSettledFamily();
        var box = play.GetTouchPoint("Treat box");

        play.Touch(box).MoveTo(box + new Vector2(15, 0), seconds: .05f).Lift().Wait(.1f);

        Assert.Single(Scenes.FindAll<Renderer>(), static renderer => renderer.Object is { Name: "Bone", IsActiveInHierarchy: true });
    }

    [Fact]
    public void A_bird_that_is_tapped_in_the_air_flies_on_to_its_perch()
    {
        var bird = WaitForBird();
        play.WaitUntil(() => bird.IsInAir).Wait(2.5f).Tap(bird.Transform.Position.Add(y: .5f));
        play.WaitUntil(() => bird.IsAttached, timeout: 8);
    }

    [Fact]
    public void A_bird_whose_perch_is_taken_while_it_falls_comes_down_and_plays()
    {
        var bird = WaitForBird();
        var perch = bird.flyingAnimal!.TreeAp;
        play.WaitUntil(() => perch.IsOccupiedBy(bird));
        bird.FallFromTree();
        play.Wait(.5f);

        perch.ReserveFor(Controller.characters[0]);

        play.WaitUntil(() => bird.Transform.Position.Y < .1f, timeout: 5)
            .WaitUntil(() => bird.CurrentNonDraggableProp is not null, timeout: 60);
    }

    [Fact]
    public void A_pet_on_the_slide_or_in_the_tree_can_be_touched_although_others_sit_in_front_of_it()
    {
        var duck = SeatFamiliesInFrontOfDuck();

        foreach (var perch in Controller.fourLeggedPerches.Union(Controller.twoLeggedPerches))
        {
            Seat(duck, perch);
            play.Wait(.1f);
            AssertTouchable("Duck");
        }
    }

    /// <summary>Seats owners on all stools, and the pets on the slide and a rocking toy. Returns the duck, which is free.</summary>
    COIN_Tottle SeatFamiliesInFrontOfDuck()
    {
        // Skips patients up to the white pug, so that the next patients are a panda and a duck.
        SkipPatientsUpTo(COIN_PatientSelector.CharacterId.PugDogWhite);
        var families = Controller.FamiliesInScene;
        play.WaitUntil(() => families.Count == 3);
        foreach (var (owner, pet) in families)
        {
            pet.ResetToIdle();
            if (Controller.Places.StoolAttachPoints.Find(static stool => stool.IsAvailable) is { } stool) Seat(owner, stool);
        }
        Seat(families[0].Patient, Controller.Slide.topAttachpoint);
        Seat(families[1].Patient, Controller.Playroom.nonDraggableProps.OfType<RockingRide>().First().AttachPoint);
        return families[2].Patient;
    }

    [Fact]
    public void A_child_and_its_pet_come_in_together()
    {
        var (child, pet) = WaitForChild();
        float entranceX = pet.Transform.Position.X;

        play.Wait(1);

        Assert.True(child.Transform.Position.X > entranceX + 2);
        Assert.True(pet.Transform.Position.X > entranceX + 2);
    }

    [Fact]
    public void A_pet_that_is_frightened_right_before_it_begins_to_play_still_plays()
    {
        // Delay after which the pet is about to start playing, in seconds.
        const float SecondsBeforePlay = 2.8f;
        var (_, pet) = WaitForChild();
        play.WaitUntil(() => pet.IsAttached).Wait(4);
        pet.Detach();
        // Position where no other figure blocks the pet.
        pet.AppearAt(new(-14, 0, -1.5f));
        pet.TryPlayAfterTime();
        play.Wait(SecondsBeforePlay);

        pet.TakeAFright();

        play.WaitUntil(() => pet.IsBusy, timeout: 8);
    }

    [Fact]
    public void The_clouds_of_the_yard_rain_when_they_are_tapped()
    {
        play.Wait(3);
        foreach (var cloud in Controller.Object.Scene.FindAll<Cloud2022>())
        {
            var position = PixelOf(cloud.Transform.Position);
            Assert.InRange(position.Y, 0, Screen.Size.Y);
            play.Tap(position).Wait(.2f);
            Assert.True(cloud.rainParticleSystem!.IsEmitting);
        }
    }

    // Waits until all families have come in and sat down, and returns the second one.
    Family<COIN_Tottle> WaitForSettledFamily()
    {
        play.WaitUntil(static () => Controller.FamiliesInScene.Count == 3).Wait(13);
        return Controller.FamiliesInScene[1];
    }

    // Makes a figure throw the disc from the middle of the yard.
    static void ThrowDisc(COIN_Tottle thrower)
    {
        thrower.ResetToIdle();
        thrower.Transform.Position = new(-1, 0, -1.5f);
        Controller.frisbee.AttachToPoint(thrower.frisbeeHoldPoint);
        thrower.ThrowFrisbee();
    }

    static void Seat(COIN_Tottle figure, AttachPoint place)
    {
        figure.ResetToIdle();
        place.Attach(figure);
    }

    // Asserts that an object can be touched. GetTouchPoint throws an exception if the object is covered.
    void AssertTouchable(string name) => play.GetTouchPoint(name);

    static void SkipPatientsUpTo(COIN_PatientSelector.CharacterId pet)
    {
        for (int i = 0; i < COIN_PatientSelector.Pairs.Count; i++)
            if (COIN_PatientSelector.GetChildPetPairSequentially().Pet == pet) return;
        Assert.Fail($"{pet} is not a patient.");
    }

    COIN_Tottle WaitForBird()
    {
        // Skips patients up to the cat, so that the next patient is a bird.
        SkipPatientsUpTo(COIN_PatientSelector.CharacterId.Cat);
        play.WaitUntil(static () => FindBird() is not null);
        return FindBird()!;

        static COIN_Tottle? FindBird() => Controller.FamiliesInScene.Select(static family => family.Patient)
            .FirstOrDefault(static patient => patient.flyingAnimal is not null);
    }

    Family<COIN_Tottle> WaitForChild()
    {
        // Skips patients up to the duck, so that the owner of the next patient is a child.
        SkipPatientsUpTo(COIN_PatientSelector.CharacterId.Duck);
        play.WaitUntil(static () => FindChild() is not null);
        return FindChild()!;

        static Family<COIN_Tottle>? FindChild() => Controller.FamiliesInScene.Find(static family => family.Carer.WantsToPlay);
    }
}
