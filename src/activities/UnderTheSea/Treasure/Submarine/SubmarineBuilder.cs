namespace Mobbi.UnderTheSea;

/// <summary>Creates the submarine for the treasure hunt, with its route, steering and sounds.</summary>
static class SubmarineBuilder
{
    /// <summary>Adds the submarine to the scene.</summary>
    /// <param name="dockPosition">Position of the submarine when docked at the pier.</param>
    public static SubmarineController AddSubmarine(SubScene scene, Vector3 dockPosition, CoinPanel coinPanel)
    {
        var sceneObject = scene.Add("Submarine", dockPosition);
        var submarine = sceneObject.Add<SubmarineController>();
        submarine.coinPanel = coinPanel;
        submarine.rgdbody2D = sceneObject.AddSwimmingBody(drag: 1.2f);
        submarine.bodyTapCheckCollider = sceneObject.Add<SphereCollider>(static sphere => sphere.Radius = 1.9f);
        submarine.bodyTapCheckCollider.Friction = 0;
        AddRoute(scene, submarine, dockPosition);
        AddSteering(scene, submarine, dockPosition.X);
        AddSounds(submarine);
        sceneObject.Add<FishScarer>().force = 22;
        submarine.GoldFishSchool = sceneObject.AddSchool(new(-2, 2.2f, 0), fishCount: 0);
        submarine.GoldFishSchool.elasticity = 2.5f;
        SubmarineHull.AddTo(submarine, pivot: sceneObject.AddChild("Pivot", angles: new(0, 100, 0)));
        return submarine;
    }

    /// <summary>Adds the waypoints of the submarine's route: its berth at the pier, and the cave's entrance and exit.</summary>
    static void AddRoute(SubScene scene, SubmarineController submarine, Vector3 dockPosition)
    {
        submarine.dockingRef = scene.Add("Berth", dockPosition, new(0, 100, 0)).Transform;
        submarine.caveEntryRef = scene.AddMarker("Cave entry", new(dockPosition.X, SeaFloor.Height - 6, 0));
        submarine.caveExit = scene.Add("Cave exit", new(dockPosition.X, SeaFloor.Height + 1.5f, 0)).AddTouchArea(new Vector3(40, 1, 2));
    }

    /// <summary>Adds the touch area for steering the submarine.</summary>
    static void AddSteering(SubScene scene, SubmarineController submarine, float x)
    {
        var steering = scene.Add("Steering water", new(x, -50, 5));
        submarine.steeringSurface = steering.AddTouchArea(new Vector3(220, 130, .2f));
        submarine.steeringSurface.IsEnabled = false;
        steering.Add<SubmarineDragAndTapNav>().submarineController = submarine;
    }

    static void AddSounds(SubmarineController submarine)
    {
        submarine.sfxSource = submarine.Add<SoundSource>();
        submarine.voices = submarine.Add<CrewVoices>();
        submarine.voices.crewSfxSource = submarine.Add<SoundSource>();
        var motor = submarine.Add<SoundSource>();
        submarine.propellerAudioSource = motor;
        motor.Clip = SeaSounds.Book.GetClip("screw_loop");
        motor.PlaysOnStart = true;
        motor.Loops = true;
        motor.Volume = 0;
    }
}
