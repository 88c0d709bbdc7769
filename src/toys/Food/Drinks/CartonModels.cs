namespace Toybox.Toys.Food;

/// <summary>3D models of juice and milk cartons.</summary>
static class CartonModels
{
    /// <summary>Adds a juice carton to the mesh, with a flat top, a straw and a picture of an orange.</summary>
    public static void DrawJuiceCarton(MeshBuilder mesh, Colour colour)
    {
        DrawCarton(mesh, colour, mesh => mesh.AddSphere(default, radii: new(.13f, .13f, .03f), detail: 5));
        DrinkModel.DrawStraw(mesh, new(.14f, .76f, 0), length: .5f, stripes: colour);
    }

    /// <summary>Adds a milk carton to the mesh, with a gable top, a cap and a picture of a drop.</summary>
    public static void DrawMilkCarton(MeshBuilder mesh, Colour colour)
    {
        DrawCarton(mesh, colour, mesh => mesh.AddExtruded(Symbols.CreateDrop(mesh, radius: .09f), thickness: .04f, edgeRadius: .015f));
        DrawGableTop(mesh.SetPaint(colour.WithGloss(.35f)));
        using (mesh.PushTransform(new Vector3(0, .9f, -.15f), pitch: -48))
            mesh.SetPaint(Palette.Poppy).AddCylinder(radius: .1f, height: .09f, edgeRadius: .02f, segments: 16);
    }

    /// <summary>Adds the body of a drink carton to the mesh, without its top.</summary>
    /// <param name="drawPicture">Draws the picture on the front. The current paint is the carton's colour.</param>
    static void DrawCarton(MeshBuilder mesh, Colour colour, Action<MeshBuilder> drawPicture)
    {
        const float Width = .62f, Depth = .46f, StripeThickness = .015f;
        mesh.SetPaint(colour.WithGloss(.35f)).AddStandingBox(new(Width, .8f, Depth), edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk.WithGloss(.35f))
            .AddStandingBox(0, .14f, 0, size: new(Width + StripeThickness, .4f, Depth + StripeThickness), edgeRadius: .05f);
        mesh.SetPaint(colour).DrawAt(new(0, .34f, -.245f), drawPicture);
    }

    static void DrawGableTop(MeshBuilder mesh)
    {
        var gable = mesh.CreateSymmetricOutline(radius: .03f, new(.22f, .78f), new(.04f, 1.02f), new(.04f, 1.14f));
        using (mesh.PushTransform(Vector3.Zero, yaw: 90)) mesh.AddExtruded(gable, thickness: .6f, edgeRadius: .03f);
    }
}
