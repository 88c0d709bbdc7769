namespace Mobbi.Farm;

/// <summary>
/// 3D model of a strawberry plant without its fruit. The seed, sprout and bush are separate parts, each with its own bone.
/// </summary>
static class StrawberryPlantToy
{
    public static readonly Toy Toy = new()
    {
        Name = "Leaves",
        RiggedModel = CreateRig(),
        Controller = StrawberryAnimators.Plant,
        CollisionShapes = [],
    };

    static RiggedModel CreateRig()
    {
        var plant = new RiggedModel { UnitSize = 1 };
        AddStage(StrawberryAnimators.Seed, DrawSeed);
        AddStage(StrawberryAnimators.Sprout, DrawSprout);
        AddStage(StrawberryAnimators.Bush, DrawBush);
        return plant;

        void AddStage(Joint stage, Action<MeshBuilder> draw)
        {
            plant.AddBone(stage, Joint.Root, new(0, .3f, 0));
            plant.AddPart(stage, Model.Create(draw));
        }
    }

    static void DrawSeed(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .55f, -.2f), roll: 15);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Cocoa, .3f)).AddMetaballs([new(0, 0, 0, .42f), new(0, .55f, 0, .12f)], blendDistance: .35f);
    }

    static void DrawSprout(MeshBuilder mesh) =>
        DrawStalks(mesh, Palette.Lime, new(Length: 1.4f, LeafSize: .5f), z: 0, angles: [-48, 0, 48]);

    static void DrawBush(MeshBuilder mesh)
    {
        DrawStalks(mesh, Palette.Leaf.Mix(Palette.Lime, .2f), new(Length: 1.45f, LeafSize: .55f), z: .25f, angles: [-76, 76]);
        DrawStalks(mesh, Palette.Leaf, new(Length: 2.3f, LeafSize: .62f), z: .4f, angles: [-34, 34]);
        DrawStalks(mesh, Palette.Leaf.Mix(Palette.Lime, .35f), new(Length: 3.1f, LeafSize: .62f), z: .6f, angles: [-14, 14]);
    }

    /// <summary>Adds a bunch of identical stalks to the mesh.</summary>
    /// <param name="angles">Direction of each stalk, in degrees.</param>
    static void DrawStalks(MeshBuilder mesh, Colour green, Stalk stalk, float z, ReadOnlySpan<float> angles)
    {
        mesh.Paint = green.WithGloss(.35f);
        foreach (float angle in angles)
        {
            using var _ = mesh.PushTransform(new Vector3(0, 0, z), roll: angle);
            stalk.Draw(mesh);
        }
    }

    /// <summary>Stalk of a strawberry plant, tipped with three leaflets.</summary>
    readonly record struct Stalk(float Length, float LeafSize)
    {
        public void Draw(MeshBuilder mesh)
        {
            mesh.AddTube(radius: .07f, segments: 6, new(0, 0, 0), new(0, Length, 0));
            for (int leaflet = -1; leaflet <= 1; leaflet++)
            {
                using var _ = mesh.PushTransform(new Vector3(0, Length - .1f, -.05f * leaflet), pitch: -15, roll: leaflet * 75);
                mesh.AddSphere(new(0, LeafSize * .8f, 0), new Vector3(LeafSize * .68f, LeafSize, .1f), detail: 4);
            }
        }
    }
}
