using Mobbi.Effects;
using static Mobbi.AtTheVet.Tests.VetTestScene;

namespace Mobbi.AtTheVet.Tests;

public sealed class HotelTests
{
    readonly PlaySession play = Open("Hotel");

    static PickSceneController Controller => PickSceneController.Instance;

    /// <summary>Screen position just above the floor in front of the boxes, in pixels.</summary>
    static Vector2 AboveFloor => Screen.Size * new Vector2(.5f, .2f);

    [Fact]
    public void A_wrong_pet_that_is_pulled_out_of_its_box_startles_the_vet()
    {
        PullOut(FindBoxWithWrongPet().Pet!);

        Assert.True(Controller.doctor.Require<Animator>().IsInState("Freaking"));
    }

    [Fact]
    public void A_wrong_pet_that_is_released_runs_off_and_leaves_its_box_empty()
    {
        var box = FindBoxWithWrongPet();

        ReleaseAndWaitUntilGone(box.Pet!);

        Assert.True(box.IsAvailable);
    }

    [Fact]
    public void The_right_pet_can_still_be_found_after_a_wrong_one_has_run_off()
    {
        var desiredPet = WaitForDesiredPet();
        ReleaseAndWaitUntilGone(FindBoxWithWrongPet().Pet!);

        OpenDoorOf(desiredPet);
        play.Tap(GetTouchPoint(desiredPet));

        play.WaitUntil(() => desiredPet.IsSwinging, timeout: 20);
    }

    [Theory, InlineData(0), InlineData(2)]
    public void The_owner_spins_the_right_pet_once_even_if_it_was_dragged_past_several_times(int passes)
    {
        var pet = WaitForDesiredPet();
        var owner = Controller.Owner!;
        int spins = 0;
        owner.OnCelebrationBegin += () => spins++;
        OpenDoorOf(pet);
        var arms = PixelOf(owner.petHoldPoint.Transform.Position);

        var finger = play.Touch(GetTouchPoint(pet));
        for (int i = 0; i < passes; i++) DragPast(finger, arms);
        finger.MoveTo(arms, seconds: .3f).Lift();

        play.WaitUntil(() => owner.IsReadyToExitScene, timeout: 10).Wait(.1f);
        Assert.Equal(1, spins);
    }

    [Fact]
    public void Repeated_taps_on_the_speech_bubble_open_the_door_of_the_desired_pet()
    {
        play.WaitUntil(() => Controller.IsSearching, timeout: 30);
        var owner = Controller.Owner!;
        var bubble = owner.speechBubble;
        for (int taps = 0; taps < 4; taps++)
        {
            if (!bubble.IsShown) play.Tap(owner.Transform.Position.Add(y: 1));
            play.WaitUntil(() => bubble.IsFullyOpen).Tap(bubble.Content.Position).Wait(.5f);
        }
        Assert.True(Controller.petHotel.GetDoor(owner.DesiredPetType)!.isOpen);
    }

    [Fact]
    public void A_vet_who_has_fled_out_of_the_picture_returns_for_the_next_wish()
    {
        Controller.doctor.AppearAt(new(-9.6f, 0, -3.4f));

        play.WaitUntil(() => Controller.IsSearching).Wait(4);

        Assert.InRange(PixelOf(Controller.doctor.Transform.Position).X, 0, Screen.Width);
    }

    [Fact]
    public void A_clock_in_a_box_faces_the_camera()
    {
        var clock = PutIntoEmptyHotel<PickClockDistractor>();

        Assert.True(clock.Require<AnalogClock>().hourHand.Position.Z < clock.Transform.Position.Z);
    }

    [Fact]
    public void A_radio_in_a_box_faces_the_camera()
    {
        var radio = PutIntoEmptyHotel<PickRadioDistractor>();

        Assert.True(radio.particles.Transform.Position.Z < radio.Transform.Position.Z);
    }

    T PutIntoEmptyHotel<T>() where T : PickProp
    {
        play.WaitUntil(() => Controller.IsSearching, timeout: 30);
        Controller.petHotel.DestroyAllItems();
        play.Wait(.1f);
        var item = Controller.distractors.OfType<T>().First().Object.Copy(isActive: true).Require<T>();
        Controller.petHotel.AddItem(item);
        return item;
    }

    PickPet WaitForDesiredPet()
    {
        play.WaitUntil(() => Controller.IsSearching, timeout: 30);
        return Controller.DesiredPet!;
    }

    PickPetBox FindBoxWithWrongPet()
    {
        var desiredPet = WaitForDesiredPet();
        return Controller.petHotel.petBoxes.First(box => box.Pet is { } pet && pet != desiredPet);
    }

    /// <summary>Opens the door of a pet's box, and drags the pet to the floor. Returns the finger, which still holds the pet.</summary>
    TestFinger PullOut(PickPet pet)
    {
        OpenDoorOf(pet);
        return play.Touch(GetTouchPoint(pet)).MoveTo(AboveFloor, seconds: .5f);
    }

    void ReleaseAndWaitUntilGone(PickPet pet)
    {
        PullOut(pet).Lift();
        play.WaitUntil(() => !pet.IsAlive(), timeout: 40);
    }

    void OpenDoorOf(PickPet pet)
    {
        Controller.petHotel.GetDoor(pet.animalType)!.Open();
        play.Wait(.6f);
    }

    static Vector2 GetTouchPoint(PickPet pet) => PixelOf(pet.Transform.Position.Add(y: .6f));

    /// <summary>Drags a pet into its owner's arms and out again, without releasing it.</summary>
    void DragPast(TestFinger finger, Vector2 arms) =>
        finger.MoveTo(arms, seconds: .3f).Wait(.5f).MoveTo(AboveFloor, seconds: .3f).Wait(.2f);
}
