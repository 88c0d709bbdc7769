namespace Mobbi.UnderTheSea;

/// <summary>Base class for the underwater sub-scenes, with methods for adding common plants, props and bubbles.</summary>
abstract class SeaSubScene : SubScene
{
    const int WavyJointCount = 5;

    /// <summary>Adds a prop that responds to taps. Swipes that start on it still change the sub-scene.</summary>
    public SceneObject AddProp(Toy toy, Vector3 position, float yaw = 0, float scale = 1, string sound = "bubble_pop",
        string? movement = null)
    {
        var prop = Add(toy, position, yaw, scale);
        prop.AddTapResponse(sound, movement);
        prop.Add<SwipeSurface>();
        return prop;
    }

    /// <summary>Adds a kelp plant that sways in the current.</summary>
    public SceneObject AddWavyKelp(Vector3 position, Model leaves, float scale)
    {
        var plant = Add("Kelp", position, scale: scale);
        var sway = plant.Add<WavyUnderwaterItem>();
        sway.transitionData = ViewSettings;
        sway.joints = Kelp.AddJoints(plant, leaves, WavyJointCount);
        return plant;
    }

    /// <summary>Adds a swaying kelp plant that also rustles when tapped. Do not place it in front of other touchable objects.</summary>
    public void AddRustlingKelp(Vector3 position, Model leaves, float scale)
    {
        const float Height = WavyJointCount * Kelp.JointLength;
        var plant = AddWavyKelp(position, leaves, scale);
        plant.AddTouchArea(new(1.3f, Height, .4f), new(0, Height / 2, 0));
        plant.AddTapResponse(sound: "leaves_rustle");
        plant.Add<SwipeSurface>();
    }

    /// <summary>Adds an invisible touch area. Swipes that start on it still change the sub-scene.</summary>
    /// <param name="onPressed">Called when the player presses the area.</param>
    public void AddTouchArea(string name, Vector3 position, Vector3 size, Action<PointerEvent> onPressed)
    {
        var area = Add(name, position);
        area.AddTouchArea(size);
        area.Add<PointerRelay>().Down = onPressed;
        area.Add<SwipeSurface>();
    }

    /// <summary>Adds a kelp plant that the player can bend and pluck like a string.</summary>
    public void AddMusicalKelp(Vector3 position, Model leaves, float scale)
    {
        const int Joints = 6;
        var plant = Add("Musical seaweed", position, scale: scale);
        var weed = plant.Add<SeaweedController>();
        weed.seaweedJoints = Kelp.AddJoints(plant, leaves, Joints);
        weed.rootPoint = plant.Transform;
        weed.endPoint = weed.seaweedJoints[^1].Object.AddChild("Tip", new(0, Kelp.JointLength, 0)).Transform;
        weed.aSourceOneShot = plant.Add<SoundSource>();
        weed.dragAudioSource = plant.Add<SoundSource>();
        plant.AddTouchArea(new(1.5f, Joints * Kelp.JointLength, .4f), new(0, Joints * Kelp.JointLength / 2, 0));
    }

    /// <summary>Adds a bubble-emitting component to an object.</summary>
    /// <param name="nozzle">Object that the bubbles come out of.</param>
    public T AddBubbleMaker<T>(SceneObject sceneObject, SceneObject nozzle) where T : UTSBubblePresent, new()
    {
        var squirter = sceneObject.AddBubbleSquirter<UnderWaterBubbles>(3.2f, nozzle.Transform);
        squirter.bubblePrefab.Add<PhysicsBody>().IsDynamic = false;
        return sceneObject.Add<T>(maker => maker.squirter = squirter);
    }

    protected void SetCamera(Vector3 camera, Vector3 pivot, string ambience)
    {
        ViewSettings.cameraRef.LocalPosition = camera;
        ViewSettings.gyroPivotRef.LocalPosition = pivot;
        ViewSettings.musicLoop = SeaSounds.GetMusic(ambience);
        ViewSettings.ambientLoop = SeaSounds.Book.GetClip($"{ambience}_loop");
    }
}
