namespace Mobbi.UnderTheSea;

/// <summary>Short words for putting things up in the units of the world, whatever the size of a place's toys.</summary>
static class Furnishing
{
    public static SceneObject Fit(this SceneObject thing, IPrefab design)
    {
        design.Build(thing);
        return thing;
    }

    public static SceneObject Hang(this SceneObject parent, IPrefab design, Vector3 at = default, float yaw = 0, float scale = 1) =>
        parent.AddChild(design.Name, at, new(0, yaw, 0), scale).Fit(design);

    /// <summary>Hangs a fish on an object so that it turns around its middle.</summary>
    public static Animator Swims(this SceneObject thing, Toy fish, float scale) =>
        thing.Hang(fish, new(0, -fish.Puppet!.Find(Joint.Hips).Pivot.Y * scale, 0), scale: scale).Require<Animator>();

    public static ParticleSystem Sprays(this SceneObject thing, ParticleEffect spray, Vector3 at = default) =>
        thing.Hang(spray, at).Require<ParticleSystem>();

    /// <summary>A picture from the inside of an SVG file.</summary>
    public static Texture Drawing(int width, int height, string shapes) =>
        Texture.Svg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {width} {height}'>{shapes}</svg>", width, height);
}
