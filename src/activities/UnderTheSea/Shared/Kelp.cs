namespace Mobbi.UnderTheSea;

/// <summary>
/// Creates kelp plants, each a chain of joints. Rotating a joint by a positive angle about its x axis bends the plant to the left.
/// </summary>
static class Kelp
{
    /// <summary>Length of a kelp segment between two joints, in units.</summary>
    public const float JointLength = .7f;

    static readonly Cache<(Colour Leaf, Colour? Berries), Model> leafModels = new(capacity: 12);

    /// <summary>Returns a 3D model of the stem and leaves at one joint of a kelp plant.</summary>
    /// <param name="berries">Colour of the glowing berry, or null for none.</param>
    public static Model GetLeaves(Colour colour, Colour? berries = null) =>
        leafModels.GetOrCreate((colour, berries), static key => CreateLeaves(key.Leaf, key.Berries));

    static Model CreateLeaves(Colour colour, Colour? berries) => Model.Create(mesh =>
    {
        mesh.Paint = colour.WithGloss(.3f);
        mesh.AddTube(radius: .07f, segments: 6, default, new(0, JointLength, 0));
        foreach (float side in (float[])[-1, 1])
            using (mesh.PushTransform(new Vector3(0, .32f + side * .16f, 0), pitch: side * 42))
                mesh.AddSphere(new(0, .4f, 0), new Vector3(.07f, .44f, .19f), detail: 3);
        if (berries is not { } berry) return;
        mesh.Paint = berry.Unlit();
        mesh.AddSphere(new(-.1f, JointLength, 0), radius: .1f, detail: 2);
    });

    /// <summary>Adds the joints of a kelp plant to an object, each with a model.</summary>
    /// <returns>Joints of the plant, from root to tip.</returns>
    public static Transform[] AddJoints(SceneObject plant, Model leaves, int count)
    {
        // Size of each joint relative to the one below it.
        const float Taper = .96f;
        var joints = new Transform[count];
        var joint = plant.AddChild("Foot", angles: new(0, -90, 0));
        for (int i = 0; i < count; i++)
        {
            bool isRoot = i == 0;
            joint = joint.AddChild("Joint", new(0, isRoot ? 0 : JointLength, 0), scale: isRoot ? 1 : Taper);
            joint.AddRenderer(leaves);
            joints[i] = joint.Transform;
        }
        return joints;
    }
}
