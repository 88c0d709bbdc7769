using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the player's plane to the flying scene.</summary>
static class PlaneSetup
{
    const float ParkedHeight = 1.3f;

    /// <summary>
    /// Adds the player's plane with its model, aerobatic tricks and exhaust trail. The model is hidden until the player chooses a colour.
    /// </summary>
    public static void AddPlane(this Scene scene, FH_SceneController game)
    {
        var root = scene.Add("Plane", new(0, ParkedHeight, 0), new(0, 90, -90));
        var plane = root.Add<Airplane>();
        game.airplane = plane;
        game.paralaxingTarget = root.Add<ParalaxingTarget>();
        root.Add<PhysicsBody>().IsDynamic = false;
        root.AddTouchArea(new(4.2f, 4, 8.5f), new(-.6f, 0, 0));
        plane.game = game;
        scene.AddRestingPoints(plane);
        plane.flyLoopSfxSource = AddEngineSound(root);
        plane.brakeParticles = scene.Add(SmokePuffs.Create(Palette.Straw, count: 14), new(0, .3f, -1)).Require<ParticleSystem>();

        var tiltPivot = root.AddChild("Tilt", angles: new(90, 0, 115));
        tiltPivot.IsActive = false;
        plane.groupRotationPivot = tiltPivot.Transform;
        var tricksPivot = tiltPivot.AddChild("Tricks");
        var body = AddBody(plane, tricksPivot);
        AddSelection(plane, tiltPivot, body);
        var exhaust = scene.AddTricks(plane, tricksPivot, tiltPivot);
        plane.propulsionTextureController = exhaust.AddExhaustTrail();
    }

    static void AddRestingPoints(this Scene scene, Airplane plane)
    {
        plane.centerStartPosition = scene.Add("Parking spot", new(0, ParkedHeight, 0)).Transform;
        plane.airplaneScreenOffset_L = scene.Add("Left resting point", new(-5, 0, 0)).Transform;
        plane.airplaneScreenOffset_R = scene.Add("Right resting point", new(5, 0, 0)).Transform;
    }

    static SoundSource AddEngineSound(SceneObject plane)
    {
        var engine = plane.Add<SoundSource>();
        engine.Clip = Sound.GetClip(nameof(AudioId.plane_engine_loop));
        engine.Loops = true;
        return engine;
    }

    static ModelRenderer AddBody(Airplane plane, SceneObject parent)
    {
        var body = parent.AddChild("Body", new(0, .4f, 0), scale: 1.3f).AddRenderer(StuntPlane.Body);
        var propeller = body.Object.AddPart("Propeller", StuntPlane.Propeller, new(2.45f, 0, 0), new(0, 90, 0));
        propeller.Add<PropellorSpeed>().paralaxingTarget = plane.game.paralaxingTarget;
        foreach (float z in (float[])[-.9f, .9f])
            body.Object.AddPart("Wheel", StuntPlane.Wheel, new(.1f, -.92f, z)).Add<WheelSpin>().airplane = plane;
        return body;
    }

    // Adds the component with which the player chooses the colour of the plane and the pilot.
    static void AddSelection(Airplane plane, SceneObject model, ModelRenderer body)
    {
        var selection = plane.Add<AirplaneSelection>();
        plane.selection = selection;
        selection.game = plane.game;
        selection.airplaneGroupObject = model;
        selection.airplaneTexture = body;
        selection.planeColours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Plum];
        selection.pilotPosition = body.Object.AddChild("Seat", new(-.05f, -.15f, 0), new(0, 90, 0), scale: .9f).Transform;
    }
}
