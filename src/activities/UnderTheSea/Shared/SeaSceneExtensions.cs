namespace Mobbi.UnderTheSea;

/// <summary>
/// Extension methods that add prefabs and particle effects to objects. Positions and scales are in world units, regardless of the
/// sub-scene's model scale.
/// </summary>
static class SeaSceneExtensions
{
    public static SceneObject Build(this SceneObject sceneObject, IPrefab prefab)
    {
        prefab.Build(sceneObject);
        return sceneObject;
    }

    public static SceneObject AddPrefab(this SceneObject parent, IPrefab prefab, Vector3 position = default, float yaw = 0,
        float scale = 1) =>
        parent.AddChild(prefab.Name, position, new(0, yaw, 0), scale).Build(prefab);

    /// <summary>Adds a fish with its pivot at the centre of the body. Returns its animator.</summary>
    public static Animator AddFish(this SceneObject sceneObject, Toy fish, float scale) =>
        sceneObject.AddPrefab(fish, new(0, -fish.RiggedModel!.FindBone(Joint.Hips).Pivot.Y * scale, 0), scale: scale).Require<Animator>();

    public static ParticleSystem AddParticles(this SceneObject sceneObject, ParticleEffect spray, Vector3 position = default) =>
        sceneObject.AddPrefab(spray, position).Require<ParticleSystem>();

    /// <summary>Creates a texture from SVG shapes.</summary>
    /// <param name="shapes">SVG elements, with coordinates in pixels.</param>
    public static Texture CreateTexture(int width, int height, string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {width} {height}'>{shapes}</svg>", width, height);
}
