using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>3D models of furniture shared by several rooms of the house.</summary>
static class HouseModels
{
    /// <summary>3D model of a drawer that faces +z. The origin is at its front.</summary>
    public static readonly Model Drawer = Model.Create(static mesh =>
    {
        mesh.AddStandingBox(new(.92f, .46f, .09f), edgeRadius: .04f);
        mesh.ForBothSides(.39f, x => mesh.AddStandingBox(x, .04f, -.4f, new(.05f, .34f, .8f), edgeRadius: .02f));
        mesh.AddStandingBox(0, .03f, -.4f, new(.8f, .05f, .8f), edgeRadius: .02f);
        using (mesh.PushTransform(0, .23f, .08f))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, radius: .15f), thickness: .08f, edgeRadius: .03f);
    });

    /// <summary>Creates a 3D model of a window sash or glazed door, hinged on the right.</summary>
    public static Model CreateSash(float width, float height, int rows, Colour colour) => Model.Create(mesh =>
    {
        const float Border = .13f;
        var outline = Symbols.CreateRectangle(mesh, width, height, cornerRadius: .06f);
        var opening = Symbols.CreateRectangle(mesh, width - 2 * Border, height - 2 * Border, cornerRadius: .05f, bottom: Border);
        using var _ = mesh.PushTransform(-width / 2, 0, 0);
        mesh.SetPaint(colour).AddExtruded(outline, thickness: .09f, edgeRadius: .03f, opening);
        mesh.AddStandingBox(new(.06f, height, .06f), edgeRadius: .02f);
        for (int row = 1; row < rows; row++) mesh.AddBox(0, height * row / rows, 0, new(width - .1f, .06f, .06f), edgeRadius: .02f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.07f - width / 2, height * .45f, -.1f), radius: .08f, detail: 4);
    });

    /// <summary>Creates a 3D model of a cupboard with a drawer and, if there is enough space below the drawer, a door.</summary>
    /// <param name="drawerY">Height of the drawer above the floor.</param>
    public static Model CreateChest(float drawerY, Colour colour) => Model.Create(mesh =>
    {
        const float MinHeightForDoor = .4f;
        float height = drawerY + .54f;
        mesh.SetPaint(colour).AddStandingBox(new(1.1f, height, .8f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, height - .02f, 0, new(1.24f, .09f, .92f), edgeRadius: .04f);
        mesh.SetPaint(colour.Mix(Palette.Night, .5f)).DrawAt(new(0, drawerY + .03f, -.37f), DrawDrawerOpening);
        if (drawerY >= MinHeightForDoor) DrawDoor(mesh, top: drawerY, colour.Mix(Palette.Milk, .35f));
    });

    static void DrawDrawerOpening(MeshBuilder mesh) => mesh.AddStandingBox(new(.84f, .4f, .08f), edgeRadius: .02f);

    /// <summary>Adds a cupboard door with a knob to the mesh.</summary>
    /// <param name="top">Height of the drawer above the floor. The door ends slightly below it.</param>
    static void DrawDoor(MeshBuilder mesh, float top, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, .1f, -.4f, new(.9f, top - .18f, .06f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(.3f, top * .55f, -.46f), radius: .05f, detail: 3);
    }

    public static Model CreateShelf(float width) => Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, -.08f, 0, new(width, .08f, .5f), edgeRadius: .03f);
        mesh.ForBothSides(width / 2 - .2f, x => mesh.AddStandingBox(x, -.28f, .14f, new(.07f, .22f, .22f), edgeRadius: .03f));
    });
}
