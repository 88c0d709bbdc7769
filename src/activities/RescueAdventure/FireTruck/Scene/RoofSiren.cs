namespace Mobbi.RescueAdventure;

/// <summary>Siren and light bar on the roof of the fire engine.</summary>
static class RoofSiren
{
    /// <summary>Position of the light bar on the fire engine, in toy units.</summary>
    static readonly Vector3 position = new(3.2f, TruckCab.RoofHeight + .28f, 0);

    static readonly Model model = Model.Create(static mesh =>
    {
        mesh.SetPaint(TruckColours.Navy).AddStandingBox(0, 0, 0, new(1, .22f, 2.6f), edgeRadius: .08f);
        mesh.AddBeacon(0, .18f, -.85f, Palette.Ocean, size: .42f);
        mesh.AddBeacon(0, .18f, .85f, Palette.Ocean, size: .42f);
    });

    /// <summary>Adds the siren and its light bar to the roof of the fire engine.</summary>
    public static SirenController AddRoofSiren(this SubScene scene, FireTruckSceneController game)
    {
        var lightBar = scene.Add("Siren", position * scene.ToyScale);
        lightBar.AddChild("Lights", scale: scene.ToyScale).WithModel(model);
        lightBar.AddTouchArea(new Vector3(1.1f, .75f, 1.5f), new(0, .25f, 0));
        return lightBar.Add<SirenController>(siren =>
        {
            siren.game = game;
            siren.audioSource = lightBar.Add<SoundSource>();
            siren.sirenAudio = scene.FindSound("long_siren");
            siren.sirenLights = AddBlueLight(lightBar);
        });
    }

    static SceneObject AddBlueLight(SceneObject lightBar)
    {
        var light = SubScene.MakeTemplate(lightBar.AddChild("Blue light", new(0, .4f, -.3f)));
        light.Add<Glow>(static glow =>
        {
            glow.Colour = Palette.Ocean.Mix(Palette.Sky, .35f);
            glow.Radius = 1.9f;
            glow.Range = 5;
        });
        light.Add<Blinking>();
        return light;
    }
}
