namespace Mobbi.RescueAdventure;

/// <summary>Headlights of the fire engine, which the player can turn on and off.</summary>
static class Headlights
{
    /// <summary>3D model of a headlight beam, pointing along the X axis.</summary>
    static readonly Model beamModel = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
        mesh.SetPaint(new Colour(0xFFF2B8).Unlit())
            .AddRevolved(segments: 20, edgeRadius: .02f, new(0, 0), new(.3f, 0), new(1.5f, 4.6f), new(0, 4.6f));
    });

    /// <summary>Adds the headlights to the front of the fire engine.</summary>
    public static FrontLights AddHeadlights(this SubScene scene)
    {
        var lamps = scene.Add("Headlights", new(TruckCab.FrontX * scene.ToyScale, 1.05f, 0));
        lamps.AddTouchArea(new Vector3(.45f, .8f, 1.4f), new(-.15f, 0, -.55f));
        var beam = SubScene.MakeTemplate(lamps.AddChild("Beam", new(.1f, 0, -.55f), scale: scene.ToyScale));
        beam.AddRenderer(beamModel).Opacity = .38f;
        return lamps.Add<FrontLights>(frontLights =>
        {
            frontLights.frontLightSprites = beam;
            frontLights.aSource = lamps.Add<SoundSource>();
            frontLights.lightOn = scene.FindSound("switch_on");
            frontLights.lightOff = scene.FindSound("switch_off");
        });
    }
}
