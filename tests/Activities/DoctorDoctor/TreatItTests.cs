using Toybox.Toys.Practices;
using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class TreatItTests
{
    static Patient Patient => TreatItSceneController.Room.CurrentPatient;

    static IEnumerable<UiImage> VisiblePlasters => Patient.plasters.Where(CanvasPictures.IsShown);

    [Fact]
    public void Eye_drops_drip_until_another_item_is_selected()
    {
        const string Dripping = "treatit_dropper_loop";
        var play = Open("TreatIt").Wait(1).Tap("Eye drops").Tap("Eye drops").Wait(.3f);
        Assert.True(Sound.IsPlaying(Dripping));

        play.Tap("Plasters").Wait(.5f);
        Assert.False(Sound.IsPlaying(Dripping));
    }

    [Fact]
    public void A_tickled_patient_laughs_for_a_moment()
    {
        var play = Open("TreatIt").Wait(1);
        var room = TreatItSceneController.Room;
        var face = room.CurrentPatient.patientAnimation.laughingFace;

        play.Tap(room.tapCatcher.Transform.Position).Wait(.1f);
        Assert.True(face.IsShown());

        play.Wait(1.5f);
        Assert.False(face.IsShown());
    }

    [Fact]
    public void Medicine_still_works_after_another_finger_has_tapped_the_plasters()
    {
        var play = Open("TreatIt").Wait(2);
        Patient.Init();
        Patient.SetAilment(Ailment.Nausea);
        var bottle = TreatItSceneController.Room.treatments.First(static treatment => treatment.Id == Ailment.Nausea);
        var finger = play.Touch(bottle.Transform.Position).MoveTo(Screen.Size * .7f);

        play.Tap("Plasters");

        var spoutToBottle = bottle.Transform.Position - bottle.pourParticles!.Transform.Position;
        finger.MoveTo(Patient.medicines[0].Transform.Position + spoutToBottle).Wait(1);
        Assert.True(Patient.IsCured);
    }

    [Fact]
    public void A_plaster_is_applied_by_two_taps()
    {
        ApplyPlaster(slot: 1);
        Assert.Equal([Patient.plasters[1]], VisiblePlasters);
    }

    [Fact]
    public void A_plaster_can_be_dragged_elsewhere()
    {
        var play = ApplyPlaster(slot: 1);

        play.Touch(GetSlotPosition(1)).MoveTo(GetSlotPosition(2), seconds: 1).Lift().Wait(.5f);

        Assert.Equal([Patient.plasters[2]], VisiblePlasters);
    }

    [Fact]
    public void The_vacuum_removes_a_plaster()
    {
        ApplyPlaster(slot: 1).Tap("Vacuum").Wait(2.5f);
        Assert.Empty(VisiblePlasters);
    }

    static PlaySession ApplyPlaster(int slot) => Open("TreatIt").Wait(2).Tap("Plasters").Tap(GetSlotPosition(slot)).Wait(.5f);

    static Vector2 GetSlotPosition(int slot) => PixelOf(Patient.plasters[slot].Transform);

    [Fact]
    public void A_patient_enters_only_when_its_portraits_are_loaded()
    {
        var play = Open("TreatIt").Wait(1);
        var room = TreatItSceneController.Room;
        Scenes.LoadsInBackground = true;

        room.ResetScene(isFirst: false);
        play.Wait(2);
        Assert.False(room.IsTreating);

        Scenes.LoadsInBackground = false;
        play.WaitUntil(() => room.IsTreating, timeout: 1);
    }

    [Fact]
    public void Dressings_are_drawn_below_all_injuries()
    {
        Open("TreatIt");
        var patient = TreatItSceneController.Room.CurrentPatient;
        var layers = patient.Transform.Children.ToList();

        int highestDressing = patient.plasters.Concat(patient.bandages).Max(GetLayer);
        int lowestInjury = patient.spots.Concat(patient.scrapes).Concat(patient.fractures).Min(GetLayer);
        Assert.True(highestDressing < lowestInjury);

        int GetLayer(UiImage mark) => layers.IndexOf(mark.Transform);
    }
}
