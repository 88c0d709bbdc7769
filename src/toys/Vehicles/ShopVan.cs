using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VanParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a food van, such as an ice-cream van, with a serving hatch on each side.</summary>
sealed class ShopVan(string name, Colour colour, Colour stripe, Action<MeshBuilder> drawSign)
{
    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(Dimensions, colour, roof: Palette.Milk, wheels: Axles, (1.3f, Front), (-2.7f, .75f));
            mesh.Paint = stripe;
            mesh.AddSidePanels(Width + .05f, thickness: .1f, edgeRadius: .04f,
                CreateBand(mesh, from: Back + .1f, to: Front - .2f, bottom: 1.52f, top: 1.7f));
            mesh.DrawOnBothSides(x: -.97f, y: 0, Width, DrawCounterAndAwning);
            using (mesh.PushTransform(-.9f, CabHeight + .2f, 0)) drawSign(mesh);
            DrawVanControlsAndLamps(mesh, stripe);
        });
        // The van's seller stands below floor level, so that their face is visible under the awning.
        Socket seller = new(SocketKind.Stand, new(0, .4f, -1), new(0, 90, 0), Joint.Body, CustomName: "Seller");
        return CreateToy(name, model, stripe, [seller]);
    }

    void DrawCounterAndAwning(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(0, 1.88f, -.18f, size: new(3.7f, .16f, .6f), edgeRadius: .07f);
        using (mesh.PushTransform(0, CabHeight + .08f, .02f)) mesh.AddAwning(width: 3.9f, depth: .95f, stripeCount: 7, stripe);
    }
}
