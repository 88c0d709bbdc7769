namespace Toybox.Toys.Scenery;

/// <summary>Prefab of tall seaweed that sways in the current.</summary>
public sealed record Seaweed : IPrefab
{
    const float JointSpacing = 1.5f;

    static readonly Cache<Seaweed, Model> leafModels = new(capacity: 8);

    public string Name => "Seaweed";

    public Colour Colour { get; init; } = new(0x48B888);

    /// <summary>Colour of the seaweed's glowing berries, or null for none.</summary>
    public Colour? BerryColour { get; init; }

    public void Build(SceneObject sceneObject) => AddStem(sceneObject, LeafModel);

    Model LeafModel => leafModels.GetOrCreate(this, static weed => weed.DrawLeaf());

    Model DrawLeaf() => BackdropParts.CreateModel(mesh =>
    {
        mesh.Paint = Colour.WithGloss(.2f);
        mesh.AddRevolved(segments: 10, edgeRadius: 0, new(.08f, 0), new(.07f, JointSpacing));
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(new Vector3(0, .95f + side * .4f, 0), roll: side * 38))
                mesh.AddSphere(new(0, .55f, 0), radii: new(.22f, .62f, .07f), detail: 4);
        if (BerryColour is not { } berries) return;
        mesh.Paint = berries.Unlit();
        mesh.AddSphere(new(.1f, JointSpacing, -.15f), radius: .14f, detail: 3);
    });

    /// <summary>Adds the seaweed's leaves as a chain. Each leaf is a child of the leaf below, and sways with it.</summary>
    static void AddStem(SceneObject root, Model leaf)
    {
        var segment = root;
        for (int i = 0; i < 4; i++)
        {
            segment = segment.AddModel("Leaves", leaf, new(0, i == 0 ? 0 : JointSpacing, 0), i == 0 ? 1 : .92f);
            segment.Add<Swaying>().delay = i * .55f;
        }
    }
}
