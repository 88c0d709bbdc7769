using Toybox.Toys.Practices;
using static Mobbi.AtTheVet.Tests.VetTestScene;

namespace Mobbi.AtTheVet.Tests;

public sealed class TreatTests
{
    readonly PlaySession play = Open("Treat");

    static TreatItSceneController Controller => TreatItSceneController.Instance;

    static bool IsSuitcaseWobbling => !Controller.treatments[0].Transform.Parent!.LocalRotation.IsIdentity;

    [Fact]
    public void Sore_eyes_heal_while_the_bottle_is_still_dripping()
    {
        play.WaitUntil(() => Controller.IsTreating);
        var pet = Controller.CurrentPatient;
        pet.Init();
        pet.SetAilment(Ailment.Eyes);
        var bottle = Controller.treatments.First(item => item.Id == Ailment.Eyes);

        var finger = play.Touch(bottle.Transform.Position);
        var spoutToBottle = bottle.Transform.Position - bottle.pourParticles!.Transform.Position;
        finger.MoveTo(pet.drops[0].Transform.Position + spoutToBottle, seconds: .5f).Wait(2);

        Assert.Same(bottle, Controller.ActiveTreatment);
        Assert.False(pet.injuredFace.IsShown());
    }

    [Fact]
    public void A_pet_remains_visible_while_it_swallows_medicine()
    {
        play.WaitUntil(() => Controller.IsTreating);
        var pet = Controller.CurrentPatient;
        pet.Init();
        pet.SetAilment(Ailment.Nausea);

        play.Tap(Controller.treatments.First(item => item.Id == Ailment.Nausea).Transform.Position);
        play.Tap(pet.medicines[0].Transform.Position).WaitUntil(() => pet.nauseaFace.Alpha < .5f);

        Assert.True(pet.mouthClosed.IsShown());
    }

    [Fact]
    public void A_drag_of_the_treat_to_the_pet_does_not_change_the_scene()
    {
        play.WaitUntil(() => Controller.IsTreating);
        Controller.reward.AwardStar();
        play.Wait(1).Tap(Controller.reward.celebrationStar.Transform.Position).Wait(2);
        var treat = Controller.reward.treats.First(CanvasPictures.IsShown);

        play.Touch(treat.Transform.Position).MoveTo(Screen.Size * new Vector2(.5f, .6f)).Lift().Wait(2);

        Assert.True(Controller.IsActiveScene);
    }

    [Fact]
    public void The_suitcase_asks_for_a_tap_even_if_the_pet_is_tapped_all_the_time()
    {
        const int FramesPerTap = 60;
        play.WaitUntil(() => Controller.IsTreating);
        var petPixel = Screen.Size * new Vector2(.5f, .6f);

        play.WaitUntil(() =>
        {
            if (Time.FrameCount % FramesPerTap == 0) play.Tap(petPixel);
            return IsSuitcaseWobbling;
        }, timeout: 12);
    }
}
