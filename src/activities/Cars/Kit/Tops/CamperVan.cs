using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>3D model of a toy camper van's body, with fir trees on its sides and a striped tent below its raised roof.</summary>
static class CamperVan
{
    public static Model Create()
    {
        var sideWindow = CreateSideWindow(back: -1.6f, front: -.4f, bottom: 1.35f, top: 2.35f, cornerRadius: .3f);
        var body = VanBody.Create(Palette.Carrot, Palette.Straw.Mix(Palette.Milk, .4f), beltHeight: 1.02f, sideWindow);
        return body.WithSideViewDetails(static mesh =>
        {
            VanBody.DrawFront(mesh, trim: Palette.Carrot);
            mesh.DrawAt(new(-.35f, VanBody.RoofHeight - .1f, 0), DrawRoofTent);
            mesh.DrawOnBothSides(-.85f, .6f, width: 1.98f, DrawFirs);
        });
    }

    static void DrawRoofTent(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk)
            .AddSideProfile(width: 1.5f, cornerRadius: .1f, edgeRadius: .06f, new(-1.55f, 0), new(1.3f, 0), new(-1.5f, .75f));
        mesh.Paint = Palette.Leaf;
        foreach (float x in stackalloc[] { -1.2f, -.6f, 0 }) DrawStripe(mesh, x);
        using (mesh.PushTransform(new Vector3(0, .42f, 0), roll: -15))
            mesh.SetPaint(Palette.Carrot).AddBox(new(3.2f, .2f, 1.9f), edgeRadius: .1f);
    }

    static void DrawStripe(MeshBuilder mesh, float x)
    {
        // The tent becomes lower towards the front.
        float drop = .26f * (x + .6f);
        mesh.AddSideProfile(width: 1.54f, cornerRadius: .04f, edgeRadius: .02f, new(x - .1f, .02f), new(x + .1f, .02f),
            new(x + .1f, .5f - drop), new(x - .1f, .55f - drop));
    }

    static void DrawFirs(MeshBuilder mesh)
    {
        var largeFir = mesh.RoundedOutline(.06f, new(-.4f, -.3f), new(.4f, -.3f), new(0, .38f));
        var smallFir = mesh.RoundedOutline(.06f, new(-.3f, -.3f), new(.3f, -.3f), new(0, .2f));
        mesh.Paint = Palette.Leaf;
        mesh.AddExtruded(largeFir, thickness: .09f, edgeRadius: .03f);
        mesh.AddExtruded(new Vector3(.5f, 0, 0), smallFir, thickness: .08f, edgeRadius: .03f);
    }
}
