namespace Mobbi.UnderTheSea;

/// <summary>Short words for putting things up in the units of the world, whatever the size of a place's toys.</summary>
static class SeaSceneExtensions
{
    public static SceneObject ApplyPrefab(this SceneObject sceneObject, IPrefab prefab)
    {
        prefab.Build(sceneObject);
        return sceneObject;
    }

    public static SceneObject AddPrefab(this SceneObject parent, IPrefab prefab, Vector3 position = default, float yaw = 0,
        float scale = 1) =>
        parent.AddChild(prefab.Name, position, new(0, yaw, 0), scale).ApplyPrefab(prefab);

    /// <summary>Hangs a fish on an object so that it turns around its middle.</summary>
    public static Animator AddFish(this SceneObject sceneObject, Toy fish, float scale) =>
        sceneObject.AddPrefab(fish, new(0, -fish.Puppet!.Find(Joint.Hips).Pivot.Y * scale, 0), scale: scale).Require<Animator>();

    public static ParticleSystem AddParticles(this SceneObject sceneObject, ParticleEffect spray, Vector3 position = default) =>
        sceneObject.AddPrefab(spray, position).Require<ParticleSystem>();

    /// <summary>A picture from the inside of an SVG file.</summary>
    public static Texture Drawing(int width, int height, string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {width} {height}'>{shapes}</svg>", width, height);
}
