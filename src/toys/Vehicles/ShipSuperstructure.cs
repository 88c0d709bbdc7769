using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a steamship's superstructure: the bridge, the funnel and the flag.</summary>
sealed class ShipSuperstructure(Colour trim)
{
    const float DeckHeight = Ship.DeckHeight;

    public void DrawBridge(MeshBuilder mesh)
    {
        // The bridge of the steamer is open, so that the captain is visible.
        const float CentreX = -.4f, Bottom = DeckHeight + .1f;
        const float Height = 3.1f;
        mesh.Paint = Palette.Milk;
        var wall = Symbols.CreateRectangle(mesh, width: 2.7f, Height, cornerRadius: .2f);
        var window = Symbols.CreateRectangle(mesh, width: 2, height: 1.75f, cornerRadius: .25f, bottom: .95f);
        using (mesh.PushTransform(CentreX, Bottom, 0))
            mesh.AddSidePanels(width: 2.5f, thickness: .2f, edgeRadius: .08f, wall, window);
        mesh.AddStandingBox(-1.62f, Bottom, 0, size: new(.2f, Height, 2.3f), edgeRadius: .08f, steps: 1);
        mesh.AddStandingBox(.84f, Bottom, 0, size: new(.2f, .95f, 2.3f), edgeRadius: .08f, steps: 1);
        mesh.Paint = trim;
        mesh.AddStandingBox(CentreX, DeckHeight + 3.15f, 0, size: new(3.1f, .3f, 2.9f), edgeRadius: .14f);
    }

    public void DrawFunnel(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(-2.9f, DeckHeight, 0), roll: 6);
        mesh.Paint = trim;
        mesh.AddRevolved(segments: 24, edgeRadius: .1f, new(.8f, 0), new(.72f, 2.5f), new(0, 2.5f));
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(new(0, 1.2f, 0), segments: 24, edgeRadius: .04f, new(.74f, 0), new(.82f, .02f), new(.8f, .5f), new(.7f, .52f));
        mesh.Paint = DarkColour;
        mesh.AddRevolved(new(0, 2.2f, 0), segments: 24, edgeRadius: .05f,
            new(.72f, 0), new(.82f, 0), new(.82f, .4f), new(.55f, .4f), new(.5f, .2f), new(0, .2f));
    }

    public void DrawFlag(MeshBuilder mesh)
    {
        const float PoleX = 4.2f;
        mesh.Paint = Palette.Cocoa;
        mesh.AddPole(radius: .08f, bottom: DeckHeight + .3f, top: DeckHeight + 2.1f, segments: 8, x: PoleX);
        mesh.Paint = trim;
        mesh.AddExtruded(
            mesh.RoundedOutline(radius: .05f, new(PoleX, DeckHeight + 2.05f), new(PoleX, DeckHeight + 1.4f), new(3.2f, DeckHeight + 1.72f)),
            thickness: .1f, edgeRadius: .04f);
    }
}
