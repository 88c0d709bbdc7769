namespace Mobbi.SchoolDays;

/// <summary>Builds the toy rocket on its launch pad, with its door, smoke and control panel.</summary>
static class RocketParts
{
    /// <summary>Adds the toy rocket and its control panel.</summary>
    public static Rocket_BELL AddRocket(this SubScene scene, Vector3 position)
    {
        scene.Add("Pad", position).AddRenderer(LaunchSiteModels.LaunchPad).Transform.Sizing = Sizing.Toy;
        var toy = scene.Add(Toy.Rocket(Palette.Milk, Palette.Poppy), position.Add(y: .05f), scale: .74f, name: "Rocket");
        var rocket = toy.Add<Rocket_BELL>();
        rocket.deatachableRocket = toy.Transform;
        rocket.attachpoint = toy.AddAttachPoints()[0];
        // The attach point is lowered, so that the face of the figure is visible through the door.
        rocket.attachpoint.Transform.LocalPosition = new(0, 1.2f, .3f);
        rocket.door = AddRocketDoor(toy);
        rocket.magicParticlesVFX = [scene.AddBurst(BurstEffects.Glitter, new(0, 4, -2.2f), toy.Transform)];
        rocket.smokeParticles = [scene.AddRocketSmoke(toy)];
        rocket.jumpOutTransform = scene.AddMarker("Exit point", position.Add(x: .5f, z: -2.4f));
        scene.AddControlPanel(rocket, position + new Vector3(1.35f, 0, -.9f));
        return rocket;
    }

    static TappableWindowOrDoor_BELL AddRocketDoor(SceneObject rocket)
    {
        var hatch = rocket.AddChild("Door", new(0, 3.95f, -1.78f));
        var panel = hatch.AddPart("Leaf", RoundDoorModels.RocketDoor, new(-1.12f, 0, 0));
        hatch.AddTouchArea(new Vector3(2.6f, 2.6f, .8f));
        return hatch.Add<TappableWindowOrDoor_BELL>(door =>
        {
            door.swingingTransform = panel.Transform;
            door.openRotation = new(0, 120, 0);
        });
    }

    /// <summary>Adds smoke in front of the rocket, where the rocket does not hide it.</summary>
    static ParticleSystem AddRocketSmoke(this SubScene scene, SceneObject rocket)
    {
        var smoke = scene.AddBurst(ParticleEffect.Smoke, new(0, .3f, -1), rocket.Transform);
        smoke.Rate = 8;
        smoke.Shape = EmissionShape.Cone(angle: 75, radius: 1);
        smoke.Size = (.9f, 1.5f);
        return smoke;
    }

    static void AddControlPanel(this SubScene scene, Rocket_BELL rocket, Vector3 position)
    {
        var root = scene.Add("Control panel", position);
        root.Transform.Sizing = Sizing.Toy;
        var computer = root.AddPart("Computer", LaunchSiteModels.ControlPanel);
        root.WithBoxCollider(new(2.2f, 3, 1.6f), new(0, 1.5f, 0));
        rocket.controlPanel = root.Add<ControlPanel_BELL>(controlPanel =>
        {
            controlPanel.rocket = rocket;
            controlPanel.computer = computer.Transform;
        });
    }
}
