using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Builds the small interactive objects in the vet's yard: a frisbee, a box of treats and a watering can.</summary>
sealed class YardToys(SubScene scene, COIN_SceneController controller)
{
    public void AddFrisbee()
    {
        Vector3 frisbeeTilt = new(-70, 0, 0);
        controller.FrisbeeLandingPoint = scene.AddMarker("Disc landing point", new(12, 0, YardLayout.AisleZ));
        Vector3 position = YardLayout.DogPosition + new Vector3(2.15f, .74f, -2.55f);
        controller.frisbee = scene.Add(Toy.Frisbee(), position, scale: 1.35f, name: "Frisbee")
            .Add<COIN_FrisbeeBaseProp>(prop =>
            {
                prop.holdPosition = HoldPosition.RightHand;
                prop.draggingPlane = new(0, 0, YardLayout.AisleZ);
                prop.dragRotation = frisbeeTilt;
            });
        controller.frisbee.Transform.EulerAngles = frisbeeTilt;
    }

    public void AddTreats()
    {
        var box = scene.Add(TreatsBox.Toy, new(9.3f, 0, .9f), yaw: -8, name: "Treat box")
            .WithBoxCollider(new(2.4f, 2.2f, 1.8f), new(0, 1, 0));
        var treats = box.Add<COIN_BoxOfTreats>();
        treats.decal = SubScene.MakeTemplate(scene.Add(Toy.Bone(), scale: .9f));
        box.Add<MobbiTouchInput>().OnTouchOrLenientTap += treats.HandleTouch;
    }

    public void AddWateringCan()
    {
        var can = scene.Add(Toy.WateringCan(Palette.Sky), new(-10.5f, 0, 2.8f), yaw: 265, scale: 1.3f)
            .AddTapResponse(SFX.avet_water_splash_small);
        var splash = scene.Add(ParticleEffect.Splash, new(-11, .1f, 1.7f)).Require<ParticleSystem>();
        splash.PlaysOnStart = false;
        can.Tapped += () => splash.Play();
    }
}
