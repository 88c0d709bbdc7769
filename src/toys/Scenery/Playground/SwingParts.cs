namespace Toybox.Toys.Scenery;

/// <summary>3D models of the frame of a swing set, and of a single swing.</summary>
public static class SwingParts
{
    /// <summary>Height of the crossbar from which the swings hang.</summary>
    internal const float BarHeight = 4.6f;

    /// <summary>Position of a swing's seat, relative to the crossbar from which the swing hangs.</summary>
    public static readonly Vector3 SwingSeat = new(0, -3.35f, 0);

    /// <summary>Adds the frame of a swing set to the mesh. Its two swings hang 1.3 units to the left and right of its centre.</summary>
    public static void AddSwingFrame(this MeshBuilder mesh, Colour colour, Colour bar)
    {
        mesh.Paint = bar;
        mesh.AddCrossbar(radius: .15f, left: -2.9f, right: 2.9f, segments: 10, y: BarHeight);
        mesh.Paint = colour;
        mesh.ForBothSides(2.75f, x =>
        {
            mesh.ForBothSides(1.25f, z => mesh.AddTube(radius: .14f, segments: 10, new(x * 1.06f, 0, z), new(x, BarHeight, 0)));
            mesh.AddTube(radius: .09f, segments: 7, new(x * 1.03f, 1.7f, -.78f), new(x * 1.03f, 1.7f, .78f));
        });
    }

    /// <summary>
    /// Creates the rigged model of a swing that hangs from the crossbar of a swing frame. Its origin is on the ground below the crossbar.
    /// </summary>
    public static RiggedModel CreateSwing(Colour seat)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, BarHeight, 0));
        model.AddPart(Joint.Body, CreateSwingModel(seat));
        return model;
    }

    /// <summary>Creates the model of a swing. Its origin is at the crossbar from which it hangs.</summary>
    internal static Model CreateSwingModel(Colour seat) => Model.Create(mesh =>
    {
        DrawRopes(mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .2f)));
        mesh.SetPaint(seat).AddBox(0, SwingSeat.Y - .1f, 0, size: new(1.95f, .16f, .8f), edgeRadius: .07f);
    });

    static void DrawRopes(MeshBuilder mesh)
    {
        mesh.ForBothSides(.84f, x =>
        {
            mesh.AddPole(radius: .035f, bottom: 0, top: SwingSeat.Y - .08f, segments: 5, x);
            mesh.AddSphere(new(x, -.02f, 0), radius: .2f, detail: 4);
        });
    }
}
