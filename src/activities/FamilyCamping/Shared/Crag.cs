namespace Mobbi.FamilyCamping;

/// <summary>3D model of a crag, a section of a rock wall.</summary>
static class Crag
{
    /// <summary>Creates a crag with coloured rock layers.</summary>
    /// <param name="strata">Colours of the layers from the bottom up. They repeat if there are more layers than colours.</param>
    public static Toy Create(params Colour[] strata) => new()
    {
        Name = "Crag",
        Role = RenderRole.Backdrop,
        Model = BackdropParts.CreateModel(mesh => Draw(mesh, strata)),
    };

    // Adds a section of a rock wall in layers to the mesh. Each layer is narrower than the one below, farther back, and slightly offset and
    // rotated.
    static void Draw(MeshBuilder mesh, Colour[] strata)
    {
        for (int layer = 0; layer < 8; layer++)
        {
            Vector3 position = new(layer % 3 * .25f, layer * 1.15f, layer * .42f + layer % 2 * .2f);
            mesh.Paint = strata[layer % strata.Length].WithGloss(.12f);
            using var _ = mesh.PushTransform(position, yaw: layer % 2 * 8 - 4);
            mesh.AddStandingBox(new(7.4f - .25f * layer, 1.3f, 5), edgeRadius: .5f, steps: 3);
        }
    }
}
