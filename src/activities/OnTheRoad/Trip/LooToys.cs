namespace Mobbi.OnTheRoad;

/// <summary>3D models of the roadside portable toilet.</summary>
static class LooToys
{
    // Width of the portable toilet, in toy units.
    const float Width = 2.9f;
    const float Depth = 2.6f;
    const float Height = 4.2f;

    static readonly Colour wood = new(0x4FB7C9);
    static readonly Colour plank = new(0x3A9FB4);

    /// <summary>3D model of a portable toilet without its door, which belongs at <see cref="HingePosition"/>.</summary>
    public static Toy Cabin { get; } = new()
    {
        Name = "Loo",
        CollisionShapes = [CollisionShape.Box(new(Width, Height, .4f), new(0, Height / 2, Depth / 2))],
        Model = Model.Create(static mesh =>
        {
            AddWalls(mesh);
            AddRoof(mesh);
            // Floor of the cabin.
            mesh.Paint = Palette.Straw;
            mesh.AddStandingBox(new(Width + .2f, .16f, Depth + .2f), edgeRadius: .06f);
            // Toilet paper.
            mesh.Paint = Palette.Milk;
            using (mesh.PushTransform(Width / 2 - .3f, 1.9f, .2f))
                mesh.AddTube(radius: .26f, segments: 12, new(0, 0, -.25f), new(0, 0, .25f));
        }),
    };

    /// <summary>Position of the door hinge on the portable toilet.</summary>
    public static Vector3 HingePosition => new(-Width / 2 + .1f, 0, -Depth / 2);

    /// <summary>3D model of the portable toilet's door, with a heart-shaped hole. Extends to the right from its hinge.</summary>
    public static Toy Door { get; } = new()
    {
        Name = "Door of the loo",
        Model = Model.Create(static mesh =>
        {
            const float DoorWidth = Width - .2f;
            const float Top = Height - .15f;
            const float Bottom = .15f;
            var panel = mesh.RoundedOutline(.08f, new(0, Bottom), new(DoorWidth, Bottom), new(DoorWidth, Top), new(0, Top));
            mesh.Paint = Palette.Honey;
            mesh.AddExtruded(panel, thickness: .18f, edgeRadius: .07f, CreateHeartOutline(mesh, DoorWidth / 2));
            // Knob of the door.
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(DoorWidth - .3f, 2.1f, -.18f), radius: .16f, detail: 5);
        }),
    };

    /// <summary>Adds the portable toilet's planked back wall and its side walls to a mesh.</summary>
    static void AddWalls(MeshBuilder mesh)
    {
        // The planks are centred on the floor, so that their lower halves are hidden in the ground.
        const float CentredPlankHeight = 2 * Height - .3f;
        mesh.Paint = wood;
        using (mesh.PushTransform(0, 0, Depth / 2)) mesh.AddStandingBox(new(Width, Height, .2f), edgeRadius: .08f);
        mesh.ForBothSides(Width / 2, x =>
        {
            using (mesh.PushTransform(x, 0, 0)) mesh.AddStandingBox(new(.2f, Height, Depth), edgeRadius: .08f);
        });
        mesh.Paint = plank;
        for (int i = -2; i <= 2; i++)
        {
            using (mesh.PushTransform(i * .52f, .1f, Depth / 2 - .1f))
                mesh.AddBox(new(.05f, CentredPlankHeight, .04f), edgeRadius: .01f, steps: 1);
        }
    }

    static void AddRoof(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(new Vector3(0, Height - .1f, -.1f), pitch: -4))
            mesh.AddStandingBox(new(Width + .7f, .3f, Depth + .9f), edgeRadius: .14f);
    }

    static Outline CreateHeartOutline(MeshBuilder mesh, float centreX) => mesh.RoundedOutline(.1f,
        new(centreX, 2.75f), new(centreX + .5f, 3.3f), new(centreX + .28f, 3.62f),
        new(centreX, 3.42f), new(centreX - .28f, 3.62f), new(centreX - .5f, 3.3f));
}
