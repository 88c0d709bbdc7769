namespace Toybox.Toys.Furniture;

/// <summary>3D model of a framed picture of a landscape, a boat or a flower.</summary>
static class WallPictureModel
{
    /// <summary>Adds a framed picture of a landscape, a boat or a flower to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame, PictureMotif motif)
    {
        Colour background = motif == PictureMotif.Flower ? Palette.Milk : Palette.Sky;
        Action<MeshBuilder> drawMotif = motif switch
        {
            PictureMotif.Hills => DrawHills,
            PictureMotif.Boat => DrawBoat,
            _ => DrawFlower,
        };
        mesh.AddFramedPicture(width: 2.1f, height: 1.8f, frame, background, drawMotif);
    }

    static void DrawHills(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf).AddSphere(new(-.3f, -.52f, 0), radii: new(.62f, .3f, .06f), detail: 6);
        mesh.SetPaint(Palette.Lime).AddSphere(new(.42f, -.58f, -.02f), radii: new(.5f, .26f, .06f), detail: 6);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.42f, .32f, 0), radii: new(.22f, .22f, .06f), detail: 5);
    }

    static void DrawBoat(MeshBuilder mesh)
    {
        var hull = mesh.CreateSymmetricOutline(radius: .06f, new(.36f, -.42f), new(.55f, -.14f));
        var sail = mesh.RoundedOutline(radius: .05f, new(-.32f, -.08f), new(.34f, -.08f), new(0, .6f));
        mesh.SetPaint(Palette.Ocean).AddBox(0, -.5f, 0, size: new(1.66f, .42f, .06f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Poppy).AddExtruded(hull, thickness: .1f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk).AddExtruded(sail, thickness: .08f, edgeRadius: .03f);
    }

    static void DrawFlower(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddExtruded(Garden.CreatePetals(mesh, 6, inner: .22f, outer: .56f), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.06f), radii: new(.2f, .2f, .06f), detail: 5);
    }
}
