namespace Mobbi.UnderTheSea;

/// <summary>What the scenes of all four places are put up with.</summary>
abstract class SeaSubScene : SubScene
{
    protected void SetCamera(Vector3 camera, Vector3 pivot, string ambience)
    {
        Data.cameraRef.LocalPosition = camera;
        Data.gyroPivotRef.LocalPosition = pivot;
        Data.musicLoop = SeaSounds.TuneOf(ambience);
        Data.ambientLoop = SeaSounds.Book.Clip($"{ambience}_loop");
    }

    /// <summary>A toy that answers a tap, and lets a swipe across it through.</summary>
    protected SceneObject Prop(Toy toy, Vector3 position, float yaw = 0, float scale = 1, string sound = "bubble_pop",
        string? movement = null)
    {
        var prop = Add(toy, position, yaw, scale);
        prop.WithTapResponse(sound, movement);
        prop.Add<SwipeSurface>();
        return prop;
    }

    /// <summary>A kelp that sways by itself.</summary>
    protected SceneObject AddWavyKelp(Vector3 position, Model leaves, float scale)
    {
        var plant = Add("Kelp", position, scale: scale);
        var sway = plant.Add<WavyUnderwaterItem>();
        sway.transitionData = Data;
        sway.joints = Kelp.Grow(plant, leaves, 5);
        return plant;
    }

    /// <summary>A swaying kelp that also answers a tap: for where nothing behind it wants the finger.</summary>
    protected void AddRustlingKelp(Vector3 position, Model leaves, float scale)
    {
        var plant = AddWavyKelp(position, leaves, scale);
        plant.Touchable(new(1.3f, 5 * Kelp.JointLength, .4f), new(0, 2.5f * Kelp.JointLength, 0));
        plant.WithTapResponse("leaves_rustle");
        plant.Add<SwipeSurface>();
    }

    /// <summary>An unseen box that hears a finger come down, and lets a swipe across it through.</summary>
    protected void AddTouchArea(string name, Vector3 position, Vector3 size, Action<PointerEvent> down)
    {
        var area = Add(name, position);
        area.Touchable(size);
        area.Add<PointerRelay>().Down = down;
        area.Add<SwipeSurface>();
    }

    /// <summary>A kelp that is bent and plucked like a string.</summary>
    protected void AddMusicalKelp(Vector3 position, Model leaves, float scale)
    {
        const int Joints = 6;
        var plant = Add("Musical seaweed", position, scale: scale);
        var weed = plant.Add<SeaweedController>();
        weed.seaweedJoints = Kelp.Grow(plant, leaves, Joints);
        weed.rootPoint = plant.Transform;
        weed.endPoint = weed.seaweedJoints[^1].Object.AddChild("Tip", new(0, Kelp.JointLength, 0)).Transform;
        weed.aSourceOneShot = plant.Add<SoundSource>();
        weed.dragAudioSource = plant.Add<SoundSource>();
        plant.Touchable(new(1.5f, Joints * Kelp.JointLength, .4f), new(0, Joints * Kelp.JointLength / 2, 0));
    }

    protected T AddBubbleMaker<T>(SceneObject sceneObject, SceneObject nozzle) where T : UTSBubblePresent, new()
    {
        var squirter = sceneObject.WithBubbles<UnderWaterBubbles>(3.2f, nozzle.Transform);
        squirter.bubblePrefab.Add<PhysicsBody>().IsDynamic = false;
        return sceneObject.Add<T>(maker => maker.squirter = squirter);
    }
}
