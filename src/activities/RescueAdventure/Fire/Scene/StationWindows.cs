namespace Mobbi.RescueAdventure;

/// <summary>Two windows of the fire station with waving firemen: one has a shutter, and the other is above the gate.</summary>
static class StationWindows
{
    static readonly Model shutterModel = FireStationOpenings.Shutter.CreateLeaf(new(0x3E62B8), static mesh =>
    {
        float width = FireStationOpenings.Shutter.Width;
        mesh.SetPaint(new Colour(0x7FA0E8));
        for (int slat = 0; slat < 4; slat++)
            mesh.AddBox(width / 2, .4f + .5f * slat, -.13f, new(width - .6f, .2f, .12f), edgeRadius: .04f);
    });

    /// <summary>Adds the window with a shutter that opens and closes when tapped.</summary>
    public static void AddShutter(this SubScene scene, SceneObject house)
    {
        var shutter = FireStationOpenings.Shutter.AddLeaf(house, "Shutter", shutterModel);
        shutter.Add<WindowOpen>(opener =>
        {
            opener.windowFiremanAnimator = scene.AddResident(Characters.Flarro, FireStationOpenings.Shutter);
            opener.aSource = shutter.Add<SoundSource>();
            opener.firemanWaveClip = scene.FindSound("vo_character_hello");
            opener.windowOpen = scene.FindSound("window_open");
            opener.windowClose = scene.FindSound("window_close");
            opener.windowZoomPoint = scene.AddMarker("Zoom", new(FireStationOpenings.Shutter.X * scene.ToyScale, 2.8f, 0));
        });
    }

    /// <summary>Adds the window above the gate. Tapping it makes the fireman behind it wave.</summary>
    public static void AddUpperWindow(this SubScene scene, SceneObject house)
    {
        var (x, sillHeight, width, height) = FireStationOpenings.UpperWindow;
        var upperWindow = house.AddChild("Upper window", new(x, sillHeight, -.35f));
        upperWindow.WithBoxCollider(new(width, height, .2f), new(0, height / 2, 0));
        upperWindow.Add<FiremanWindow>(window =>
        {
            window.animator = scene.AddResident(Characters.Corvane, FireStationOpenings.UpperWindow);
            window.aSource = upperWindow.Add<SoundSource>();
            window.hiClip = scene.FindSound("vo_character_hello");
        });
    }

    /// <summary>Adds a fireman behind a window, and returns his animator.</summary>
    static Animator AddResident(this SubScene scene, Appearance appearance, WallOpening window)
    {
        Vector3 position = new(window.X * scene.ToyScale, (window.Bottom - 1.15f) * scene.ToyScale, .75f);
        return scene.Add(Toy.RoundPerson(appearance), position, yaw: SubScene.FacingCamera).DisableColliders().Require<Animator>();
    }
}
