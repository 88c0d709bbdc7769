using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Extension method that adds the car wash attendant with his hose.</summary>
static class AttendantSetup
{
    /// <summary>Appearance of the car wash attendant, who wears a yellow raincoat.</summary>
    static readonly Appearance appearance = new()
    {
        Name = "Attendant", Girth = 1.08f, SkinColour = Skin.Olive, Hair = Hair.Short, HairColour = HairColour.Grey,
        Beard = FaceAccessory.Moustache, Hat = Caps.Cap, HatColour = Palette.Honey, Garment = Garment.Jacket, ClothColour = Palette.Honey,
        TrimColour = Palette.Milk, TrouserColour = Palette.Lagoon, ShoeColour = Palette.Poppy, Face = Face.Happy,
    };

    public static void AddAttendant(this Scene scene, CarWashController controller)
    {
        var tap = scene.Add(WashingTools.WaterTap, new(-6.4f, 0, 1.5f));
        tap.AddTapResponse(sound: "crank");
        var person = scene.Add(Toy.RoundPerson(appearance), new(-4.3f, 0, -1.6f), yaw: 150);
        person.Require<Animator>().Controller = WashAnimators.Attendant;
        var nozzle = AddNozzle(person, tap);
        person.Add<CarWashParticleCollisionHandler>();
        controller.hoseStream = scene.AddJet();
        controller.attendant = person.AddCharacter<CarWashAttendant>(attendant =>
        {
            attendant.controller = controller;
            // The plane is in front of the bucket, so that the player cannot drag the attendant into it.
            attendant.zDrag = -3;
            attendant.waterStartPosition = nozzle.AddChild("Mouth", new(0, 0, .6f)).Transform;
            attendant.hoseWater = controller.hoseStream;
        });
    }

    /// <summary>Puts a nozzle into a person's right hand, and connects it to the water tap with a hose.</summary>
    static SceneObject AddNozzle(SceneObject person, SceneObject tap)
    {
        // Held objects stay level, but the nozzle has to rotate with the arm. It is therefore a child of the hand.
        var nozzle = person.Require(Joint.HandRight).Object.AddChild("Nozzle", HoldSockets.Palm, new(90, 0, 0));
        nozzle.Add<ModelRenderer>().Model = WashingTools.Nozzle;
        var spout = tap.AddChild("Spout", new(0, .65f, -.75f), new(0, 110, 0)).Transform;
        nozzle.AddChild("Hose", new(0, 0, -.3f)).AddHose<BezierHose>(spout, Palette.Poppy, static hose =>
        {
            hose.width = .2f;
            hose.bend = .5f;
        });
        return nozzle;
    }

    static WaterStream AddJet(this Scene scene)
    {
        var jet = scene.Add("Jet").AddWaterJet(width: .2f, static stream =>
        {
            stream.flowSpeedMultiplier = 5;
            stream.maxLifeTime = 1.2f;
        });
        jet.hitParticleSystems[0].CollisionLayers = 1;
        return jet;
    }
}
