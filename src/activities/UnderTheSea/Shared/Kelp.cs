namespace Mobbi.UnderTheSea;

/// <summary>
/// Creates seaweed plants, each a chain of joints. A positive rotation of a joint around its x axis bends the plant to the left.
/// </summary>
static class Kelp
{
    /// <summary>Length of a section of the plant between two joints, in units.</summary>
    public const float JointLength = .7f;

    static readonly Cache<(Colour Leaf, Colour? Berries), Model> leafModels = new(capacity: 12);

    /// <summary>Returns the model of the stem and leaves at one joint of a plant.</summary>
    /// <param name="berries">Colour of a glowing berry, or null for no berry.</param>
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

    /// <summary>Adds the joints of a seaweed plant to an object, with a model at each.</summary>
    /// <returns>The joints of the plant, from the root to the tip.</returns>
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
