namespace Mobbi.UnderTheSea;

/// <summary>Short words for putting things up in the units of the world, whatever the size of a place's toys.</summary>
static class Furnishing
{
    public static SceneObject Fit(this SceneObject sceneObject, IPrefab prefab)
    {
        prefab.Build(sceneObject);
        return sceneObject;
    }

    public static SceneObject Hang(this SceneObject parent, IPrefab prefab, Vector3 position = default, float yaw = 0, float scale = 1) =>
        parent.AddChild(prefab.Name, position, new(0, yaw, 0), scale).Fit(prefab);

    /// <summary>Hangs a fish on an object so that it turns around its middle.</summary>
    public static Animator Swims(this SceneObject sceneObject, Toy fish, float scale) =>
        sceneObject.Hang(fish, new(0, -fish.Puppet!.Find(Joint.Hips).Pivot.Y * scale, 0), scale: scale).Require<Animator>();

    public static ParticleSystem Sprays(this SceneObject sceneObject, ParticleEffect spray, Vector3 position = default) =>
        sceneObject.Hang(spray, position).Require<ParticleSystem>();

    /// <summary>A picture from the inside of an SVG file.</summary>
    public static Texture Drawing(int width, int height, string shapes) =>
        Texture.Svg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {width} {height}'>{shapes}</svg>", width, height);
}
