namespace Mobbi.UnderTheSea;

/// <summary>Tall weed that is a chain of joints. A joint that is turned about its x axis leans to the left.</summary>
static class Kelp
{
    /// <summary>From one joint to the next.</summary>
    public const float JointLength = .7f;

    static readonly Cache<(Colour Leaf, Colour? Berries), Model> leaves = new(room: 12);

    public static Model Leaves(Colour colour, Colour? berries = null) =>
        leaves.Get((colour, berries), static asked => Draw(asked.Leaf, asked.Berries));

    static Model Draw(Colour colour, Colour? berries) => Model.Create(mesh =>
    {
        mesh.Paint = colour.Shine(.3f);
        mesh.AddTube(.07f, 6, default, new(0, JointLength, 0));
        foreach (float side in (float[])[-1, 1])
            using (mesh.At(new Vector3(0, .32f + side * .16f, 0), pitch: side * 42))
                mesh.AddSphere(new(0, .4f, 0), new Vector3(.07f, .44f, .19f), 3);
        if (berries is not { } berry) return;
        mesh.Paint = berry.Unlit();
        mesh.AddSphere(new(-.1f, JointLength, 0), .1f, 2);
    });

    /// <returns>The joints, from the foot to the tip.</returns>
    public static Transform[] Grow(SceneObject plant, Model leaves, int count)
    {
        var joints = new Transform[count];
        var below = plant.AddChild("Foot", angles: new(0, -90, 0));
        for (int i = 0; i < count; i++)
        {
            below = below.AddChild("Joint", new(0, i == 0 ? 0 : JointLength, 0), scale: i == 0 ? 1 : .96f);
            below.AddRenderer(leaves);
            joints[i] = below.Transform;
        }
        return joints;
    }
}
